import type { ComponentType } from 'react';
import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { fund } from '@/reducers/fund';
import { store } from '@/store';
import { startNavigation } from '@/utils/navigation';
import { CreateLessonScreen } from './CreateLessonScreen';
import { TeacherEditLessonScreen } from './TeacherEditLessonScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));

const startTime = '2099-03-02T14:00:00';
const offered = { startTime, endTime: '2099-03-02T15:00:00', startDate: '2099-03-02', endDate: '2099-03-02T23:59:59' };
const answers: Record<string, object> = {
  'v3/lesson-types': {
    details: {
      price_fixed: true,
      default_price: 80,
      default_duration: 60,
      durations: [30, 60].map(key => ({ key, label: '' })),
    },
  },
  'teach-profile/lesson/7': { lesson: { id: 7, fee: 80, duration: 60 }, bookingSlots: [offered] },
};

test.each([
  ['is new is sent with the usual length', CreateLessonScreen, labels.createLesson, 60],
  ['is offered is sent with the chosen length', TeacherEditLessonScreen, labels.updateLesson, 30],
])('a lesson with a fixed fee that %s', async (_, Scene, button, duration) => {
  jest.spyOn(console, 'warn').mockImplementation();
  startNavigation(() => true);
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'currencyCode', value: 'AUD' }));
  const sent = jest.fn();
  connect(async ({ method }, path, body) => {
    if (method === 'POST') sent(body);
    return answers[path.split('?')[0]] ?? { meetSchedules: [], contacts: [], bookingSlots: {} };
  });
  const Form = Scene as ComponentType<object>;
  await act(async () => renderInApp(<Form {...{ route: { params: { lessonId: 7 } } }} />));
  fireEvent.click(screen.getByText('60 minutes'));
  fireEvent.click(screen.getByText('30 minutes'));
  await act(async () => fireEvent.click(screen.getByRole('button', { name: button })));
  expect(sent).toHaveBeenCalledWith(expect.objectContaining({ fee: 80, duration }));
  const { slots } = sent.mock.calls[0][0];
  expect(slots[0].endTime - slots[0].startTime).toBe(30 * 60_000);
});
