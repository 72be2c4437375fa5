import { act, fireEvent, screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { pickVideo } from '@/utils/platform/pick';
import type { PickedFile } from '@/utils/platform/pickTypes';
import { VideoPickerWithLabel } from './VideoPickerWithLabel';

jest.mock('@/components/basics/Icon', () => ({ Icon: () => null }));
jest.mock('@/utils/platform/pick');
jest.mock('@/utils/platform/files', () => ({
  ...jest.requireActual('@/utils/platform/files'),
  getPreviewFrame: async () => '',
  readHead: async () => '',
}));

test.each([
  ['is waited for', () => {}, 1],
  ['was given up', () => fireEvent.click(screen.getByText(labels.cancel)), 0],
  ['another one was chosen for', () => fireEvent.click(screen.getByText(labels.appVideo)), 0],
  ['belongs to a form that was left', (leave: () => void) => leave(), 0],
])('a video that the phone has ready late and that %s', async (_, meanwhile, times) => {
  let finish = (_: PickedFile) => {};
  jest.mocked(pickVideo).mockReturnValue(new Promise(resolve => (finish = resolve)));
  const onSelect = jest.fn();
  jest.spyOn(console, 'warn').mockImplementation();
  const { unmount } = renderInApp(<VideoPickerWithLabel source="all" onSelect={onSelect} onRemove={() => {}} />);
  fireEvent.click(screen.getByText(labels.tapToSelectVideo));
  fireEvent.click(screen.getByText(labels.album));
  meanwhile(unmount);
  await act(async () => {
    finish({ path: 'file:///a.mp4', mime: 'video/mp4', name: 'a.mp4' });
    await new Promise(resolve => setTimeout(resolve, 50));
  });
  expect(onSelect).toHaveBeenCalledTimes(times);
});
