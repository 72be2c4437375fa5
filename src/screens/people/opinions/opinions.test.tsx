import { act, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import type { Endorsement } from '@/api/profile';
import { renderInApp } from '@dev/renderInApp';
import type { SceneProps } from '@/utils/navigation';
import { OpenedReviewScreen } from './OpenedReviewScreen';
import { WriteEndorsementReviewScreen } from './WriteEndorsementReviewScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test.each([
  [404, 1],
  [500, 0],
])('a review can be written where what was written before is answered by %s: %s', async (status, forms) => {
  connect(() => Promise.reject(status));
  const scene = { route: { params: { toUid: 2, editable: true } } } as SceneProps<'writeEndorsementReviewScreen'>;
  await act(async () => renderInApp(<WriteEndorsementReviewScreen {...scene} />));
  expect(screen.queryAllByRole('textbox')).toHaveLength(forms);
});

test("an anonymous review isn't taken for the reader's own", async () => {
  connect(async () => ({ endorsement: { rating: 1, comment: 'By the reader', maxChar: 300 } }));
  const item = { from_user_id: null, to_user_id: 2, rating: 5, comment: 'By somebody' } as Endorsement;
  const scene = { route: { params: { item } } } as SceneProps<'openedReviewScreen'>;
  await act(async () => renderInApp(<OpenedReviewScreen {...scene} />));
  screen.getByText('By somebody');
});
