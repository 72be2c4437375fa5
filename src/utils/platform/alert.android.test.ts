import { alert, dropAlerts } from './alert.tsx';

type Buttons = { text: string; onPress?: () => void }[];

/** An Android phone, whose latest alert takes the place of the one before. */
const phone: { shown?: [title: string, buttons?: Buttons] } = {};
jest.mock('./device', () => ({ os: 'android' }));
jest.mock('react-native-web/dist/exports/Alert', () => ({
  alert: (title: string, _: string, buttons?: Buttons) => {
    phone.shown = [title, buttons];
  },
}));

/** Presses the first button. Gives the alert's title. */
function press() {
  const [title, buttons] = phone.shown ?? ['none'];
  phone.shown = undefined;
  buttons?.[0].onPress?.();
  return title;
}

test('every alert is answered, whatever comes meanwhile, but none of somebody who has signed out', () => {
  const answered: string[] = [];
  const ask = (title: string, onPress = () => {}) =>
    alert(title, '', [{ text: 'OK', onPress: () => (answered.push(title), onPress()) }]);
  ask('Session expired');
  alert('News');
  ask('Leave?', () => ask('Really?'));
  expect([press(), press(), press(), press(), press()]).toEqual([
    'Leave?',
    'Really?',
    'News',
    'Session expired',
    'none',
  ]);

  ask('Pay again?');
  ask('Upload?');
  dropAlerts();
  expect([press(), press()]).toEqual(['Upload?', 'none']);
  expect(answered).toEqual(['Leave?', 'Really?', 'Session expired']);
});
