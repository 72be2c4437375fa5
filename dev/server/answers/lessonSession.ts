import * as api from '@/api';
import { isRoomOpen } from '@/utils/lesson/bookingRules';
import { answer, refuse, type Request } from '../answer';
import type { StoredFile } from '../arrival';
import { callRoomOf, lessonRoomOf, roomIdOf } from '../world/callRooms';
import { allowances, type Call } from '../world/calls';
import { nameOf } from '../world/people';
import type { World } from '../world/world';
import { callOf, type Asker } from './booking';

/** A call whose room is open. Its boards alone can be seen at any time. */
function enter(request: Asker, type: Call['type'], callId: unknown, isForBoards: boolean) {
  const call = callOf(request, type, ({ id }) => id === Number(callId));
  const { status, start_date_time: startDateTime, end_date_time: endDateTime } = call;
  if (isForBoards || isRoomOpen({ status, startDateTime, endDateTime, ...allowances })) return call;
  return refuse(Date.parse(startDateTime) > Date.now() ? 304 : 305);
}

function lessonRoom(request: Request<{ bsid?: string; lsid?: string; sb?: string }>) {
  const { world, user, origin, args } = request;
  const lesson = enter(request, 'bs', args.bsid ?? args.lsid, args.sb === 'true');
  const { id, hostId, seats, start_date_time, end_date_time } = lesson;
  const other = world.personById(user.record.id === hostId ? seats[0].personId : hostId)!;
  const room = lessonRoomOf(world, roomIdOf(lesson), other, origin);
  return { lessonSession: { ...room, id, booking_slot_id: id, start_date_time, end_date_time } };
}
answer(api.getLessonSessionRoomId, lessonRoom);
answer(api.getLessonSessionRoomIdV2, lessonRoom);
answer(api.getParentLessonSessionRoomId, lessonRoom);

answer(api.getMeetRoomConfigurations, request => {
  const { world, args, user, origin } = request;
  const mode = Number(args.mode) as api.MeetMode;
  const meet = enter(request, 'm', args.mid, mode === 4);
  const { id, hostId, start_date_time, end_date_time } = meet;
  return {
    meetConfig: {
      ...callRoomOf(world, roomIdOf(meet), origin),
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
answer(api.enterLessonRoom, ({ world, body: { rid, logType } }) => {
  if (logType === 'enter') begin(world.calls.find(call => roomIdOf(call) === rid));
  return {};
});
answer(api.enterMeet, ({ world, body: { meetId, meetLogTypeId } }) => {
  if (meetLogTypeId === 1) begin(world.calls.find(({ id }) => id === meetId));
  return {};
});

type RoomName = { roomId?: string; meetId?: string };

/** Names new boards, which stand behind those of the room. A PDF file shows as a drawing. */
function nameBoards(world: World, { roomId, meetId }: RoomName, files: (StoredFile | undefined)[]) {
  const room = roomId ?? roomIdOf({ type: 'm', id: Number(meetId) });
  const places = world.boardActions.filter(done => done.room === room && done.action === 4).length;
  return files.map((file, place) => ({
    session_id: `${places + place + 1}_${world.newId()}`,
    fileUrl: file && (file.type.startsWith('image/') ? world.keepFile(file) : `/drawings/sheet-${file.name}`),
  }));
}
answer(api.uploadNewSheetMusicForAnnotationSession, ({ world, fields, files }) => {
  const [{ session_id, fileUrl = null }] = nameBoards(world, fields, [files.file]);
  return { fileUrl, annotationSession: { session_id } };
});
answer(api.uploadMultipleSheetMusicForAnnotationSession, ({ world, fields, files }) => ({
  annotationSessions: nameBoards(world, fields, files['files[]'] ?? []).map(({ session_id, fileUrl = '' }) => ({
    session_id,
    fileUrl,
  })),
}));

answer(api.getNetworkTestEndpoints, ({ origin }) => ({
  endpoints: {
    ping_host: origin,
    file_download_endpoint: `${origin}/stand-in/speed`,
    file_upload_endpoint: `${origin}/stand-in/speed`,
  },
}));
