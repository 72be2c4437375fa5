import { alert } from '@/utils/platform/alert';
import { connectClient, giveUp } from '@/api/client';
import { connect } from '@/api/endpoint';
import { getFundTxnListByPage } from '@/api/fund';
import { store } from '@/store';
import { fund } from '@/reducers/fund';
import { wizardFindByName } from './people/findTeacherByName';
import { searchStudentsByName } from './people/searchStudentsByName';
import { getFundTxnHistoryListByPage } from './wallet/fund';
import { HELD } from './pages';
import { askFor } from './request';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

test('a list that is brought up to date goes on when the person gives up something else', async () => {
  const phone = { country: () => 'AU', isInChina: () => false, token: () => 'own', session: () => 1 };
  connectClient(phone as unknown as Parameters<typeof connectClient>[0]);
  const answers: (() => void)[] = [];
  globalThis.fetch = jest.fn((url, options) => {
    const page = Number(/page=(\d)/.exec(String(url))?.[1]);
    const body = { fundTxns: { data: [{ id: page }], current_page: page, last_page: 2 } };
    return new Promise<Response>((resolve, reject) => {
      options?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      answers.push(() =>
        resolve({ ok: true, headers: new Headers(), text: async () => JSON.stringify(body) } as Response),
      );
    });
  });
  store.dispatch(fund.actions.updateFundTxnHistoryState({ prop: 'page', value: 2 }));
  const renewal = store.dispatch(getFundTxnHistoryListByPage({ page: HELD }));
  answers[0]();
  await new Promise(done => setTimeout(done));
  const other = getFundTxnListByPage({ page: 1 }).catch(() => 'given up');
  giveUp();
  answers[1]();
  await renewal;
  expect(await other).toBe('given up');
  expect(store.getState().fund.fundTxnHistory.txnHistoryList.map(({ id }) => id)).toEqual([1, 2]);
});

const { dispatch, getState } = store;
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(alert).mockClear();
});

test.each([
  ['students', searchStudentsByName, () => getState().lumarisProfile.searchStudentList.list],
  ['teachers', wizardFindByName, () => getState().findTeacher.searchResult.filteredTeacherList],
  ['schools', wizardFindByName, () => getState().findTeacher.searchResult.organisationList],
])('a name never shows the %s that another one has found', async (_, search, found) => {
  const arrive: Record<string, (isThere?: boolean) => void> = {};
  connect((_, path) => {
    const q = new URLSearchParams(path.split('?')[1]).get('q')!;
    const page = { data: [{ id: q }], current_page: 1, last_page: 1 };
    const answer = { students: page, teachers: page, organisations: [{ id: q }] };
    return new Promise((resolve, reject) => {
      arrive[q] = (isThere = true) => (isThere ? resolve(answer) : reject(500));
    });
  });
  const begin = (q: string) => dispatch(askFor(search({ q, page: 1 })));
  const early = [begin('a'), begin('an')];
  const next = begin('anna');
  arrive.a(false);
  arrive.an();
  await Promise.all(early);
  expect(found()).toEqual([]);
  expect(alert).not.toHaveBeenCalled();
  arrive.anna();
  await next;
  expect(found()).toEqual([{ id: 'anna' }]);
  const refused = begin('annabel');
  arrive.annabel(false);
  expect(await refused).toBe(false);
  expect(found()).toEqual([]);
  expect(alert).toHaveBeenCalledTimes(1);
});
