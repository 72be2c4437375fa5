import { getCameraFilms, getFormerFilms } from './files.ts';

jest.mock('./device', () => ({ os: 'ios' }));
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

test("films are found beside the camera, and among an iPhone's documents those of the app's former version", async () => {
  expect(await getCameraFilms()).toEqual(['file:///caches/Camera/cut-off.mov']);
  expect(await getFormerFilms()).toEqual(['file:///documents/former.MP4']);
});
