import { createRef, type ComponentProps } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AlertHost, dropAlerts } from '@/utils/platform/alert';
import { NotifyModal } from './NotifyModal';
import { renderInApp } from '@dev/renderInApp';
import type { Opening } from '@/components/window/useOpening';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const student = (id: number, FirstName: string, LastName = '', canBookFreeLesson = true) => ({
  id,
  FirstName,
  LastName,
  avatarUrl: null,
  canBookFreeLesson,
});
const students = [student(1, 'anna', 'Bell'), student(2, 'Émile'), student(3, '', 'Brown', false), student(4, 'Ada')];

const scene = { isFocused: () => true, addListener: () => () => {} } as never;
const onChange = jest.fn();
async function openWith(props: Partial<ComponentProps<typeof NotifyModal>>) {
  const dialog = createRef<Opening>();
  renderInApp(
    <NavigationContext value={scene}>
      <NotifyModal ref={dialog} value={[]} onChange={onChange} {...props} />
      <AlertHost />
    </NavigationContext>,
  );
  await act(async () => {});
  act(() => {
    dialog.current?.open();
  });
  return dialog;
}
const press = (name: string) => fireEvent.click(screen.getByLabelText(name));
const save = () => {
  fireEvent.click(screen.getByText(labels.save));
  const [chosen, isEverybody] = onChange.mock.lastCall;
  return [chosen.map(({ id }: { id: number }) => id), isEverybody];
};

beforeEach(() => {
  jest.clearAllMocks();
  dropAlerts();
  jest.spyOn(console, 'warn').mockImplementation();
  HTMLDialogElement.prototype.showModal = jest.fn();
  connect(async () => ({ contacts: students }));
});

test('students stand under the letters of their first names, as they come', async () => {
  await openWith({});
  expect(screen.getAllByRole('heading', { level: 2 }).map(({ textContent }) => textContent)).toEqual(['A', '#', 'B']);
});

test('a free lesson is only for those who may book it', async () => {
  await openWith({ isFree: true });
  press('Brown');
  expect(screen.getByText(messages.thisStudentIsUnableToBookFreeLessonFromYou)).toBeTruthy();
  fireEvent.click(screen.getByText(labels.ok));
  press(labels.selectAll);
  expect(screen.getByLabelText(labels.unselectAll)).toBeTruthy();
  expect(save()).toEqual([[1, 2, 4], false]);
});

test('no more are chosen than may come, and all of them can be taken back at once', async () => {
  await openWith({ value: [students[1]], maxSelected: 2 });
  expect(screen.queryByLabelText(labels.selectAll)).toBeNull();
  press(labels.clear);
  press('Émile');
  press('Ada');
  press('Brown');
  expect(screen.getByText('You cannot invite more than 2 participants.')).toBeTruthy();
  press('Émile');
  press('anna Bell');
  expect(save()).toEqual([[4, 1], false]);
});

test('the way back asks before a choice is lost, and the next opening begins without it', async () => {
  const dialog = await openWith({});
  const leave = () => fireEvent.click(screen.getByLabelText(labels.back));
  leave();
  expect(screen.queryByText(labels.unsavedChanges)).toBeNull();
  act(() => dialog.current?.open());
  press('Ada');
  leave();
  fireEvent.click(screen.getByText(labels.no));
  expect(screen.getByLabelText('Ada').getAttribute('aria-checked')).toBe('true');
  leave();
  fireEvent.click(screen.getByText(labels.exit));
  expect(onChange).not.toHaveBeenCalled();
  act(() => dialog.current?.open());
  expect(save()).toEqual([[], false]);
});

test.each([
  ['one of them', 1, students[0], 4],
  ['a stranger, who can have no free lesson', 9, { id: 9, canBookFreeLesson: false }, 5],
])('begins with %s', async (_, id, chosen, count) => {
  const initial = { id };
  await openWith({ initial, value: [initial] });
  expect(onChange.mock.calls).toEqual([[[chosen], false]]);
  expect(screen.getAllByRole('checkbox')).toHaveLength(count + 1);
});

test('without an answer the choice stays as it was, and nobody takes it for everybody', async () => {
  connect(async () => {
    throw 500;
  });
  await openWith({ value: [students[3]] });
  expect(save()).toEqual([[4], false]);
});
