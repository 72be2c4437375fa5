import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { EditedFeeCategory } from '@/api/organisation';
import { store } from '@/store';
import { useFeeCategory } from './useFeeCategory';

const first = {
  price: '100.00',
  teacherPrice: '80.00',
  params: {
    min_fee: 20,
    max_fee: 400,
    min_profit_percentage: 5,
    max_profit_percentage: 50,
    defaultProfitPercentage: 20,
  },
} as EditedFeeCategory;

const open = () =>
  renderHook(() => useFeeCategory(first), { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> })
    .result;

test('a price that is put right is seen before it can be sent', async () => {
  const form = open();
  act(() => form.current.setPrice('5'));
  await act(async () => expect(form.current.check()).toBeNull());
  expect(form.current.faults.price).not.toBe('');
  await act(async () => expect(form.current.check()).toMatchObject({ price: '20.00', teacherPrice: '16.00' }));
});

test('fields that are left as they were are no changes', () => {
  const form = open();
  act(() => form.current.setPrice('100.00'));
  act(() => form.current.setTeacherPrice('80.00'));
  expect(form.current.hasChanges).toBe(false);
  act(() => form.current.set({ label: 'Trial' }));
  expect(form.current.hasChanges).toBe(true);
});
