import { act, renderHook } from '@testing-library/react';
import { useSteadyList } from './useSteadyList';

test('what a scene shows stays in its place while the list begins with others, ends earlier or goes on, until it is deleted', () => {
  const at = (ids: string) => [...ids].map(id => ({ id, in: ids }));
  const { result, rerender } = renderHook(ids => useSteadyList(at(ids), ({ id }) => id), { initialProps: 'abc' });
  const load = (ids: string) => {
    rerender(ids);
    return result.current.list.map(({ id }) => id).join('');
  };
  expect(load('xabc')).toBe('abcx');
  expect(result.current.list[1].in).toBe('xabc');
  expect(load('xa')).toBe('abcx');
  expect(load('xabcde')).toBe('abcxde');
  expect(load('yxabcde')).toBe('abcxdey');

  load('yxacde');
  act(() => result.current.drop({ id: 'b', in: '' }));
  expect(load('yxacde')).toBe('acxdey');
});
