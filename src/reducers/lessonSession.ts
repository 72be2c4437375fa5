import type {
  JitsiPreset,
  JitsiSettingDetail,
  JitsiSettings,
  LessonRoom,
  NetworkTestEndpoints,
} from '@/api/lessonSession';
import type { BoardAction } from '@/utils/board/boardActions';
import { changeBoards, newBoard, noBoards, type Board } from '@/utils/board/boards';
import { slice, type Change } from './slice';

export const noRoom = {
  id: '',
  booking_slot_id: '',
  room_id: '',
  jitsi_config_param_string: '',
  start_date_time: '',
  end_date_time: '',
  annot_server_url: '',
  color_palette: '',
  jitsi_server_url: '',
  maxSmartboardTab: 20,
  otherUser: { id: '', firstName: '', lastName: '', avatarUrl: '' },
} as const;

const initialState = {
  /** Its `id` tells whether there is a room. */
  lessonRoomInfo: noRoom as LessonRoom | typeof noRoom,
  videoCallStream: { peerConnected: false, remoteStreamUrl: '', localStreamUrl: '' },
  liveAnnotation: { annotationSession: { id: '' as number | '', session_id: '', user: '', new: true } },
  ...noBoards,
  isAnnotationFileDownloading: false,
  lessonSessionLoading: false,
  lessonSessionLoadingText: '',
  /** Shared by all boards; null until chosen. */
  smartboardTool: {
    penStrokeWidth: null as number | null,
    eraserStrokeWidth: null as number | null,
    selectedPenColor: null as string | null,
    lastPenColor: null as string | null,
    isScalable: null as boolean | null,
    smartboardPanelCollapsed: null as boolean | null,
  },
  networkTestEndpoints: { ping_host: '', file_download_endpoint: '', file_upload_endpoint: '' } as NetworkTestEndpoints,
  jitsiConfig: {
    settingDetails: [] as JitsiSettingDetail[],
    settings: {} as JitsiSettings,
    presets: [] as JitsiPreset[],
    isChanged: false,
  },
};

type OfBoard = { subSessionId: string };

export const lessonSession = slice(initialState, ({ on, set, setIn, reset }) => ({
  updateLessonSessionState: set(),
  resetLessonRoomInfoState: reset('lessonRoomInfo'),
  updateLiveAnnotationState: setIn('liveAnnotation'),
  createNewAnnotationSession: on<OfBoard>((state, { subSessionId }) => {
    state.annotationSessions[subSessionId] = newBoard;
  }),
  updateAnnotationSessionState: on<OfBoard & Change<Board>>((state, { subSessionId, prop, value }) => {
    state.annotationSessions[subSessionId] = {
      ...newBoard,
      ...state.annotationSessions[subSessionId],
      [prop]: value,
    };
  }),
  changeBoards: on<readonly BoardAction[]>(changeBoards),
  resetAnnotationSessionsState: reset('annotationSessions', 'arrangement', 'isLoaded'),
  updateVideoCallStreamState: setIn('videoCallStream'),
  resetVideoCallStreamState: reset('videoCallStream'),
  updateSmartboardToolState: setIn('smartboardTool'),
  updateJitsiConfigState: setIn('jitsiConfig'),
  resetJitsiConfigState: reset('jitsiConfig'),
  updateJitsiConfigIndividualSetting: on<{ prop: string; value: boolean }>(({ jitsiConfig }, { prop, value }) => {
    jitsiConfig.settings[prop] = value;
    jitsiConfig.isChanged = true;
  }),
}));
