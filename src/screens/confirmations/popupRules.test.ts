/*
 * Tests the rules behind the popup without rendering it: which request followQueue shows, which
 * body chooseBody picks and which title getConfirmationTitle gives. Small helpers build queue
 * items with a few fields each and cast them to the full type.
 */
import type { ConfirmationKind } from '@/core/messages/records/confirmations';
import type { InternalTransactionMap } from '@/core/messages/records/transactions';
import type { ConfirmationQueueItem } from '@/core/store/useConfirmationsInfo';
import { chooseBody } from './chooseBody';
import { getConfirmationTitle } from './getConfirmationTitle';
import { followQueue } from './useShownRequest';

// Each case gives the shown state, the ids now in the queue and the state to follow. An id that is
// still queued is followed to its new place. One that is gone gives way to the id now at its
// index, or to the last one: '3' at index 2 with two ids left leads to '2' at index 1.
test.each([
  ['the first one at the start', { index: 0 }, ['1', '2'], { id: '1', index: 0 }],
  ['the same one when another comes before it', { id: '2', index: 0 }, ['1', '2'], { id: '2', index: 1 }],
  ['the next one after an answer', { id: '2', index: 1 }, ['1', '3'], { id: '3', index: 1 }],
  ['the last one when the last was answered', { id: '3', index: 2 }, ['1', '2'], { id: '2', index: 1 }],
  ['nothing when the queue is empty', { id: '1', index: 0 }, [], { id: undefined, index: 0 }],
])('the popup shows %s', (_, shown, ids, expected) => {
  expect(followQueue(shown, ids)).toEqual(expected);
});

/**
 * The fields are spread last, so a case can override isInternal.
 */
const item = (type: ConfirmationKind, fields: object) =>
  ({ type, item: { id: '1', isInternal: false, ...fields } }) as unknown as ConfirmationQueueItem;
/**
 * A payload with data makes a signing request a message, one with method a transaction. The same
 * hardware account is refused the first and allowed the second.
 */
const message = { request: { payload: { data: 'Log in' } } };
const transaction = { request: { payload: { method: '0x00' } } };
const ledger = { account: { address: '5F', isExternal: true, isHardware: true } };
const watched = { account: { address: '5F', isExternal: true, isReadOnly: true } };
/**
 * Here the payload itself says whether the account can sign; a false is expected to win over
 * isInternal.
 */
const evm = (canSign: boolean) => ({ payload: { account: { address: '0x' }, canSign } });

test.each([
  ['a message for a hardware account', item('signingRequest', { ...message, ...ledger }), 'notSupported'],
  ['a transaction for a hardware account', item('signingRequest', { ...transaction, ...ledger }), 'signingRequest'],
  ['a transaction for a watched account', item('signingRequest', { ...transaction, ...watched }), 'notSupported'],
  [
    'an own transaction that the account can not sign',
    item('evmSendTransactionRequest', { ...evm(false), isInternal: true }),
    'notSupported',
  ],
  ['an own transaction', item('evmSendTransactionRequest', { ...evm(true), isInternal: true }), 'transaction'],
  ["a site's transaction", item('evmSendTransactionRequest', evm(true)), 'evmSendTransactionRequest'],
  ['a session', item('connectWCRequest', { isInternal: true }), 'connectWCRequest'],
])('the body for %s', (_, confirmation, expected) => {
  expect(chooseBody(confirmation)).toBe(expected);
});

test('own transactions are titled by what they do, all others by their kind', () => {
  // The key 1 matches the items' id '1', as object keys are strings.
  const records = { 1: { extrinsicType: 'swap' } } as unknown as InternalTransactionMap;
  const title = (isInternal: boolean, known: InternalTransactionMap) =>
    getConfirmationTitle(item('signingRequest', { isInternal }), known);
  expect(title(true, records)).toBe('Swap confirmation');
  expect(title(true, {})).toBe('Signature request');
  expect(title(false, records)).toBe('Signature request');
  expect(getConfirmationTitle(item('bitcoinSignPsbtRequest', {}), {})).toBe('');
});
