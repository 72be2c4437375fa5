import { act, fireEvent, screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { lesson } from '@/reducers/lesson';
import { store, useAppSelector } from '@/store';
import { enterGroup } from '@/utils/navigation';
import { FaultBoundary } from './FaultBoundary';

/** Can't be drawn while somebody in it has no name. */
function Names() {
  const teachers = useAppSelector(state => state.lesson.myTeacherList);
  return `teachers: ${teachers.map(({ profileFirstName }) => profileFirstName.toUpperCase()).join()}`;
}

test('what its stored data has closed begins anew by “Retry”', () => {
  jest.spyOn(console, 'error').mockImplementation();
  enterGroup('loggedInCandidate');
  renderInApp(
    <FaultBoundary>
      <Names />
    </FaultBoundary>,
  );
  const value = [{ profileFirstName: null }] as never;
  act(() => void store.dispatch(lesson.actions.updateLessonState({ prop: 'myTeacherList', value })));
  fireEvent.click(screen.getByText('Retry'));
  expect(screen.getByText('teachers:')).toBeTruthy();
});
