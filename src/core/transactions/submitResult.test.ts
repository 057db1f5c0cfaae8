/*
 * Checks readSubmitResult against a table in which a row holds a name, an engine answer and the
 * result it must give. toEqual treats a key whose value is undefined like a missing one, so an
 * outdated network without a quoted name can be expected as its type alone.
 */
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { readSubmitResult, type SubmitResult } from './submitResult';

/**
 * The same object goes into the answer and the expected result: the fee must come through
 * unchanged.
 */
const estimateFee = { value: '10', symbol: 'DOT', decimals: 10 };
const answer = (message: string, more: Partial<TransactionResponse> = {}): TransactionResponse => ({
  errors: [{ message }],
  warnings: [],
  ...more,
});

// Near misses mark the borders: one full stop after "Rejected by user" makes it a refusal to be
// shown, and so does a short balance without a fee.
test.each<[string, TransactionResponse, SubmitResult]>([
  ['an id and nothing else', { id: '7', errors: [], warnings: [] }, { type: 'accepted', id: '7' }],
  ['nothing at all', { id: '', errors: [], warnings: [] }, { type: 'nothing' }],
  [
    'an id with a warning',
    { id: '7', errors: [], warnings: [{ message: 'Careful' }] },
    { type: 'refused', message: 'Careful' },
  ],
  ['the user’s refusal', answer('Rejected by user'), { type: 'rejected' }],
  ['almost the same text', answer('Rejected by user.'), { type: 'refused', message: 'Rejected by user.' }],
  [
    'missing staking data',
    answer('Unable to fetch staking data. Re-enable "Polkadot" and try again'),
    { type: 'networkOutdated', chainName: 'Polkadot' },
  ],
  ['the same of no network', answer('Unable to fetch staking data.'), { type: 'networkOutdated' }],
  ['a lost connection', answer('connection not open on send() after 5 s'), { type: 'connectionLost' }],
  [
    'a missing balance with the fee',
    answer('残高不足です', { estimateFee }),
    { type: 'insufficientBalance', message: '残高不足です', estimateFee },
  ],
  ['the same without', answer('Insufficient balance'), { type: 'refused', message: 'Insufficient balance' }],
])('%s', (_, response, result) => expect(readSubmitResult(response)).toEqual(result));
