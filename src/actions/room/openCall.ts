import type { CallRoom } from '@/api/lessonSession';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { leadToSettings } from '@/utils/leadToSettings';
import { os } from '@/utils/platform/device';
import { requestPrerequiredVideoChatRoomPermissions } from '@/utils/platform/permissions';
import { ours } from '@/actions/request';

/** How somebody comes to a lesson or meet: with a second device also as a camera without sound, or as who only watches. */
export type RoomMode = 'call' | 'secondCamera' | 'spectator' | 'smartboard';

type Settings = Pick<CallRoom, 'jitsi_config_param_string' | 'maxSmartboardTab'>;

/** A server may not tell how a call is set up, or how many boards its room holds. */
export const withSettings = <Room extends Settings>(room: Room, usual: Settings): Room => ({
  ...room,
  jitsi_config_param_string: room.jitsi_config_param_string ?? usual.jitsi_config_param_string,
  maxSmartboardTab: room.maxSmartboardTab ?? usual.maxSmartboardTab,
});

/** Opens a call's room if the app may use what it needs of the phone. */
export const openCall =
  (openRoom: () => void, kind: 'Lesson' | 'VideoCall' = 'Lesson'): Thunk<Promise<void>> =>
  async dispatch => {
    if (await dispatch(ours(requestPrerequiredVideoChatRoomPermissions()))) return openRoom();
    const phone = os === 'ios' ? 'Ios' : 'Android';
    leadToSettings(labels.permission, messages[`pleaseGrantPrerequiredPermissionsFor${kind}${phone}`]);
  };
