import { fireEvent, render, screen } from '@testing-library/react';
import { AlertHost } from '@/utils/platform/alert';
import { TimePicker } from './TimePicker';

const at = (hour: number, minute = 0, second = 0) => new Date(2026, 2, 5, hour, minute, second);
const onChange = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  HTMLDialogElement.prototype.showModal = jest.fn();
});

test('a time before the earliest is replaced, but not one that is only passed on the way', () => {
  render(
    <>
      <TimePicker
        label="Start"
        value={at(12)}
        minTime={at(9, 30)}
        tooEarlyMessage="Not before school"
        onChange={onChange}
      >
        {null}
      </TimePicker>
      <AlertHost />
    </>,
  );
  const field = screen.getByLabelText('Start');

  fireEvent.change(field, { target: { value: '01:00' } });
  fireEvent.change(field, { target: { value: '10:00' } });
  fireEvent.blur(field);
  expect(onChange.mock.calls).toEqual([[at(1)], [at(10)]]);
  expect(screen.queryByText('Not before school')).toBeNull();

  fireEvent.change(field, { target: { value: '09:05' } });
  fireEvent.blur(field);
  expect(onChange).toHaveBeenLastCalledWith(at(9, 30));
  expect(screen.queryByText('Not before school')).not.toBeNull();
});
