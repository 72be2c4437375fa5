import * as api from '@/api/syllabus';
import { INTEGER } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { syllabus } from '@/reducers/syllabus';
import type { State } from '@/store';
import { isValidVideoUrl } from '@/store/selectors';
import { getTextError } from '@/utils/form/fieldErrors';
import { getSelectedOption } from '@/utils/lists';
import { form } from '@/actions/form';
import { loader, orNull, wait } from '@/actions/request';
import { endWith, result } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';

const list = loader(syllabus.actions.updateMusicPieceRequestLoading);
/** Loads the user's requests to add pieces to the syllabus. */
export const getMusicPieceRequestList = () =>
  list(api.getMusicPieceRequests, ({ syllabiRequest }, dispatch) => {
    dispatch(syllabus.actions.updateMusicPieceRequestList(syllabiRequest));
  });

async function getTitleError(pieceTitle: string) {
  const answer = await api.checkIsSyllabusExist({ pieceTitle }).catch(orNull);
  if (!answer) return messages.checkMusicPieceFail;
  return answer.status.isExist ? messages.musicPieceExistInSystem : '';
}

export const musicPieceForm = form({
  values: ({ syllabus }: State) => syllabus.newPieceRequest,
  errors: ({ syllabus }: State) => syllabus.newPieceRequestError,
  change: syllabus.actions.updateNewMusicPieceField,
  tell: syllabus.actions.updateNewMusicPieceFieldError,
  reset: syllabus.actions.resetNewMusicPieceField,
  fields: () => ['gradeId', 'composerName', 'pieceTitle', 'videoLink', 'musicSheetUri'],
  check: (prop, state): string => {
    const request = state.syllabus.newPieceRequest;
    return {
      gradeId: () => (getSelectedOption(request.gradeId, state.common.grades) ? '' : messages.pleaseSelectAGrade),
      composerName: () => getTextError(request.composerName),
      pieceTitle: () => getTextError(request.pieceTitle),
      videoLink: () =>
        getTextError(request.videoLink) ||
        (isValidVideoUrl(state, request.videoLink) ? '' : messages.enterAValidVideoLink),
      musicSheetUri: () => (request.musicSheetUri ? '' : messages.pleaseIncludeMusicSheet),
    }[prop]();
  },
  ask: { pieceTitle: getTitleError },
});

export const validateAndSubmitMusicPieceRequest = () =>
  musicPieceForm.submit(async (dispatch, getState) => {
    const { gradeId, ...request } = musicPieceForm.values(getState());
    const pieceRequest: Deed = {
      title: labels.newMusicPieceRequest,
      kind: 'pieceRequest',
      which: [request.pieceTitle, request.composerName].join(),
      list: async () =>
        (await api.getMusicPieceRequests()).syllabiRequest.filter(
          ({ piece, composer, status }) =>
            piece === request.pieceTitle &&
            composer === request.composerName &&
            status !== INTEGER.SYLLABUS_REQUEST_STATUS.REJECTED,
        ),
      isUnique: true,
    };
    const send = () => dispatch(wait(api.submitNewSyllabusRequest({ ...request, gradeRequestedId: gradeId! })));
    await dispatch(neverTwice(pieceRequest, send)).catch(
      endWith(labels.newMusicPieceRequest, messages.musicPieceSubmitFail),
    );
    void dispatch(getMusicPieceRequestList());
    return result('success', labels.newMusicPieceRequest, messages.musicPieceSubmitSuccess);
  });
