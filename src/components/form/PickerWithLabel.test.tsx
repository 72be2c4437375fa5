import { fireEvent, screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { PickerWithLabel } from './PickerWithLabel';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

test('only another choice is told, as other fields may follow from it', () => {
  const onChange = jest.fn();
  const options = [
    { key: 45, label: '45 minutes' },
    { key: 60, label: '60 minutes' },
  ];
  renderInApp(<PickerWithLabel label="Duration" value={45} options={options} onChange={onChange} />);
  for (const name of ['45 minutes', '60 minutes']) {
    fireEvent.click(screen.getByRole('button', { name: /Duration/ }));
    fireEvent.click(screen.getByRole('radio', { name }));
  }
  expect(onChange.mock.calls).toEqual([[60, options[1]]]);
});
