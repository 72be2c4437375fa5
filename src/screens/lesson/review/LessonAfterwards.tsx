import type { LessonReview, StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import { GiftReceived } from '@/components/gift/GiftReceived';
import { SingleReview } from '@/components/people/SingleReview';

type LessonAfterwardsProps = {
  booking: TeacherBookingDetail | StudentBookingDetail;
  /** What the other side thinks of it. */
  review?: LessonReview | null;
};

/** What a lesson has brought, once it has begun. */
export const LessonAfterwards = ({ booking, review }: LessonAfterwardsProps) => (
  <>
    <GiftReceived bookingSlotId={booking.id} />
    <SingleReview review={review} />
  </>
);
