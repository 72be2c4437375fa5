import * as api from '@/api/profile';
import { labels } from '@/i18n/labels';
import { findTeacher } from '@/reducers/findTeacher';
import { lumarisProfile } from '@/reducers/lumarisProfile';
import type { Thunk } from '@/store';
import { isVMXStudent } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { askToCompleteProfile } from '@/actions/account/askToCompleteProfile';
import { loader, wait } from '@/actions/request';
import { alone } from '@/actions/results';
import { wishes } from '@/actions/wishes';

const { updateMyFavouriteTeacherState } = lumarisProfile.actions;
const { markFavouriteTeacher } = findTeacher.actions;

const favourites = loader(value => updateMyFavouriteTeacherState({ prop: 'isMyFavouriteLoading', value }));
export const getMyFavouriteList = () =>
  favourites(api.getFavouriteList, ({ favouriteList }, dispatch) => {
    dispatch(updateMyFavouriteTeacherState({ prop: 'myFavouriteList', value: favouriteList }));
  });

const wish = wishes();
/** Makes the teacher with the teaching profile `tid` a favourite, or one who is a `favourite` no longer. Gives whether the teacher is one now. */
export const addOrRmFavouriteTeacher =
  ({ tid, favourite }: { tid: number; favourite: boolean }): Thunk<Promise<boolean>> =>
  async dispatch => {
    let isFavourite = favourite;
    const show = (isOn: boolean) => {
      isFavourite = isOn;
      dispatch(markFavouriteTeacher({ tid, favourite: isOn }));
    };
    const send = async (isWanted: boolean) => {
      const answer = await api.updateFavouriteTeacher({ tid, favourite: !isWanted });
      void dispatch(getMyFavouriteList());
      return answer.favourite;
    };
    await dispatch(
      alone(async dispatch => {
        await dispatch(wish(tid, !favourite, show, send));
        return null;
      }),
    );
    return isFavourite;
  };

/** Only a full account keeps teachers. Who completes theirs for it, as a student, has this one as a favourite and comes back. */
export const completeToKeep =
  (teachId: number): Thunk =>
  (dispatch, getState) =>
    askToCompleteProfile(labels.hint, undefined, async () => {
      if (isVMXStudent(getState()))
        await dispatch(wait(dispatch(addOrRmFavouriteTeacher({ tid: teachId, favourite: false }))));
      open('profilePreviewScreen', { teachId });
    });
