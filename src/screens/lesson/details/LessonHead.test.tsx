import type { ComponentType } from 'react';
import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { inShape } from '@/api/inShape';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { addEvent } from '@/utils/platform/calendar';
import { ScheduledMeetDetailScreen } from './ScheduledMeetDetailScreen';
import { TeacherLessonBookingDetailScreen } from './TeacherLessonBookingDetailScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/platform/calendar', () => ({ addEvent: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));

const period = { start_date_time: '2099-03-02T14:00:00Z', end_date_time: '2099-03-02T15:00:00Z' };
const answers = {
  meet: { ...period, meet_id: 3, meet_status_id: 'CF', is_creator: true, creator_first_name: 'Daniel' },
  bookingSlot: { ...period, id: 3, booking_slot_status_id: 'CF', studentFirstName: 'Mia' },
};

test.each([
  ['a meet names its host as the teacher', ScheduledMeetDetailScreen, 'Daniel (Teacher)'],
  ['a lesson names its student', TeacherLessonBookingDetailScreen, 'Mia (Student)'],
])("the entry in a teacher's calendar for %s", async (_, Scene, name) => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: 'Teacher' }));
  connect(async row => inShape(row, answers));
  const Details = Scene as ComponentType<object>;
  await act(async () => renderInApp(<Details {...{ route: { params: { id: 3, meetId: 3 } } }} />));
  await act(async () => fireEvent.click(screen.getByRole('button', { name: labels.addToCalendar })));
  expect(addEvent).toHaveBeenLastCalledWith(expect.objectContaining({ title: `LUMARIS Lesson - ${name}` }));
});
