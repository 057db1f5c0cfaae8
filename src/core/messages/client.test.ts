import { EventEmitter } from 'eventemitter3';
import type { WebRunnerRequest } from '@/core/messages/records/transport';
import type { MessageType } from './contract';

type Client = typeof import('./client');

/** A fresh client with a page that notes what it gets. */
function setUp({ isMounted = true } = {}) {
  let client!: Client;
  jest.isolateModules(() => {
    client = jest.requireActual<Client>('./client');
  });
  const emitter = new EventEmitter();
  const posted: WebRunnerRequest[] = [];
  const page = {
    injectJavaScript: (script: string) => {
      const [, json = ''] = /^window\.postMessage\((.*)\)$/.exec(script) ?? [];
      posted.push(JSON.parse(json) as WebRunnerRequest);
    },
  };
  const webView: { current: typeof page | null } = { current: isMounted ? page : null };
  client.setupWebview(webView, emitter);
  return {
    client,
    post: client.postMessage,
    emitter,
    posted,
    mount: () => (webView.current = page),
    types: () => posted.map(({ message }) => message),
    setStatus: (status: string) => emitter.emit('update-status', status),
    idOf: (message: MessageType) => posted.findLast((request) => request.message === message)?.id ?? '',
  };
}

const isPending = async (promise: Promise<unknown>) =>
  (await Promise.race([promise.catch(() => null), Promise.resolve('pending')])) === 'pending';

const notReady = { message: 'Webview is not ready', qlErrorCode: 1301 };

describe('posting', () => {
  test('a request before the web view is set up fails', async () => {
    let client!: Client;
    jest.isolateModules(() => {
      client = jest.requireActual<Client>('./client');
    });
    await expect(client.sendMessage('pri(keyring.lock)')).rejects.toMatchObject({
      message: 'Webview is not init',
      qlErrorCode: 1300,
    });
  });

  test.each<[string, MessageType, boolean]>([
    ['init', 'pri(keyring.lock)', false],
    ['init', 'mobile(ping)', false],
    ['require_restore', 'pri(keyring.lock)', false],
    ['require_restore', 'mobile(ping)', true],
    ['out_of_response_time', 'pri(keyring.lock)', false],
    ['reloading', 'pri(confirmationsBitcoin.complete)', false],
    ['crypto_ready', 'pri(keyring.lock)', true],
  ])('under "%s" %s is posted at once: %s', (status, message, isAtOnce) => {
    const { post, setStatus, posted } = setUp();
    setStatus(status);
    post({ id: 'a', message, request: {} });
    expect(posted).toHaveLength(isAtOnce ? 1 : 0);
    setStatus('crypto_ready');
    setStatus('crypto_ready');
    expect(posted).toEqual([{ id: 'a', message, request: {} }]);
  });

  test('what waited is posted in its order, even when a listener removes itself meanwhile', () => {
    const { client, emitter, setStatus, types } = setUp();
    const feed = client.lazySubscribeMessage('pri(keyring.subscribe)', {}, jest.fn(), jest.fn());
    void client.sendMessage('pri(keyring.lock)');
    emitter.once('update-status', jest.fn());
    feed.start();
    void client.sendMessage('pri(seed.btc)');
    setStatus('crypto_ready');
    expect(types()).toEqual(['pri(keyring.lock)', 'pri(keyring.subscribe)', 'pri(seed.btc)']);
  });

  test('without a mounted page a request waits for the next one', () => {
    const { client, setStatus, mount, types } = setUp({ isMounted: false });
    setStatus('crypto_ready');
    void client.sendMessage('pri(keyring.lock)');
    setStatus('sleep');
    mount();
    setStatus('crypto_ready');
    expect(types()).toEqual(['pri(keyring.lock)']);
  });

  test('the observer hears of posts and of successful answers, not of failures', async () => {
    const { client, setStatus, idOf } = setUp();
    const observer = { onPosted: jest.fn(), onAnswered: jest.fn() };
    client.observeMessages(observer);
    const edit = client.sendMessage('pri(accounts.edit)', { address: '5x', name: 'a' });
    const lock = client.sendMessage('pri(keyring.lock)');
    expect(observer.onPosted).not.toHaveBeenCalled();
    setStatus('crypto_ready');
    expect(observer.onPosted.mock.calls).toEqual([['pri(accounts.edit)'], ['pri(keyring.lock)']]);
    client.listenMessage({ id: idOf('pri(accounts.edit)'), response: true });
    client.listenMessage({ id: idOf('pri(keyring.lock)'), error: 'no' });
    await edit;
    await expect(lock).rejects.toThrow('no');
    expect(observer.onAnswered.mock.calls).toEqual([['pri(accounts.edit)']]);
  });
});

describe('replies', () => {
  test('a request is answered once, later replies are for the host', async () => {
    const { client, setStatus, idOf } = setUp();
    setStatus('crypto_ready');
    const fallback = jest.fn();
    const failing = client.sendMessage('pri(accounts.edit)', { address: '5x', name: 'a' });
    const reply = { id: idOf('pri(accounts.edit)'), error: 'x' };
    client.listenMessage(reply, undefined, fallback);
    await expect(failing).rejects.toMatchObject({ message: 'x', qlErrorCode: 1302 });
    expect(fallback).not.toHaveBeenCalled();
    client.listenMessage(reply, undefined, fallback);
    client.listenMessage({ id: '0', response: { status: 'crypto_ready' } }, undefined, fallback);
    expect(fallback.mock.calls).toEqual([[reply], [{ id: '0', response: { status: 'crypto_ready' } }]]);
  });

  test('a push goes to the subscriber alone; an empty one is none', async () => {
    const { client, setStatus, idOf } = setUp();
    setStatus('crypto_ready');
    const subscriber = jest.fn();
    const first = client.sendMessage('pri(authorize.requestsV2)', {}, subscriber);
    const id = idOf('pri(authorize.requestsV2)');
    client.listenMessage({ id, subscription: [], response: 'ignored' });
    expect(subscriber.mock.calls).toEqual([[[]]]);
    expect(await isPending(first)).toBe(true);
    client.listenMessage({ id, subscription: null, response: ['first'] });
    expect(await first).toEqual(['first']);
    expect(subscriber).toHaveBeenCalledTimes(1);
  });
});

describe('a reload of the engine', () => {
  test('fails what the lost page was to answer, keeps what it never saw', async () => {
    const { client, setStatus, types, idOf } = setUp();
    setStatus('crypto_ready');
    const lost = client.sendMessage('pri(seed.btc)');
    setStatus('reloading');
    const kept = client.sendMessage('pri(keyring.lock)');
    await expect(lost).rejects.toMatchObject(notReady);
    setStatus('sleep');
    setStatus('crypto_ready');
    client.restartAllHandlers();
    expect(types()).toEqual(['pri(seed.btc)', 'pri(keyring.lock)']);
    client.listenMessage({ id: idOf('pri(keyring.lock)'), response: true });
    expect(await kept).toBe(true);
  });

  test('has the next page that lives long enough tell what has become of a transaction', async () => {
    const { client, setStatus, posted, idOf } = setUp();
    setStatus('crypto_ready');
    const claim = { slug: 'pool', address: '5x', bondReward: false };
    const leaving = client.sendMessage('pri(yield.claimReward.submit)', claim);
    const id = idOf('pri(yield.claimReward.submit)');
    for (const _restart of [1, 2]) {
      setStatus('reloading');
      setStatus('crypto_ready');
      client.restartAllHandlers();
    }
    const question = { id, message: 'pri(transactions.findAnswer)', request: {} };
    expect(posted.slice(1)).toEqual([question, question]);
    const response = { id: '7', errors: [], warnings: [] };
    client.listenMessage({ id, response });
    expect(await leaving).toEqual(response);
  });

  test("gives the next page a site's transaction once more, and fails its other requests", () => {
    const { post, posted, setStatus, emitter } = setUp();
    setStatus('crypto_ready');
    const [payment, reading] = ['eth_sendTransaction', 'eth_call'].map((method, index) => {
      const request = { id: `${index}1`, message: 'evm(request)', request: { method }, origin: 'https://shop.example' };
      post(request);
      return request;
    });
    const onFailure = jest.fn();
    emitter.on(reading!.id, onFailure);
    setStatus('reloading');
    setStatus('crypto_ready');
    expect(posted.slice(2)).toEqual([payment]);
    expect(onFailure).toHaveBeenCalledTimes(1);
  });

  test('lasting subscriptions go on under their old ids', async () => {
    const { client, setStatus, posted } = setUp();
    const [onReply, subscriber] = [jest.fn(), jest.fn()];
    const feed = client.lazySubscribeMessage('pri(keyring.subscribe)', {}, onReply, subscriber);
    setStatus('crypto_ready');
    expect(posted).toEqual([]);
    feed.start();
    const state = { isReady: true, hasMasterPassword: false, isLocked: false };
    const [{ id } = { id: '' }] = posted;

    // The second page loses the feed before it has answered, the third one serves it.
    setStatus('reloading');
    setStatus('crypto_ready');
    client.restartAllHandlers();
    expect(posted.map((request) => request.id)).toEqual([id, id]);
    client.listenMessage({ id, response: state });
    await feed.promise;
    setStatus('reloading');
    setStatus('crypto_ready');
    client.restartAllHandlers();
    client.listenMessage({ id, response: state });
    client.listenMessage({ id, subscription: state });
    await feed.promise;
    expect(posted).toHaveLength(3);
    expect(onReply).toHaveBeenCalledTimes(1);
    expect(subscriber).toHaveBeenCalledTimes(1);
  });

  test('a forgotten subscription is cancelled and does not come back', async () => {
    const { client, setStatus, posted, types } = setUp();
    setStatus('crypto_ready');
    client.lazySubscribeMessage('pri(keyring.subscribe)', {}, jest.fn(), jest.fn()).start();
    const id = posted[0]?.id ?? '';
    void client.clearWebRunnerHandler(id);
    expect(posted[1]).toMatchObject({ message: 'pri(subscription.cancel)', request: id });
    setStatus('reloading');
    setStatus('crypto_ready');
    client.restartAllHandlers();
    expect(types()).toEqual(['pri(keyring.subscribe)', 'pri(subscription.cancel)']);
  });

  test('a stopped feed reports nothing more', async () => {
    const { client, setStatus, posted } = setUp();
    setStatus('crypto_ready');
    const [onReply, subscriber] = [jest.fn(), jest.fn()];
    const feed = client.lazySubscribeMessage('pri(keyring.subscribe)', {}, onReply, subscriber);
    feed.start();
    feed.unsub();
    expect(await feed.promise).toBeNull();
    client.listenMessage({ id: posted[0]?.id ?? '', subscription: { isReady: true } });
    expect(onReply).not.toHaveBeenCalled();
    expect(subscriber).not.toHaveBeenCalled();
  });
});

describe('requests of dApp pages', () => {
  const origin = 'https://dapp.example';

  test('their replies become events of their id until the page is gone', async () => {
    const { client, post, emitter, setStatus, posted } = setUp();
    setStatus('crypto_ready');
    const onReply = jest.fn();
    emitter.on('7', onReply);
    post({ id: '7', message: 'evm(events.subscribe)', request: {}, origin }, true);
    expect(posted[0]?.origin).toBe(origin);
    client.listenMessage({ id: '7' }, emitter);
    client.listenMessage({ id: '7', response: null }, emitter);
    client.listenMessage({ id: '7', subscription: [1] }, emitter);
    expect(onReply.mock.calls).toEqual([['{"id":"7","response":null}'], ['{"id":"7","subscription":[1]}']]);

    void client.clearWebRunnerHandler('7');
    expect(posted[1]).toMatchObject({ message: 'pri(subscription.cancel)', request: '7' });
    expect(await client.clearWebRunnerHandler('7')).toBe(true);
    expect(posted).toHaveLength(2);
  });

  test('nothing is kept of an answered request, and a reload of the engine fails those that are open', () => {
    const { client, post, emitter, setStatus, posted } = setUp();
    setStatus('crypto_ready');
    const onReply = jest.fn();
    for (const id of ['answered', 'open', 'followed']) {
      emitter.on(id, onReply);
      post({ id, message: 'evm(request)', request: {}, origin }, id === 'followed');
    }
    client.listenMessage({ id: 'answered', response: 1 }, emitter);
    setStatus('reloading');
    expect(onReply.mock.calls).toEqual([
      ['{"id":"answered","response":1}'],
      ['{"id":"open","error":"Webview is not ready"}'],
    ]);
    setStatus('crypto_ready');
    client.restartAllHandlers();
    expect(posted.map(({ id }) => id)).toEqual(['answered', 'open', 'followed', 'followed']);
    expect(client.getMessageByHandleId('answered')).toBeUndefined();
  });

  test('a request that a closed page left waiting never reaches the engine', () => {
    const { client, post, setStatus, types } = setUp();
    post({ id: '7', message: 'pub(sign.raw)', request: {}, origin });
    void client.clearWebRunnerHandler('7');
    setStatus('crypto_ready');
    expect(types()).toEqual(['pri(subscription.cancel)']);
  });

  test.each(['pri(accounts.forget)', 'pri(signing.approve.passwordV2)', 'mobile(storage.backup)', ' pub(x)'])(
    'a page may not ask for "%s"',
    (message) => {
      const { post, emitter, setStatus, posted } = setUp();
      setStatus('crypto_ready');
      const onReply = jest.fn();
      emitter.on('7', onReply);
      post({ id: '7', message, request: {}, origin });
      post({ id: '7', message, request: {}, origin: '' });
      expect(posted).toEqual([]);
      expect(onReply).toHaveBeenCalledWith('{"id":"7","error":"This request is not supported"}');
    },
  );

  test('a page may not take an id of the app', async () => {
    const { client, post, posted, setStatus, idOf } = setUp();
    setStatus('crypto_ready');
    const lock = client.sendMessage('pri(keyring.lock)');
    post({ id: '7', message: 'evm(request)', request: {}, origin });
    const id = idOf('pri(keyring.lock)');
    const taken = [id, '0', '-1', '-2', 'heartbeat', 'update-status', 'reloading', 'sleep'];
    expect(taken.filter((one) => !client.isOwnId(one))).toEqual([]);
    expect(client.isOwnId('7')).toBe(false);

    const before = posted.length;
    for (const one of taken) post({ id: one, message: 'evm(request)', request: {}, origin });
    expect(posted).toHaveLength(before);
    client.listenMessage({ id, response: true });
    expect(await lock).toBe(true);
    expect(client.isOwnId(id)).toBe(false);
  });
});
