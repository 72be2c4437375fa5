import { render, screen } from '@testing-library/react';
import type { Endorsement, Review } from '@/api/profile';
import { startNavigation } from '@/utils/navigation';
import { EndorsementItem } from './EndorsementItem';
import { ReviewItem } from './ReviewItem';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const mia = { avatarUrl: 'https://pictures.example/mia', firstName: 'Mia', lastName: 'Chen', learnId: 7 };
const review: Review = {
  id: 1,
  rating: 4,
  review_text: 'Good',
  updated_at: '2026-11-03',
  anonymous: false,
  avatarUrl: mia.avatarUrl,
  first_name: 'Mia',
  last_name: 'Chen',
  learn_profile_id: 7,
  teach_profile_id: null,
};
const endorsement: Endorsement = {
  id: 1,
  rating: 4,
  comment: 'Good',
  updatedAt: '2026-11-03',
  anonymous: false,
  from_user_id: 1,
  to_user_id: 2,
  from_user: mia,
  to_user: { avatarUrl: null, firstName: 'Ada', lastName: 'Byron' },
};

test.each([
  ['a review', <ReviewItem key="" item={review} />, { name: true, picture: true, profile: true }],
  [
    'an anonymous review',
    <ReviewItem key="" item={{ ...review, anonymous: true }} />,
    { name: false, picture: false, profile: false },
  ],
  ['an endorsement', <EndorsementItem key="" item={endorsement} />, { name: true, picture: true, profile: true }],
  [
    'an anonymous endorsement',
    <EndorsementItem key="" item={{ ...endorsement, anonymous: true }} />,
    { name: false, picture: false, profile: false },
  ],
  [
    "the same in its writer's own list",
    <EndorsementItem key="" item={{ ...endorsement, anonymous: true }} isOwn />,
    { name: false, picture: false, profile: false },
  ],
])('%s shows of its writer no more than it may', (_, item, shown) => {
  startNavigation(() => true);
  const { container } = render(item);
  expect({
    name: screen.queryByText('Mia Chen') !== null,
    picture: container.innerHTML.includes(mia.avatarUrl),
    profile: screen.queryByRole('button', { name: 'Mia Chen' }) !== null,
  }).toEqual(shown);
});
