import { fireEvent, screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { back } from '@/utils/navigation';
import type { PickedFile } from '@/utils/platform/pickTypes';
import { SelectedPDFPreviewScreen } from './SelectedPDFPreviewScreen';
import { SelectedPhotoPreviewScreen } from './SelectedPhotoPreviewScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/utils/navigation', () => ({ back: jest.fn() }));
jest.mock('@/utils/platform/pdf', () => ({
  readPages: (uri: string) => mockRead(uri),
  drawPage: async () => 'blob:page',
}));
jest.mock('@/components/list/SortableList', () => ({
  SortableList: ({ data, onSort }: { data: PickedFile[]; onSort: (data: PickedFile[]) => void }) => (
    <button onClick={() => onSort([...data].reverse())}>Turn round</button>
  ),
}));

const mockRead = jest.fn(async (uri: string) => {
  if (uri === 'damaged') throw new Error('damaged');
  return [0.7, 0.7, 0.7];
});

const file = (path: string, mime: string) => ({ path, mime, name: path });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const onSelect = jest.fn();
beforeEach(() => jest.clearAllMocks());

test('photos are dropped until they fit, put in order, and taken as they are', () => {
  const images = [file('a', 'image/png'), file('b', 'image/jpeg'), file('c', 'image/gif')];
  renderInApp(<SelectedPhotoPreviewScreen route={{ params: { images, onSelect, maxPhoto: 2 } }} />);
  press('Max 2 photos per upload');
  expect(onSelect).not.toHaveBeenCalled();
  press('Delete');
  press('Turn round');
  press('Select (2)');
  expect(onSelect).toHaveBeenCalledWith({ images: [images[2], images[1]] });
  expect(back).toHaveBeenCalledTimes(1);
});

test('without its only photo the preview closes, and nothing is taken', () => {
  renderInApp(<SelectedPhotoPreviewScreen route={{ params: { images: [file('a', 'image/png')], onSelect } }} />);
  press('Delete');
  expect(back).toHaveBeenCalledTimes(1);
  expect(onSelect).not.toHaveBeenCalled();
});

test.each([
  { path: 'short', maxPage: 3, button: 'Select (3 page(s))', isTaken: true },
  { path: 'long', maxPage: 2, button: 'Max 2 pages per upload', isTaken: false },
])('a $path PDF file', async ({ path, maxPage, button, isTaken }) => {
  const files = [file(path, 'application/pdf')];
  renderInApp(<SelectedPDFPreviewScreen route={{ params: { files, onSelect, maxPage } }} />);
  fireEvent.click(await screen.findByRole('button', { name: button }));
  expect(onSelect).toHaveBeenCalledTimes(isTaken ? 1 : 0);
});

test('a sound PDF file can be opened once the app has fetched what reads it', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockRead.mockRejectedValueOnce(Object.assign(new Error('offline'), { name: 'AsyncRequireError' }));
  renderInApp(<SelectedPDFPreviewScreen route={{ params: { files: [file('sound', 'application/pdf')], onSelect } }} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Retry' }));
  await screen.findByRole('button', { name: 'Select (3 page(s))' });
});

test('a damaged PDF file can only be given up', async () => {
  const files = [file('damaged', 'application/pdf')];
  renderInApp(<SelectedPDFPreviewScreen route={{ params: { files, onSelect } }} />);
  await screen.findByText(/It may be damaged/);
  expect(screen.queryByRole('button', { name: /Select|Retry/ })).toBeNull();
});
