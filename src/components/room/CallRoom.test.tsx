import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import type { CallRoom as Room } from '@/api/lessonSession';
import { CallRoom } from './CallRoom';
import { renderInApp } from '@dev/renderInApp';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
// Phones show alerts themselves.
jest.mock('@/utils/platform/alert', () => jest.requireActual('@/utils/platform/alert.tsx'));
const phone: { shown?: [title: string, text: string, buttons: { text: string; onPress: () => void }[]] } = {};
jest.mock('react-native-web/dist/exports/Alert', () => ({
  alert: (...shown: object[]) => Object.assign(phone, { shown }),
}));
jest.mock('@/components/board/Smartboard', () => ({ Smartboard: () => null }));
jest.mock('./MovableView', () => ({ MovableView: ({ children }: { children: object }) => children }));

const room = {
  room_id: 'r',
  jitsi_server_url: 'https://call.example/',
  jitsi_config_param_string: '',
  jitoken: '</script>',
} as Room;
const log: string[] = [];
const note = (entry: string) => () => {
  log.push(entry);
};

const Scenes = createNativeStackNavigator();
const navigation = createNavigationContainerRef<Record<'room' | 'preview', undefined>>();
const RoomScene = () => (
  <CallRoom
    room={room}
    title="Mia"
    onEnter={note('enter')}
    onEnd={note('end')}
    onLeave={hasBeenIn => note(hasBeenIn ? 'leave' : 'leave the door')()}
    onExit={note('exit')}
  />
);

const tell = (message: object) =>
  fireEvent(
    window,
    new MessageEvent('message', {
      source: screen.getByTitle<HTMLIFrameElement>('Video Call').contentWindow,
      origin: window.location.origin,
      data: JSON.stringify(message),
    }),
  );

beforeEach(() => {
  log.length = 0;
  renderInApp(
    <NavigationContainer ref={navigation}>
      <Scenes.Navigator>
        <Scenes.Screen name="room" component={RoomScene} />
        <Scenes.Screen name="preview">{() => null}</Scenes.Screen>
      </Scenes.Navigator>
    </NavigationContainer>,
  );
});
const join = () => tell({ type: 'CONFERENCE_JOINED', url: '' });

test('hanging up leaves at once', () => {
  join();
  tell({ type: 'CONFERENCE_TERMINATED', url: '' });
  expect(log).toEqual(['enter', 'end', 'leave']);
});

test('who was turned away has not been in the call', () => {
  tell({ type: 'CONFERENCE_TERMINATED', url: '' });
  expect(log).toEqual(['end', 'leave the door']);
});

test('a lost call says why before it leaves, once the app is in front again', () => {
  const turnTo = (state: DocumentVisibilityState) => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  };
  join();
  turnTo('hidden');
  tell({ type: 'CONFERENCE_TERMINATED', url: '', error: 'connection.droppedError' });
  expect(phone.shown).toBeUndefined();
  turnTo('visible');
  const [, text, [ok]] = phone.shown ?? ['', '', []];
  expect(text).toContain('connection.droppedError');
  expect(log).toEqual(['enter', 'end']);
  ok.onPress();
  expect(log).toEqual(['enter', 'end', 'leave']);
});

test('a call that ends under another scene is left when that closes', () => {
  join();
  act(() => navigation.navigate('preview'));
  tell({ type: 'CONFERENCE_TERMINATED', url: '' });
  expect(log).toEqual(['enter', 'end']);
  act(() => navigation.goBack());
  expect(log).toEqual(['enter', 'end', 'leave']);
});
