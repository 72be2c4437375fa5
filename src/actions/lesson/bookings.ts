import * as api from '@/api/lesson';
import { lesson } from '@/reducers/lesson';
import type { State, Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { pagesOf } from '@/actions/pages';
import { loader, request } from '@/actions/request';
import { getLessonBookingSlotDetails } from './lesson';
import { sortedPages } from './meetLists';

// No screen needs these lists of lessons alone: `meetLists.ts` has them with the meets.

const {
  updateBookingSlotChangeRequestState,
  updateLessonState,
  updateStudentLessonBookingListState,
  updateTeacherLessonBookingListState,
} = lesson.actions;

const ofTeacher = pagesOf(
  ({ lesson }: State) => lesson.teacherLessonBookingList,
  'lessonBookingList',
  updateTeacherLessonBookingListState,
  ({ _id }) => _id,
);
export const getTeacherLessonBookingList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      ofTeacher(
        page,
        sortedPages(api.getTeacherLessonBookings, value =>
          dispatch(updateTeacherLessonBookingListState({ prop: 'sortingKey', value })),
        ),
      ),
    );

const ofStudent = pagesOf(
  ({ lesson }: State) => lesson.studentLessonBookingList,
  'lessonBookingList',
  updateStudentLessonBookingListState,
  ({ _id }) => _id,
);
export const getStudentLessonBookingList =
  ({ page }: { page: number }): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      ofStudent(
        page,
        sortedPages(api.getStudentLessonBookings, value =>
          dispatch(updateStudentLessonBookingListState({ prop: 'sortingKey', value })),
        ),
      ),
    );

const upcoming = loader();
const keepUpcoming = (value: api.UpcomingBooking[]) => updateLessonState({ prop: 'upcomingLessonBookings', value });
export const getUpcomingTeacherLessonBookingList = () =>
  upcoming(api.getTeacherUpcomingLessonBookings, ({ immediateLesson, bookingSlots }, dispatch) =>
    dispatch(keepUpcoming(immediateLesson ? [immediateLesson, ...bookingSlots] : bookingSlots)),
  );
export const getUpcomingStudentLessonBookingList = () =>
  upcoming(api.getStudentUpcomingLessonBookings, ({ immediateLessons, bookingSlots }, dispatch) =>
    dispatch(keepUpcoming([...(immediateLessons ?? []), ...bookingSlots])),
  );

export const updateTeacherLessonBookingListings = (): Thunk => dispatch => {
  void dispatch(getUpcomingTeacherLessonBookingList());
  void dispatch(getTeacherLessonBookingList({ page: 1 }));
};
export const updateStudentLessonBookingListings = (): Thunk => dispatch => {
  void dispatch(getUpcomingStudentLessonBookingList());
  void dispatch(getStudentLessonBookingList({ page: 1 }));
};
/** Those of the user, and with them the lesson that is named. */
export const updateLessonBookingListings =
  ({ bookingSlotId: id }: { bookingSlotId?: number }): Thunk =>
  (dispatch, getState) => {
    dispatch(isVMXTeacher(getState()) ? updateTeacherLessonBookingListings() : updateStudentLessonBookingListings());
    if (id) void dispatch(getLessonBookingSlotDetails({ id }));
  };

const changeRequests = loader(value => updateBookingSlotChangeRequestState({ prop: 'isLoading', value }));
/** The wishes to move a lesson. They come with its details as well. */
export const getBookingSlotChangeRequestList = (booking: { bookingSlotId: number }) =>
  changeRequests(
    () => api.getBookingSlotChangeRequests(booking),
    ({ bookingSlotChangeRequests: value }, dispatch) =>
      dispatch(updateBookingSlotChangeRequestState({ prop: 'changeRequestList', value })),
  );

/** What lessons that are booked together save. */
export const getLessonPackageType = () =>
  request(null, async dispatch => {
    const { packageType: value } = await api.getLessonPackage();
    dispatch(updateLessonState({ prop: 'packageType', value }));
  });
