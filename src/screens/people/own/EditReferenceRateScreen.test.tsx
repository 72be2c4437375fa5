import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { AlertHost } from '@/utils/platform/alert';
import { EditReferenceRateScreen } from './EditReferenceRateScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test.each([
  ['the app has filled in is no change', '', '15.00', 0],
  ['the teacher has typed and the app has put right is one', '4', '15.00', 1],
])('an hourly rate that %s', async (_, typed, shown, questions) => {
  jest.useFakeTimers();
  HTMLDialogElement.prototype.showModal = jest.fn();
  connect(async () => ({ rateMin: 15, rateMax: 200 }));
  const scene = { route: { params: {} } } as SceneProps<'editReferenceRateScreen'>;
  await act(async () =>
    renderInApp(
      <>
        <EditReferenceRateScreen {...scene} />
        <AlertHost />
      </>,
    ),
  );
  const field = screen.getByRole<HTMLInputElement>('textbox');
  if (typed) fireEvent.change(field, { target: { value: typed } });
  fireEvent.blur(field);
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(field.value).toBe(shown);
  fireEvent.click(screen.getByRole('button', { name: labels.back }));
  expect(screen.queryAllByRole('alertdialog', { hidden: true })).toHaveLength(questions);
});
