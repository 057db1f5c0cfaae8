/*
 * Checks which messages the answers to requests send, and which parts of the request state count
 * as requests. Only the sending itself is mocked, so the real request functions run and the
 * expected values are message names with their contents.
 */
import { sendMessage } from '@/core/messages/client';
import { updateAuthorizeRequests, updateTransactionRequests } from '@/core/store/slices/requestState';
import { dispatch, store } from '@/core/store/store';
import { approveRequest, cancelRequest, rejectRequest } from './answerRequest';
import { listConfirmations } from './useConfirmations';

jest.mock('@/core/messages/client', () => ({ sendMessage: jest.fn().mockResolvedValue(true) }));
const send = jest.mocked(sendMessage);
const both = { password: 'secret', signature: '0x01' };

// Clears the recorded calls but keeps the resolved value, so each test compares only its own
// messages.
beforeEach(() => send.mockClear());

// Each row gives kind, options and the exact messages in order; an empty list means that nothing
// may be sent.
test.each([
  ['authorizeRequest', {}, []],
  ['authorizeRequest', { data: [] }, [['pri(authorize.approveV2)', { id: '1', accounts: [] }]]],
  ['signingRequest', { signature: '0x' }, []],
  [
    'signingRequest',
    both,
    [
      ['pri(signing.approve.password)', { id: '1', password: 'secret', savePass: false }],
      ['pri(signing.approve.signature)', { id: '1', signature: '0x01' }],
    ],
  ],
  [
    'evmSignatureRequest',
    both,
    [['pri(confirmations.complete)', { evmSignatureRequest: { ...approval(), password: 'secret', signature: '0x' } }]],
  ],
  [
    'evmSignatureRequestExternal',
    both,
    [
      [
        'pri(confirmations.complete)',
        { evmSignatureRequestExternal: { ...approval(), password: '', signature: '0x01' } },
      ],
    ],
  ],
  ['connectWCRequest', both, []],
] as const)('approving %s with %j', async (kind, options, expected) => {
  // The table is readonly through "as const", so the addresses are copied into an array that
  // approveRequest accepts.
  await approveRequest(kind, '1', 'data' in options ? { data: [...options.data] } : options);
  expect(send.mock.calls).toEqual(expected);
});

/**
 * A function declaration is hoisted, so the table above can call it while the file is still
 * loading.
 */
function approval() {
  return { id: '1', isApproved: true, payload: true };
}

test('refusing once and blocking are two messages', async () => {
  await cancelRequest('authorizeRequest', '1');
  await rejectRequest('authorizeRequest', '1');
  await cancelRequest('addTokenRequest', '2');
  await rejectRequest('addTokenRequest', '2');
  // Four calls give three messages, because rejectRequest passes over every kind but
  // authorizeRequest.
  expect(send.mock.calls).toEqual([
    ['pri(authorize.cancelV2)', { id: '1' }],
    ['pri(authorize.rejectV2)', { id: '1' }],
    ['pri(confirmations.complete)', { addTokenRequest: { id: '2', isApproved: false, payload: false } }],
  ]);
});

test("records of the wallet's own transactions are no requests", () => {
  const request = { id: '1', url: '', request: {} };
  // This record lies in the same slice as the requests; listConfirmations must leave it out
  // because its field is no confirmation kind.
  dispatch(updateTransactionRequests({ 1: {} } as never));
  dispatch(updateAuthorizeRequests({ 1: request }));
  expect(listConfirmations(store.getState().requestState)).toEqual([{ type: 'authorizeRequest', payload: request }]);
});
