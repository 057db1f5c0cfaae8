/*
 * Sends three update actions through the request reducer and reads the queue out of the state that
 * results. Requests of two kinds have to come out mixed, while the transaction "5" has to stay
 * out.
 */
import requestState from './slices/requestState';
import { gatherConfirmations } from './useConfirmationsInfo';

test('the queue runs in the order of the ids as texts, without the transactions themselves', () => {
  const request = (id: string) => ({ [id]: { id, url: '', request: {}, payload: {} } });
  const actions = [
    { type: 'requestState/updateConfirmationRequests', payload: { addTokenRequest: request('10') } },
    { type: 'requestState/updateAuthorizeRequests', payload: { ...request('9'), ...request('1') } },
    { type: 'requestState/updateTransactionRequests', payload: request('5') },
  ];
  // The unknown action on an undefined state yields the reducer's initial state, on which the
  // updates are then folded.
  const state = actions.reduce(requestState, requestState(undefined, { type: 'none' }));
  expect(gatherConfirmations(state).map(({ type, item }) => `${type} ${item.id}`)).toEqual([
    'authorizeRequest 1',
    'addTokenRequest 10',
    'authorizeRequest 9',
  ]);
});
