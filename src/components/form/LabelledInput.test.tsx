import { useState } from 'react';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { getCopiedText } from '@/utils/platform/clipboard';
import { LabelledInput } from './LabelledInput';

jest.mock('@/utils/platform/clipboard');
jest.mock('expo-font', () => ({ isLoaded: () => true }));

test.each([
  ['51 824 753 556', 11, '51824753556'],
  ['063-000', 6, '063000'],
  ['063-0001', 6, '063000'],
])('a number pasted as "%s" keeps its digits, at most %i', (pasted, maxLength, kept) => {
  const onChange = jest.fn();
  render(<LabelledInput label="Number" keyboardType="number-pad" maxLength={maxLength} onChange={onChange} />);
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Number' });
  expect(input.maxLength).toBe(-1);
  fireEvent.change(input, { target: { value: pasted } });
  expect(onChange).toHaveBeenCalledWith(kept);
});

test('a password can be looked at', () => {
  render(<LabelledInput label="Password" isSecret value="two words" />);
  const input = screen.getByLabelText<HTMLInputElement>('Password');
  expect(input.type).toBe('password');
  fireEvent.click(screen.getByRole('button', { name: 'Show Password' }));
  expect(input.type).toBe('text');
  fireEvent.click(screen.getByRole('button', { name: 'Hide Password' }));
  expect(input.type).toBe('password');
});

test('what is pasted stands behind the blank that was typed before it', async () => {
  jest.mocked(getCopiedText).mockResolvedValue('in E flat');
  const Form = () => {
    const [title, setTitle] = useState('');
    return <LabelledInput label="Title" value={title} onChange={setTitle} canPaste />;
  };
  render(<Form />);
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Title' });
  fireEvent.change(input, { target: { value: 'Nocturne ' } });
  fireEvent.blur(input);
  fireEvent.click(screen.getByRole('button', { name: 'Paste' }));
  await waitFor(() => expect(input.value).toBe('Nocturne in E flat'));
});

test('blanks around a text show while it is typed and never count, but in a password', () => {
  const Form = ({ isSecret }: { isSecret?: boolean }) => {
    const [name, setName] = useState('');
    return (
      <>
        <LabelledInput aria-label="Name" value={name} onChange={setName} isSecret={isSecret} />
        <output>{`[${name}]`}</output>
      </>
    );
  };
  const { rerender } = render(<Form />);
  const input = screen.getByLabelText<HTMLInputElement>('Name');
  const type = (value: string) => {
    fireEvent.change(input, { target: { value } });
    return [input.value, screen.getByRole('status').textContent];
  };
  expect(type(' Mary ')).toEqual([' Mary ', '[Mary]']);
  expect(type('Mary A')).toEqual(['Mary A', '[Mary A]']);
  expect(type('Mary ')).toEqual(['Mary ', '[Mary]']);
  fireEvent.blur(input);
  expect(input.value).toBe('Mary');
  rerender(<Form isSecret />);
  expect(type(' music123 ')).toEqual([' music123 ', '[ music123 ]']);
});
