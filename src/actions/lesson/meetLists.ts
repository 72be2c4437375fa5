import type { BookingPage, Period } from '@/api/lesson';
import * as api from '@/api/meet';
import { meet } from '@/reducers/meet';
import type { State, Thunk } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { heldIn, pagesOf } from '@/actions/pages';
import { refreshRelations } from '@/actions/people/relations';
import { loader } from '@/actions/request';
import { refreshCards } from './cards';

const { updateHostMeetListState, updateParticipantMeetListState, updateUpcomingMeetsState, updateMeetState } =
  meet.actions;

const upcoming = loader(value => updateUpcomingMeetsState({ prop: 'isLoading', value }));
type Upcoming = State['meet']['upcomingMeets']['meets'];
const keepUpcoming = (value: Upcoming) => updateUpcomingMeetsState({ prop: 'meets', value });

/** The next lessons and meets, after those that have begun without a booking. */
export const getHostUpcomingMeetList = () =>
  upcoming(api.getHostUpcomingMeet, ({ meets, immediateLesson }, dispatch) =>
    dispatch(keepUpcoming(immediateLesson ? [immediateLesson, ...meets] : meets)),
  );
export const getParticipantUpcomingMeetList = () =>
  upcoming(api.getParticipantUpcomingMeet, ({ meets, immediateLessons }, dispatch) =>
    dispatch(keepUpcoming([...(immediateLessons ?? []), ...meets])),
  );

/** Asks for the pages of a list of lessons and meets, and notes by which of their dates they are sorted. */
export const sortedPages =
  (ask: (args: { page: number }) => Promise<BookingPage>, note: (sortingKey: keyof Period) => void) =>
  async (page: number) => {
    const { sorting_key, bookingSlots } = await ask({ page });
    note(sorting_key);
    return bookingSlots;
  };

const hosted = pagesOf(
  ({ meet }: State) => meet.hostMeetList,
  'meetList',
  updateHostMeetListState,
  ({ _id }) => _id,
);
export const getHostMeetAndBookingList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      hosted(
        page,
        sortedPages(api.getHostMeetsAndBookings, value =>
          dispatch(updateHostMeetListState({ prop: 'sortingKey', value })),
        ),
      ),
    );

const booked = pagesOf(
  ({ meet }: State) => meet.participantMeetList,
  'meetList',
  updateParticipantMeetListState,
  ({ _id }) => _id,
);
export const getParticipantMeetAndBookingList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      booked(
        page,
        sortedPages(api.getParticipantMeetsAndBookings, value =>
          dispatch(updateParticipantMeetListState({ prop: 'sortingKey', value })),
        ),
      ),
    );

type Timetable = Pick<State['meet']['myMeetTimetable'], 'teachSlots' | 'bookedSlots'>;
const timetable = loader();
const keepTimetable = ({ teachSlots, bookedSlots }: Timetable) =>
  updateMeetState({ prop: 'myMeetTimetable', value: { teachSlots, bookedSlots, isLoaded: true } });

/** What the host offers and what is booked of it. `freeTimes` makes a calendar of them. */
export const getTeachLessonSlotsAndMeetSchedules = () =>
  timetable(api.getHostBookingsMeetSchedules, ({ slots: teachSlots, bookedSlots }, dispatch) =>
    dispatch(keepTimetable({ teachSlots, bookedSlots })),
  );
export const getParticipantBookingsForCalendarListing = () =>
  timetable(api.getParticipantMeetsAndBookingsForCalendar, ({ bookingSlots: bookedSlots }, dispatch) =>
    dispatch(keepTimetable({ teachSlots: [], bookedSlots })),
  );

/** After anything has changed with a lesson or a meet: whatever shows them tells the same story. */
export const refreshMeetLists = (): Thunk => (dispatch, getState) => {
  if (isIncompleteProfileAccount(getState())) return;
  if (isVMXTeacher(getState())) {
    void dispatch(getHostUpcomingMeetList());
    void dispatch(getHostMeetAndBookingList({ page: heldIn('myLessonScreen', 'teacherLessonBookingListScreen') }));
    void dispatch(getTeachLessonSlotsAndMeetSchedules());
  } else {
    void dispatch(getParticipantUpcomingMeetList());
    void dispatch(
      getParticipantMeetAndBookingList({ page: heldIn('myClassScreen', 'studentLessonBookingListScreen') }),
    );
    void dispatch(getParticipantBookingsForCalendarListing());
  }
  // Phones ask for a few things at a time: what shows on the home comes first.
  dispatch(refreshCards());
  dispatch(refreshRelations());
};
