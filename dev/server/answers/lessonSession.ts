import * as api from '@/api';
import { isRoomOpen } from '@/utils/lesson/bookingRules';
import { answer, refuse, type Request } from '../answer';
import type { StoredFile } from '../arrival';
import { pagesOf } from '../pdf';
import { callRoomOf, lessonRoomOf, roomIdOf } from '../world/callRooms';
import { allowances, type Call } from '../world/calls';
import { callFrom, openNow } from '../world/immediate';
import { nameOf } from '../world/people';
import { inLang, type Texts } from '../world/texts';
import { noteVisit } from '../world/visits';
import type { World } from '../world/world';
import { callOf, type Asker } from './booking';
import { lessonNow } from './immediate';

/** A call whose room is open. Its boards alone can be seen at any time. */
function enter(request: Asker, type: Call['type'], callId: unknown, isForBoards: boolean) {
  const call = callOf(request, type, ({ id }) => id === Number(callId));
  const { status, start_date_time: startDateTime, end_date_time: endDateTime } = call;
  if (isForBoards || isRoomOpen({ status, startDateTime, endDateTime, ...allowances }, new Date())) return call;
  return refuse(Date.parse(startDateTime) > Date.now() ? 304 : 305);
}

/** A second device is a camera only; who watches is neither seen nor heard. */
const secondCamera = { startSilent: true };
const spectator = { startWithAudioMuted: true, startWithVideoMuted: true };

type RoomRequest = Request<{ bsid?: string; lsid?: string; sb?: string; silent?: string }>;
function lessonRoom(request: RoomRequest, config: api.JitsiSettings = {}) {
  const { world, user, args } = request;
  const begun = openNow(world, user, 's');
  if (args.lsid && begun?.callId === Number(args.lsid) && !callFrom(world, begun))
    return { lessonSession: lessonNow(request, begun, config).lessonSession };
  const lesson = enter(request, 'bs', args.bsid ?? args.lsid, args.sb === 'true');
  const { id, hostId, seats, start_date_time, end_date_time } = lesson;
  const other = world.personById(user.record.id === hostId ? seats[0].personId : hostId)!;
  const room = lessonRoomOf(request, roomIdOf(lesson), other, { ...user.sound, ...config });
  return { lessonSession: { ...room, id, booking_slot_id: id, start_date_time, end_date_time } };
}
answer(api.getLessonSessionRoomId, request => lessonRoom(request));
answer(api.getLessonSessionRoomIdV2, request =>
  lessonRoom(request, request.args.silent === 'true' ? secondCamera : {}),
);
answer(api.getParentLessonSessionRoomId, request => lessonRoom(request, spectator));

answer(api.getMeetRoomConfigurations, request => {
  const { world, args, user } = request;
  const mode = Number(args.mode) as api.MeetMode;
  const meet = enter(request, 'm', args.mid, mode === 4);
  const { id, hostId, start_date_time, end_date_time } = meet;
  return {
    meetConfig: {
      ...callRoomOf(request, roomIdOf(meet), {
        ...user.sound,
        ...(mode === 2 && secondCamera),
        ...(mode === 3 && spectator),
      }),
      meet_id: id,
      start_date_time,
      end_date_time,
      title: nameOf(world.personById(hostId)!),
      isCreator: hostId === user.record.id,
      mode,
    },
  };
});

/** A lesson is in progress once somebody has come. */
const begin = (call?: Call) => {
  if (call?.status !== 'CF') return;
  call.status = 'IP';
  if (call.type === 'bs') call.seats[0].status = 'IP';
};
answer(api.enterLessonRoom, ({ world, token, body: { rid, logType } }) => {
  noteVisit(world, rid, world.sessionOf(token)!, logType === 'enter');
  if (logType === 'enter') begin(world.calls.find(call => roomIdOf(call) === rid));
  return {};
});
answer(api.enterMeet, ({ world, token, body: { meetId, meetLogTypeId } }) => {
  noteVisit(world, roomIdOf({ type: 'm', id: meetId }), world.sessionOf(token)!, meetLogTypeId === 1);
  if (meetLogTypeId === 1) begin(world.calls.find(({ id }) => id === meetId));
  return {};
});

/** Names new boards. Later ones stand behind, also where two people add some at once. */
const nameBoards = (world: World, pictures: (StoredFile | undefined)[]) =>
  pictures.map(picture => ({
    session_id: `${world.newId()}_board`,
    fileUrl: picture ? world.keepFile(picture) : '',
  }));
answer(api.uploadNewSheetMusicForAnnotationSession, ({ world, files }) => {
  const [{ session_id, fileUrl }] = nameBoards(world, [files.file]);
  return { fileUrl: fileUrl || null, annotationSession: { session_id } };
});
answer(api.uploadMultipleSheetMusicForAnnotationSession, async ({ world, files }) => {
  const pictures = await Promise.all(
    (files['files[]'] ?? []).map(file =>
      file.type === 'application/pdf' ? pagesOf(file).catch(() => refuse(422)) : file,
    ),
  );
  return { annotationSessions: nameBoards(world, pictures.flat()) };
});

answer(api.getNetworkTestEndpoints, ({ origin }) => ({
  endpoints: {
    ping_host: origin,
    file_download_endpoint: `${origin}/stand-in/speed`,
    file_upload_endpoint: `${origin}/stand-in/speed`,
  },
}));

const soundSettings: { key: string; inverted: boolean; title: Texts; desc: Texts }[] = [
  {
    key: 'disableAEC',
    inverted: true,
    title: ['Echo cancellation', '回声消除', '回聲消除'],
    desc: ['Turn it off only with headphones.', '仅在使用耳机时关闭。', '僅在使用耳機時關閉。'],
  },
  {
    key: 'disableNS',
    inverted: true,
    title: ['Noise suppression', '噪声抑制', '噪音抑制'],
    desc: ['May take long notes for noise.', '可能会把长音当作噪声。', '可能會把長音當作噪音。'],
  },
  {
    key: 'disableAGC',
    inverted: true,
    title: ['Automatic volume', '自动音量', '自動音量'],
    desc: ['Evens out what is played softly or loudly.', '会抹平强弱变化。', '會抹平強弱變化。'],
  },
];
const settingsOf = (isDisabled: boolean) => Object.fromEntries(soundSettings.map(({ key }) => [key, isDisabled]));
answer(api.getJitsiConfigs, ({ user, lang }) => ({
  jitsiSettings: { ...settingsOf(false), ...user.sound },
  jitsiSettingDetails: soundSettings.map(({ title, desc, ...setting }) => ({
    ...setting,
    title: inLang(lang, title),
    desc: inLang(lang, desc),
  })),
  jitsiPresets: [
    { label: inLang(lang, ['Talking', '说话', '說話']), settings: settingsOf(false) },
    { label: inLang(lang, ['Playing music', '演奏', '演奏']), settings: settingsOf(true) },
  ],
}));
answer(api.saveJitsiConfigs, ({ user, body }) => {
  user.sound = body.settings;
  return {};
});
