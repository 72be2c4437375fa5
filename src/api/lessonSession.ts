import { form, pictureFile, platform, returns } from './endpoint';

const { get, getBy, post, upload } = platform;

/** The room of a call and of its boards. */
export type CallRoom = {
  room_id: string;
  jitsi_server_url: string;
  jitsi_config_param_string: string;
  /** Admits the user to the call. */
  jitoken: string;
  annot_server_url: string;
  /** Colours of the pen. */
  color_palette: { color: string }[];
  /** The most boards that the room may hold. */
  maxSmartboardTab: number;
};

/** Where a lesson or a one-to-one call takes place. */
export type LessonRoom = CallRoom & {
  id: number;
  booking_slot_id: number | null;
  start_date_time: string;
  end_date_time: string;
  /** Null while anybody may still join. */
  otherUser: { id: number; firstName: string; lastName: string; avatarUrl: string | null } | null;
};

/** `session_id` names the board; it begins with the board's place and "_". */
export type AnnotationSession = { id: number; session_id: string; user: string; new: boolean };

export type NetworkTestEndpoints = { ping_host: string; file_download_endpoint: string; file_upload_endpoint: string };

export type JitsiSettings = Record<string, boolean>;
export type JitsiSettingDetail = {
  key: string;
  title: string;
  desc: string | null;
  /** The switch shows the opposite of the stored value. */
  inverted: boolean;
};
export type JitsiPreset = { label: string; settings: JitsiSettings };

type Room = { lessonSession: LessonRoom };
/** A booking goes before a lesson session. */
type RoomQuery = { bookingSlotId?: number | null; lessonSessionId?: number | null; startSmartboardOnly?: boolean };
const bookingOrSession = ({ bookingSlotId, lessonSessionId }: RoomQuery) =>
  bookingSlotId ? { bsid: bookingSlotId } : { lsid: lessonSessionId || null };

export const getLessonSessionRoomId = get('room-id?bsid={bookingSlotId}', returns<Room>);
export const getLessonSessionRoomIdV2 = getBy(
  'v2/room-id',
  ({ startSmartboardOnly = false, isSilentMode = false, ...query }: RoomQuery & { isSilentMode?: boolean }) => ({
    sb: startSmartboardOnly,
    silent: isSilentMode,
    ...bookingOrSession(query),
  }),
  returns<Room>,
);
/** Lets a parent watch. */
export const getParentLessonSessionRoomId = getBy(
  'parent/room-id',
  ({ startSmartboardOnly = false, ...query }: RoomQuery) => ({ sb: startSmartboardOnly, ...bookingOrSession(query) }),
  returns<Room>,
);

const log = (logType: 'enter' | 'exit') =>
  post(
    'lesson-session-log',
    ({ roomId, serverUrl, annotServerUrl }: { roomId: string; serverUrl: string; annotServerUrl: string }) => ({
      rid: roomId,
      logType,
      serverUrl,
      annotServerUrl,
    }),
    returns<unknown>,
  );
export const enterLessonRoom = log('enter');
export const exitLessonRoom = log('exit');

export const getAnnotationSessionId = get(
  'annotation-session-id?rid={roomId}',
  returns<{ annotationSession: AnnotationSession }>,
);
export const terminateAnnotationSession = post('annotation-session/{sessionId}/end', null, returns<unknown>);
export const saveAnnotationFile = post(
  'annotation-file',
  ({ sessionId, filePath }: { sessionId: string; filePath: string }) =>
    form({ sid: sessionId, file: pictureFile(filePath) }),
  returns<unknown>,
);
export const getAnnotationFiles = get('annotation-files', returns<unknown>);

/** The boards of a lesson's room, or else those of a meet. */
type BoardsOf = { roomId?: string | null; meetId?: number | null };
const boardsOf = ({ roomId, meetId }: BoardsOf) => (roomId ? { roomId } : { meetId: meetId || null });

/** Makes a board with a picture, or a blank one. */
export const uploadNewSheetMusicForAnnotationSession = post(
  'annotation-session/file',
  ({ filePath, ...room }: BoardsOf & { filePath?: string | null }) =>
    form({ file: filePath ? pictureFile(filePath) : null, ...boardsOf(room) }),
  returns<{ fileUrl: string | null; annotationSession: Pick<AnnotationSession, 'session_id'> }>,
);

/** Makes a board of each picture and of each page of a PDF file. The answer may hold a failure's `statusCode`. */
export const uploadMultipleSheetMusicForAnnotationSession = upload(
  'annotation-session/files',
  ({ filePaths, ...room }: BoardsOf & { filePaths: { uri: string; mime?: string | null }[] }) =>
    form({
      ...boardsOf(room),
      'files[]': filePaths.map(({ uri, mime }) => {
        const file = pictureFile(uri);
        return { ...file, type: mime || file.type };
      }),
    }),
  returns<{ annotationSessions: { session_id: string; fileUrl: string }[]; statusCode?: number }>,
);

export const getNetworkTestEndpoints = get('network-test-endpoints', returns<{ endpoints: NetworkTestEndpoints }>);
export const getJitsiConfigs = get(
  'jitsi-configs',
  returns<{ jitsiSettings: JitsiSettings; jitsiSettingDetails: JitsiSettingDetail[]; jitsiPresets: JitsiPreset[] }>,
);
export const saveJitsiConfigs = post(
  'jitsi-configs',
  ({ settings }: { settings: JitsiSettings }) => ({ settings }),
  returns<unknown>,
);
