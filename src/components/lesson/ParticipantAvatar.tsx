import { View } from 'react-native';
import type { MeetParticipant } from '@/api/meet';
import { CornerSign } from '@/components/basics/CornerSign';
import { Avatar, type AvatarProps } from '@/components/people/Avatar';
import { COLOR } from '@/constants/theme';
import { formatName } from '@/utils/people/names';
import { statusSigns } from './statusSigns';

/** Its host also sees who has left. */
const signs: typeof statusSigns = {
  ...statusSigns,
  CP: 'check',
  RJ: 'close',
  CT: 'close',
  CSE: 'close',
  CSL: 'close',
};

/** Somebody of a meet, with a sign for the booking or the invitation. */
export function ParticipantAvatar({ person, label }: { person: MeetParticipant } & Pick<AvatarProps, 'label'>) {
  const { meet_booking_status_id: status } = person;
  const look = status
    ? { icon: signs[status], color: COLOR.LESSON_STATUS_COLOR[status] }
    : person.meet_schedule_invitee_id
      ? { icon: 'progress-clock' as const, color: COLOR.SYSTEM_GRAY }
      : null;
  return (
    <View>
      <Avatar uri={person.avatar_url} name={formatName(person.first_name, person.last_name)} label={label} />
      {look ? <CornerSign {...look} /> : null}
    </View>
  );
}
