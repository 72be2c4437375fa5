import { NavigationContainer } from '@react-navigation/native';
import { act, within } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { AchievementPreviewScreen } from './AchievementPreviewScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true, loadAsync: async () => {} }));
jest.mock('@/utils/navigation', () => ({ wayTo: () => () => {} }));

test("a collection stays its owner's while another one is opened over it and closed, also when it loads late", async () => {
  const answers: Record<string, () => void> = {};
  connect(
    (_, path) =>
      new Promise(resolve => {
        const uid = /\bid=(\d)/.exec(path)![1];
        const work = { id: 1, video_id: 1, video_title: `Tune of ${uid}`, thumbnail: '' };
        answers[uid] = () => resolve({ items: [work], maxPage: 1 });
      }),
  );
  const open = (uid: number) => {
    const { container, unmount } = renderInApp(
      <NavigationContainer>
        <AchievementPreviewScreen route={{ params: { uid } }} />
      </NavigationContainer>,
    );
    return { ...within(container), close: unmount };
  };
  const below = open(1);
  const above = open(2);
  await act(async () => answers[2]());
  await act(async () => answers[1]());
  await above.findByLabelText('Tune of 2');
  above.close();
  await below.findByLabelText('Tune of 1');
});
