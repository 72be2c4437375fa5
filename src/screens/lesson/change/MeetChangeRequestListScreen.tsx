import { timeChangesOfMeet } from '@/actions/lesson/timeChange';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getUserId } from '@/store/selectors';
import { statusOf } from '@/utils/lesson/bookingRules';
import type { SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { TimeChangeList } from './TimeChangeList';

/** The requests to move a meet, which its host answers. */
export function MeetChangeRequestListScreen({ route: { params } }: SceneProps<'meetChangeRequestListScreen'>) {
  const { meetId, isCreator } = params;
  const { changeRequestList } = useAppSelector(state => state.meet.meetChangeRequests);
  const meet = useAppSelector(state => (state.meet.meetDetail.meet_id === meetId ? state.meet.meetDetail : null));
  const userId = useAppSelector(getUserId);
  return (
    <TimeChangeList
      times={meet}
      minutes={params.duration}
      person={{ name: params.creatorUserName, avatarUrl: meet?.creator_avatar_url }}
      requests={changeRequestList
        .filter(({ meet_id: id }) => id === meetId)
        .map(request => {
          const isOwn = request.requestor_user_id === userId;
          const name = formatName(request.requestor_first_name, request.requestor_last_name);
          return {
            ...request,
            isOwn,
            canAnswer: isCreator && !isOwn,
            who: isOwn ? labels.you : undefined,
            name,
            avatarUrl: request.requestor_avatar_url,
          };
        })}
      status={meet && (statusOf(meet) || meet.meet_status_id)}
      couldChange={params.isAllowMakeChangeRequest}
      changes={timeChangesOfMeet(meetId)}
      openedId={params.meetChangeRequestId}
    />
  );
}
