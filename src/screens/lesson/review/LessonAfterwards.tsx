import { rateLesson } from '@/actions/lesson/reviews';
import type { LessonReview, StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import { GiftReceived } from '@/screens/lesson/GiftReceived';
import { SingleReview } from './SingleReview';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { Afterwards } from './Afterwards';
import { linkToReview } from './linkToReview';
import { QuickRating } from './QuickRating';

type LessonAfterwardsProps = {
  booking: TeacherBookingDetail | StudentBookingDetail;
  by: 'teacher' | 'student';
  /** The other side's profile. */
  profileId: number;
  /** What the other side thinks of it. */
  review?: LessonReview | null;
  again: () => void;
};

/** What both sides of a lesson think of it, once it has begun. */
export function LessonAfterwards({ booking, by, profileId, review, again }: LessonAfterwardsProps) {
  const dispatch = useAppDispatch();
  const reviewerId = useAppSelector(state => state.user.user.lumarisProfileId!);
  const { id, lesson_id: lessonId, booking_slot_status_id: status } = booking;
  const isTeacher = by === 'teacher';

  const reviews = (
    [
      [0, 'thumb-up', isTeacher ? labels.rateStudent : labels.rateTeacher, booking.workReview],
      [1, 'headset', labels.rateCallQuality, booking.callQualityReview],
    ] as const
  ).map(([type, icon, label, written]) => {
    const { rating = 0, review_text, anonymous = 0 } = written ?? {};
    const comment = review_text ?? '';
    const about = { lessonId, revieweeId: profileId, reviewerId };
    return {
      icon,
      label,
      rating,
      review_text,
      write: () => open('writeReviewScreen', { ...about, reviewType: type, label, rating, comment, anonymous }),
      rate: (rating: number) =>
        void dispatch(rateLesson({ ...about, type, rating, comment, anonymous: Boolean(anonymous) })),
    };
  });

  return (
    <>
      <SingleReview review={review} />
      <Afterwards
        isOver={status === 'CP'}
        isHost={isTeacher}
        reviews={reviews.map(each => linkToReview(each.icon, each.label, each, each.write))}
        again={again}
      >
        {reviews.map(each => (
          <QuickRating key={each.label} {...each} />
        ))}
        {isTeacher ? null : <GiftReceived bookingSlotId={id} />}
      </Afterwards>
    </>
  );
}
