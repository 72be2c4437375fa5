import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { wayBack } from '@/utils/navigation';
import { submitMeetQualityReview, submitMeetReview } from './reviews';

jest.mock('@/utils/navigation', () => ({ wayBack: jest.fn() }));

const review = { meetId: 7, rating: 4, reviewText: '' };
const forms = {
  person: () => submitMeetReview({ ...review, forUserId: 5, meetReviewTypeId: 1, anonymous: false }),
  call: () => submitMeetQualityReview(review),
};

const authored = (meet_review_id: number | null) => ({ reviews: [{ reviewee_user_id: 5, meet_review_id }] });
const opened = (meet_quality_review_id: number | null) => ({ meet: { meetQualityReview: { meet_quality_review_id } } });

test.each<[string, keyof typeof forms, object | null, string]>([
  ['of a person has arrived', 'person', authored(3), 'left'],
  ['of a person is nowhere', 'person', authored(null), 'network error'],
  ['of a person can’t be looked up', 'person', null, messages.mayBeDone],
  ['of a call has arrived', 'call', opened(3), 'left'],
  ['of a call is nowhere', 'call', opened(null), 'network error'],
])('a new review without an answer that %s', async (_, form, found, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const seen: string[] = [];
  jest.mocked(wayBack).mockReturnValue(() => void seen.push('left'));
  connect(async ({ method }) => {
    if (method === 'GET' && found) return found;
    throw new NoAnswer();
  });
  const end = await store.dispatch(forms[form]());
  if (end) seen.push(end.content);
  else if (!seen.length && store.getState().common.isShowNetworkErrorModal) seen.push('network error');
  expect(seen).toEqual([expected]);
  if (end) expect(end).toMatchObject({ mode: 'alert', title: labels.writeAReview });
});
