import { fund } from './fund';

test('the password of a withdrawal stays no longer than until its result', () => {
  const { reducer, actions } = fund;
  const asked = reducer(undefined, actions.updateFundWithdrawState({ prop: 'pw', value: 'secret' }));
  const answered = reducer(asked, actions.showFundModal({ title: 'Withdraw', content: '', mode: 'error' }));
  expect([asked.fundWithdraw.pw, answered.fundWithdraw.pw, answered.fundModal.visible]).toEqual(['secret', '', true]);
});
