import { act, screen } from '@testing-library/react';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { renderInApp } from '@/components/renderInApp';
import { ShareFlyerModal } from './ShareFlyerModal';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const flyer = { fileUrl: 'https://pictures.example/flyer.png', name: 'Piano' };

test.each([
  {
    what: 'without flyers the code still shows',
    flyers: [],
    titles: {},
    text: 'Enter code MIA0001 to get amazing',
    isWaiting: false,
  },
  {
    what: 'a flyer bears the texts of the server',
    flyers: [flyer],
    titles: { flyerTitleFrom: 'Use', flyerTitleTo: 'today' },
    text: 'Use MIA0001 today',
    isWaiting: true,
  },
])('$what', ({ flyers, titles, text, isWaiting }) => {
  act(() => {
    store.dispatch(user.actions.setUserState({ prop: 'referralCode', value: { code: 'MIA0001', flyers, ...titles } }));
  });
  renderInApp(<ShareFlyerModal isVisible onClose={() => {}} />);
  expect(document.body.textContent).toContain(text);
  expect(Boolean(screen.queryByRole('progressbar'))).toBe(isWaiting);
});
