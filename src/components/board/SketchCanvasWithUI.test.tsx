import { fireEvent, screen } from '@testing-library/react';
import { labels } from '@/i18n/labels';
import { createDrawing } from '@/utils/board/createDrawing';
import { savePicture } from './savePicture';
import { SketchCanvasWithUI } from './SketchCanvasWithUI';
import { renderInApp } from '@dev/renderInApp';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('./LazyCanvas', () => ({ LazyCanvas: () => null }));
jest.mock('./savePicture', () => ({ savePicture: jest.fn(() => new Promise(() => {})) }));

test('a board is saved with its sheet, also when it is asked for before the sheet is here', () => {
  const drawing = createDrawing('7', () => {});
  const board = (sheet: { image?: string; lacksImage?: 'awaited' | 'failed' }) => (
    <SketchCanvasWithUI drawing={drawing} {...sheet} />
  );
  const save = () => screen.getByRole('button', { name: labels.save });
  const { rerender } = renderInApp(board({ lacksImage: 'failed' }));
  expect(save()).toHaveProperty('disabled', true);
  rerender(board({ lacksImage: 'awaited' }));
  fireEvent.click(save());
  expect(savePicture).not.toHaveBeenCalled();
  rerender(board({ image: 'sheet.png' }));
  expect(jest.mocked(savePicture).mock.calls).toEqual([[expect.objectContaining({ image: 'sheet.png' })]]);
});
