import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { getSchoolPage } from './profile';

const { dispatch, getState } = store;
const shown = () => getState().organisation;

test('what comes of one school never shows for the next', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const arrive: Record<string, () => void> = {};
  connect((_, path) => {
    const id = Number(/(?:organisation\/|orgId=)(\d)/.exec(path)![1]);
    const answer = path.startsWith('organisation/') ? { schoolProfile: { id } } : { items: [{ id }], maxPage: 1 };
    return new Promise(resolve => {
      const before = arrive[id];
      arrive[id] = () => {
        before?.();
        resolve(answer);
      };
    });
  });
  const pages = [1, 2].map(orgId => dispatch(getSchoolPage({ orgId, page: 1 })));
  arrive[1]();
  await pages[0];
  expect(shown()).toMatchObject({ schoolProfile: { profileAnswers: [] }, schoolAchievements: { achievementList: [] } });
  expect(shown().schoolProfile.id).toBeUndefined();
  arrive[2]();
  await pages[1];
  expect(shown()).toMatchObject({ schoolProfile: { id: 2 }, schoolAchievements: { achievementList: [{ id: 2 }] } });
});
