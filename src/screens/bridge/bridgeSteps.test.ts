import { type BridgeEvent, type BridgeSteps, changeSteps, firstSteps, readStatus } from './bridgeSteps';

type Status = Parameters<typeof readStatus>[1]['status'];
/** What the history says of the last transaction. */
const see = (steps: BridgeSteps, status: Status): BridgeSteps => {
  const news = readStatus(steps, { internalId: steps.lastId ?? '', status });
  return news ? changeSteps(steps, { type: 'statusSeen', news }) : steps;
};
const press = (steps: BridgeSteps, needsReset = false) => changeSteps(steps, { type: 'pressed', needsReset });
const accept = (steps: BridgeSteps, id: string, amount = '10') =>
  changeSteps(steps, { type: 'answered', step: steps.approval, id, amount });

const approved = accept(press(firstSteps), 'approval');
const deposited = accept(press(see(approved, 'success')), 'deposit');

test('a token with an old approval takes three transactions', () => {
  const resetting = press(firstSteps, true);
  const reset = accept(resetting, 'reset');
  const approving = press(see(reset, 'success'), true);
  const waiting = accept(approving, 'approval');
  const depositing = press(see(waiting, 'success'), true);
  expect([resetting, reset, approving, waiting, depositing].map(({ approval }) => approval)).toEqual([
    'resetting',
    'reset_approved',
    'approving',
    'approved',
    'depositing',
  ]);
  expect(accept(depositing, 'deposit')).toMatchObject({ isDone: true, lastId: 'deposit', approvalId: 'approval' });
});

test('each status is reported once, and only for the transaction that is followed', () => {
  const statusOf = (steps: BridgeSteps, internalId: string, status: Status) =>
    readStatus(steps, { internalId, status })?.notice.text;
  expect(statusOf(approved, 'approval', 'processing')).toBe('Approval transaction is being processed...');
  expect(statusOf(see(approved, 'processing'), 'approval', 'processing')).toBeUndefined();
  expect(statusOf(approved, 'another', 'success')).toBeUndefined();
  expect(statusOf(deposited, 'deposit', 'success')).toBeUndefined();
});

test.each([
  ['an approval that has failed', see(approved, 'fail'), 'idle'],
  ['an approval that got lost', see(approved, 'timeout'), 'idle'],
  ['a deposit that has failed', see(deposited, 'fail'), 'idle'],
  ['a deposit that got lost may still arrive', see(deposited, 'timeout'), 'depositing'],
])('%s', (_case, { approval }, expected) => {
  expect(approval).toBe(expected);
});

const amount = (text: string): BridgeEvent => ({ type: 'amountChanged', amount: text });
test.each([
  ['more than approved', amount('11'), 'idle'],
  ['no more than approved', amount('10'), 'approved'],
  ['no amount', amount('__NAN__'), 'approved'],
  ['another token or sender', { type: 'routeChanged' }, 'idle'],
  ['a refusal because of the approval', { type: 'failed', isAllowanceMissing: true }, 'idle'],
  ['any other refusal', { type: 'failed', isAllowanceMissing: false }, 'approved'],
] as [string, BridgeEvent, string][])('after an approval: %s', (_case, event, expected) => {
  expect(changeSteps(approved, event).approval).toBe(expected);
});
