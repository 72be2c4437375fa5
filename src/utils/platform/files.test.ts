import { getCameraFilms } from './files.ts';

jest.mock('expo-file-system', () => {
  const folders: Record<string, string[]> = {
    'file:///caches/Camera': ['cut-off.mov', 'picture.jpg'],
    'file:///documents': ['former.MP4', 'former.db', 'recordings-1/'],
  };
  class Directory {
    uri: string;
    constructor(...parts: (string | { uri: string })[]) {
      this.uri = parts.map(part => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    exists = true;
    list = () => folders[this.uri].map(name => new Directory(this, name));
  }
  return { Directory, Paths: { cache: new Directory('file:///caches'), document: new Directory('file:///documents') } };
});

test("films are found beside the camera and where the app's former version kept them, but for those in the gallery", async () => {
  expect(await getCameraFilms()).toEqual(['file:///caches/Camera/cut-off.mov', 'file:///documents/former.MP4']);
});
