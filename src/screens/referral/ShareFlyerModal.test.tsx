import { act, screen } from '@testing-library/react';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { renderInApp } from '@dev/renderInApp';
import { ShareFlyerModal } from './ShareFlyerModal';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const flyer = { fileUrl: 'https://pictures.example/flyer.png', name: 'Piano' };

test.each([
  ['our own texts', {}, 'Enter code MIA0001 to get amazing'],
  ['the texts of the server', { flyerTitleFrom: 'Use', flyerTitleTo: 'today' }, 'Use MIA0001 today'],
])('a flyer bears the code with %s', (_, titles, text) => {
  act(() => {
    const value = { code: 'MIA0001', flyers: [flyer], ...titles };
    store.dispatch(user.actions.setUserState({ prop: 'referralCode', value }));
  });
  renderInApp(<ShareFlyerModal isVisible onClose={() => {}} />);
  expect(document.body.textContent).toContain(text);
  expect(screen.getByRole('progressbar')).toBeTruthy();
});
