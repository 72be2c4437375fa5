import { useState } from 'react';
import { returnHome } from '@/actions/account/session';
import { resetMeetConfigState } from '@/actions/room/enterMeet';
import { CallRoom } from '@/components/room/CallRoom';
import { SmartboardRoom } from './SmartboardRoom';
import { useAppDispatch, useAppSelector } from '@/store';
import { open, type SceneKey, type SceneProps } from '@/utils/navigation';
import { Participants } from './Participants';

/** A meet takes place here, or its boards are looked at. */
export function MeetRoomScreen({ route: { params } }: SceneProps<'meetRoomScreen'>) {
  const dispatch = useAppDispatch();
  const current = useAppSelector(state => state.meet.meetConfig);
  // The record is emptied while the room closes.
  const [{ meet_id: meetId, redirectScene, ...room }] = useState(current);
  if (!meetId) return null;
  if ('isSmartboardOnly' in params)
    return <SmartboardRoom room={room} meetId={meetId} isViewSmartboardOnly={params.isViewSmartboardOnly} />;

  return (
    <CallRoom
      room={room}
      title={room.title}
      period={room.start_date_time && room.end_date_time ? room : null}
      meet={{ meetId, roomId: room.room_id }}
      buttons={room.isCreator ? <Participants meetId={meetId} /> : null}
      onEnter={params.onEnterMeet}
      onLeave={hasBeenIn => {
        dispatch(returnHome());
        if (!redirectScene) return;
        const { scene, params } = redirectScene;
        // No guest is asked about a meet that they haven't seen.
        open(scene as SceneKey, (hasBeenIn || room.isCreator ? params : { ...params, isExitFromMeet: false }) as never);
      }}
      onExit={() => {
        params.onExitMeet();
        dispatch(resetMeetConfigState());
      }}
    />
  );
}
