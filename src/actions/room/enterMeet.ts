import * as api from '@/api/meet';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { meet, noMeetRoom } from '@/reducers/meet';
import { enterGroup, open, type SceneKey } from '@/utils/navigation';
import { load, loader, wait } from '@/actions/request';
import { alone, endWith } from '@/actions/results';
import { openCall, withSettings, type RoomMode } from './openCall';
import { tellVisit } from './tellVisit';

const { updateMeetState, updateMeetConfigState } = meet.actions;
export const { resetMeetConfigState } = meet.actions;

const modes: Record<RoomMode, api.MeetMode> = { call: 1, secondCamera: 2, spectator: 3, smartboard: 4 };

type Meeting = {
  meetId: number;
  /** What opens after the call, in place of the meet's details. */
  redirectScene?: { scene: SceneKey; params?: object };
};

export const enterMeet = (
  { meetId, redirectScene = { scene: 'scheduledMeetDetailScreen', params: { meetId, isExitFromMeet: true } } }: Meeting,
  mode: RoomMode = 'call',
  { isViewSmartboardOnly = false } = {},
) =>
  alone(async dispatch => {
    const { meetConfig } = await dispatch(wait(api.getMeetRoomConfigurations({ meetId, mode: modes[mode] }))).catch(
      endWith(labels.enterLessonRoom, messages.unableToEnterLessonRoom),
    );
    // Coming and going are told with it.
    const room = { ...withSettings(meetConfig, noMeetRoom), mode: meetConfig.mode ?? modes[mode], redirectScene };
    dispatch(updateMeetState({ prop: 'meetConfig', value: room }));
    if (mode === 'smartboard') open('meetRoomScreen', { isSmartboardOnly: true, isViewSmartboardOnly });
    else
      await dispatch(
        openCall(() =>
          enterGroup('ongoingMeet', {
            onEnterMeet: () => void dispatch(createEnterMeetLog()),
            onExitMeet: () => void dispatch(createExitMeetLog()),
          }),
        ),
      );
    return null;
  });

/** Tells the server when somebody comes and goes. */
const log = (send: typeof api.enterMeet) => () =>
  load(async (dispatch, getState) => {
    const { common, meet } = getState();
    const { meet_id: meetId, mode, ...room } = meet.meetConfig;
    if (!meetId || !mode) return;
    const visit = {
      meetId,
      mode,
      jitsiServerUrl: room.jitsi_server_url,
      annotServerUrl: room.annot_server_url,
      configParamString: room.jitsi_config_param_string,
      deviceInfo: common.deviceInfo,
    };
    await dispatch(tellVisit(() => send(visit)));
  });
export const createEnterMeetLog = log(api.enterMeet);
export const createExitMeetLog = log(api.exitMeet);

const latestParticipants = loader(value => updateMeetConfigState({ prop: 'isLoadingParticipant', value }));
/** Who takes part in the meet whose room is open, or asks to. */
export const getParticipantList = ({ meetId }: { meetId: number }) =>
  latestParticipants(
    () => api.getMeetParticipants({ meetId }),
    ({ participants }, dispatch) => dispatch(updateMeetConfigState({ prop: 'participants', value: participants })),
  );

// No screen uses these names: they enter by the words for the modes.
export const getMeetConfigAndStartMeet = ({ mode = 1, ...meeting }: Meeting & { mode?: api.MeetMode }) =>
  enterMeet(meeting, (Object.keys(modes) as RoomMode[])[mode - 1]);
export const getMeetConfigAndStartSmartboardOnly = ({
  isViewSmartboardOnly,
  ...meeting
}: Meeting & { isViewSmartboardOnly?: boolean }) => enterMeet(meeting, 'smartboard', { isViewSmartboardOnly });
