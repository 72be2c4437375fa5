import type { Meet } from '@/api/meet';
import { GiftReceived } from '@/components/gift/GiftReceived';

/** What a meet has brought, once it has begun. */
export const MeetAfterwards = ({ meet }: { meet: Meet }) => <GiftReceived meetId={meet.meet_id} />;
