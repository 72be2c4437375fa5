import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import type { AppNotification } from '@/api/notification';
import { renderInApp } from '@dev/renderInApp';
import { notification } from '@/reducers/notification';
import { notificationTypeId } from '@/utils/notifications';
import { store } from '@/store';
import { LessonNotificationListScreen } from './LessonNotificationListScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const Scenes = createNativeStackNavigator();

test('an answer that stands on a later page of the notifications shows, though the first page has none', async () => {
  connect(async () => ({ notificationList: { data: [], last_page: 2 } }));
  const answer = {
    id: 24,
    notification_type_id: notificationTypeId('answeredLessonRequest'),
    read_status: 0,
    created_at: '2026-03-05 10:00:00',
    parsed_message: 'Daniel has accepted',
  } as AppNotification;
  store.dispatch(notification.actions.updateNotificationListState({ prop: 'notifList', value: [answer] }));
  renderInApp(
    <NavigationContainer>
      <Scenes.Navigator>
        <Scenes.Screen name="list" component={LessonNotificationListScreen} />
      </Scenes.Navigator>
    </NavigationContainer>,
  );
  await act(() => new Promise(process.nextTick));
  expect(screen.getByText('Daniel has accepted')).toBeTruthy();
});
