import type { MusicEvent } from '@/api/event';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { isOwnPhoto } from '@/utils/form/checks';
import { open, replace } from '@/utils/navigation';

/** Opens the enrolment in an event. What the account lacks for it is asked for in place of the event's page. */
export const openEventEnrolment =
  (event: Pick<MusicEvent, 'id' | 'eventCategory'>): Thunk =>
  (dispatch, getState) => {
    const { avatarUrl } = getState().user.user;
    const goOn = () => {
      open('eventDetailSwiperScreen', { eventType: Number(event.eventCategory) === 2 ? 'audition' : 'competition' });
      dispatch(openEventEnrolment(event));
    };
    if (isIncompleteProfileAccount(getState())) replace('accountUpgradeChooseRoleScreen', { goOn });
    else if (isOwnPhoto(avatarUrl)) open('newEventEnrolmentScreen', { eventId: event.id });
    else
      replace(isVMXTeacher(getState()) ? 'teacherProfileScreen' : 'candidateProfileScreen', {
        message: messages.uploadPhotoBeforeEnrolEvent,
        goOn,
      });
  };
