/*
 * Checks the records that the request functions post, and how metadata and network hashes are
 * looked up. A fake page parses each injected script back into a record and collects it in
 * `posted`; `answer` plays the engine by giving `listenMessage` a reply to the newest record. The
 * page is set up once and only `posted` is emptied between cases, so what the imported modules
 * remember lasts from case to case.
 */
import { EventEmitter } from 'eventemitter3';
import type { WebRunnerRequest } from '@/core/messages/records/transport';
import { listenMessage, setupWebview } from './client';
import { _getKnownHashes } from './knownHashes';
import { getMetadata } from './metadata';
import * as requests from './requests';

const posted: WebRunnerRequest[] = [];
const emitter = new EventEmitter();
const page = {
  // Cuts off "window.postMessage(" and the last character, so the script must end with the closing
  // bracket: a semicolon after it would break the parsing.
  injectJavaScript: (script: string) =>
    void posted.push(JSON.parse(script.slice('window.postMessage('.length, -1)) as WebRunnerRequest),
};

beforeAll(() => {
  setupWebview({ current: page }, emitter);
  emitter.emit('update-status', 'crypto_ready');
});

beforeEach(() => {
  posted.length = 0;
});

/**
 * Replies to the newest record; one that carries an `id` of its own overrides that.
 */
const answer = (reply: object) => listenMessage({ id: posted.at(-1)?.id ?? '', ...reply });

test.each<[string, () => unknown, string, unknown]>([
  ['no data', () => requests.keyringLock(), 'pri(keyring.lock)', {}],
  [
    'lockAfter by default',
    () => requests.forgetAccount('5x'),
    'pri(accounts.forget)',
    { address: '5x', lockAfter: false },
  ],
  [
    'enableTokens by default',
    () => requests.enableChain('polkadot'),
    'pri(chainService.enableChain)',
    { chainSlug: 'polkadot', enableTokens: true },
  ],
  [
    'a bare slug',
    () => requests.updateChainActiveState('polkadot', false),
    'pri(chainService.disableChain)',
    'polkadot',
  ],
  ['a bare id', () => requests.cancelSubscription('7'), 'pri(subscription.cancel)', '7'],
  [
    'the confirmation under its kind',
    () => requests.completeConfirmation('addTokenRequest', { id: '7', isApproved: false }),
    'pri(confirmations.complete)',
    { addTokenRequest: { id: '7', isApproved: false } },
  ],
  [
    'a nested name',
    () => requests.editContactAddress('5x', 'Ann'),
    'pri(accounts.editContact)',
    { address: '5x', meta: { name: 'Ann' } },
  ],
  [
    'arguments in another order than the fields',
    () => requests.subscribeTransactionHistory('polkadot', '5x', jest.fn()),
    'pri(transaction.history.subscribe)',
    { address: '5x', chain: 'polkadot', most: 500 },
  ],
])('sends %s', (_, call, message, request) => {
  void call();
  // Compared right after the call, so the record must be posted without a wait.
  expect(posted).toEqual([{ id: expect.any(String), message, request }]);
});

test('metadata is asked for once per hash, and again after a failure', async () => {
  expect(await getMetadata('')).toBeNull();
  const failing = [getMetadata('0x1'), getMetadata('0x1')];
  // One reply rejects both promises, since they share one request.
  answer({ error: 'down' });
  await Promise.all(failing.map((one) => expect(one).rejects.toThrow('down')));
  expect(posted).toHaveLength(1);

  const working = [getMetadata('0x1'), getMetadata('0x1')];
  answer({ response: { ss58Format: 0 } });
  const metadata = await Promise.all([...working, getMetadata('0x1')]);
  expect(metadata.map((one) => one?.ss58Format)).toEqual([0, 0, 0]);
  // The failed request and one new one: the third call was served from the kept answer, and the
  // empty hash posted nothing.
  expect(posted).toHaveLength(2);
});

test('known hashes are those of the active networks', () => {
  const network = { chain: 'A', ss58Format: 42, groups: [], active: true };
  // `off` must be missing, as the lengths have to match too.
  expect(
    _getKnownHashes({
      off: { ...network, active: false },
      evm: { ...network, genesisHash: 'UNKNOWN', isEthereum: true, icon: 'own' },
      plain: { ...network, genesisHash: '0x1' },
    }),
  ).toMatchObject([
    { networkKey: 'evm', icon: 'ethereum', isEthereum: true, isAvailable: false },
    { networkKey: 'plain', icon: 'polkadot', isEthereum: false, isAvailable: true, apiStatus: 'disconnected' },
  ]);
});
