import { EventEmitter } from 'eventemitter3';
import { siteLimits } from '@/base/siteLimits';
import type { WebRunnerReply, WebRunnerRequest } from '@/core/messages/records/transport';

/** What only documents without scripts of their own know. */
let mark: string;

const SHOP = 'https://shop.example/cart';
const origin = 'https://shop.example';

/** A tab beside an engine that notes what it gets. */
function setUp() {
  const emitter = new EventEmitter();
  const engine: WebRunnerRequest[] = [];
  const page: { message: WebRunnerReply; target: string }[] = [];
  const onHandlePhishing = jest.fn();
  const onText = jest.fn();
  const onFlood = jest.fn();
  let client!: typeof import('@/core/messages/client');
  let relay!: import('./TabRelay').TabRelay;
  jest.isolateModules(() => {
    client = jest.requireActual('@/core/messages/client');
    ({ plainTextMark: mark } = jest.requireActual<typeof import('./pageScripts')>('./pageScripts'));
    const { TabRelay } = jest.requireActual<typeof import('./TabRelay')>('./TabRelay');
    relay = new TabRelay({
      webRunnerEventEmitter: emitter,
      browserWebviewRef: {
        current: {
          injectJavaScript: (script) => {
            const [, message = '', target = ''] = /^window\.postMessage\((.*), "(.*)"\); true;$/.exec(script) ?? [];
            page.push({ message: JSON.parse(message) as WebRunnerReply, target });
          },
        },
      },
      onHandlePhishing,
      onText,
      onFlood,
    });
  });
  const injectJavaScript = (script: string) =>
    void engine.push(JSON.parse(script.slice('window.postMessage('.length, -1)) as WebRunnerRequest);
  client.setupWebview({ current: { injectJavaScript } }, emitter);
  emitter.emit('update-status', 'crypto_ready');

  return {
    relay,
    page,
    onHandlePhishing,
    onText,
    onFlood,
    send: (message: object, from = origin) => relay.onMessage({ data: JSON.stringify(message), origin: from }),
    asked: (type = 'evm(request)') => engine.filter(({ message }) => message === type),
    /** The engine answers its latest request of a type. */
    reply: (type: string, reply: Omit<WebRunnerReply, 'id'>) => {
      const id = engine.findLast(({ message }) => message === type)?.id ?? '';
      client.listenMessage({ ...reply, id }, emitter);
    },
  };
}

const request = { id: '1', message: 'evm(request)', request: {}, origin: 'https://other.example', document: 'a' };

test('a page is answered under its own id, and the engine gets its real origin and another id', () => {
  const { relay, page, send, asked, reply } = setUp();
  relay.onLoadStart(SHOP);
  send({ ...request, id: 'heartbeat' });
  expect(asked()).toEqual([{ ...request, id: expect.not.stringMatching('heartbeat'), origin, document: undefined }]);
  reply('evm(request)', { response: [1] });
  expect(page).toEqual([
    { message: { id: 'heartbeat', response: [1], origin: 'tarvo-content' }, target: 'https://shop.example' },
  ]);
  for (const refused of [
    { message: 'pri(accounts.forget)' },
    { message: 'evm(events.subscribe)', request: 'x'.repeat(siteLimits.short) },
  ]) {
    send({ ...request, ...refused });
    expect(page.at(-1)?.message.error).toBe('This request is not supported');
    expect(asked(refused.message)).toEqual([]);
  }
});

test.each([
  ['its own address', (relay: Relay) => relay.onLoadStart(`${SHOP}?item=1`), 0],
  ['its document', (_relay: Relay, send: Send) => send({ document: 'b' }), 1],
  ['its site', (relay: Relay) => relay.onLoadStart('https://other.example'), 1],
  ['nothing, and closes', (relay: Relay) => relay.close(), 1],
])('what a page has asked for when it changes %s', (_case, leave, cancelled) => {
  const { relay, page, send, asked, reply } = setUp();
  relay.onLoadStart(SHOP);
  send({ document: 'a' });
  send(request);
  reply('pub(phishing.redirectIfDenied)', { response: false });
  leave(relay, send);
  const open = asked()[0]?.id;
  expect(asked('pri(subscription.cancel)').filter((one) => one.request === open)).toHaveLength(cancelled);
  reply('evm(request)', { response: 1 });
  expect(page).toHaveLength(1 - cancelled);
});
type Relay = ReturnType<typeof setUp>['relay'];
type Send = ReturnType<typeof setUp>['send'];

test('a frame is ignored; a new page is heard, even when its message comes before the news that it is loading', () => {
  const { relay, send, asked } = setUp();
  relay.onLoadStart(SHOP);
  send(request, 'https://ads.example');
  expect(asked()).toEqual([]);
  send({ ...request, id: 'early' }, 'https://next.example');
  relay.onLoadStart('https://next.example/');
  expect(asked()).toMatchObject([{ origin: 'https://next.example' }]);
});

test('what a page asks while too much is open waits for its turn, and goes with the page', () => {
  const { relay, page, send, asked, reply } = setUp();
  relay.onLoadStart(SHOP);
  reply('pub(phishing.redirectIfDenied)', { response: false });
  const most = siteLimits.openRequests;
  for (let count = 0; count < most + 3; count++) send({ ...request, request: count });
  expect([asked().length, page.length]).toEqual([most, 0]);
  reply('evm(request)', { response: 1 });
  reply('evm(request)', { error: 'Rejected by user' });
  expect(asked().map((one) => one.request)).toEqual(Array.from({ length: most + 2 }, (_, index) => index));

  // A silent node does not keep the user from connecting.
  for (let count = 0; count < most + 1; count++) send({ ...request, request: { method: 'eth_requestAccounts' } });
  expect(asked()).toHaveLength(2 * most + 2);

  relay.onLoadStart('https://other.example');
  expect(asked()).toHaveLength(2 * most + 2);
});

test('what waits is limited as well', () => {
  jest.useFakeTimers();
  const { relay, page, send } = setUp();
  relay.onLoadStart(SHOP);
  for (let count = 0; count < siteLimits.openRequests; count++) send(request);
  for (const id of ['first', 'second']) {
    jest.advanceTimersByTime(siteLimits.flow.time);
    send({ ...request, id, request: 'x'.repeat(siteLimits.flow.length / 2) });
  }
  jest.runOnlyPendingTimers();
  expect(page).toMatchObject([{ message: { id: 'second', error: 'Too many requests' } }]);
  jest.useRealTimers();
});

test('what a page sends beyond its limit is not read, and a page that goes on is ended', () => {
  jest.useFakeTimers();
  const { relay, page, send, asked, onFlood } = setUp();
  relay.onLoadStart(SHOP);
  const upgrade = { ...request, request: 'x'.repeat(6_300_000) };
  send(upgrade);
  jest.advanceTimersByTime(1);
  expect([asked().length, page.length]).toEqual([1, 0]);
  send({ ...upgrade, id: 'late' });
  jest.advanceTimersByTime(1);
  expect(asked()).toHaveLength(1);
  expect(page).toMatchObject([{ message: { id: 'late', error: 'Too many requests' } }]);

  jest.advanceTimersByTime(siteLimits.flow.time);
  send(request);
  expect(asked()).toHaveLength(2);
  // A frame's messages count, too.
  for (let count = 0; count < 8; count++) send(upgrade, 'https://ads.example');
  expect(onFlood).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('one endless request is refused, and the page stays', () => {
  const { relay, page, send, asked, onFlood } = setUp();
  relay.onLoadStart(SHOP);
  send({ ...request, request: 'x'.repeat(30_000_000) });
  expect([asked().length, page.length, onFlood.mock.calls.length]).toEqual([0, 1, 0]);
});

test('only a document that began as a plain text has one to share', () => {
  const { relay, send, onText } = setUp();
  const share = () => relay.onMessage({ data: 'twelve words', origin });
  relay.onLoadStart(SHOP);
  send({ document: 'a' });
  share();
  for (const guess of [true, '', 'text']) {
    send({ document: `b${guess}`, mark: guess });
    share();
  }
  expect(onText).not.toHaveBeenCalled();

  send({ document: 'c', mark });
  share();
  expect(onText.mock.calls).toEqual([['twelve words']]);
  send({ document: 'd' });
  share();
  expect(onText).toHaveBeenCalledTimes(1);
});

test('nothing of a denied page is relayed until the next load', () => {
  const { relay, send, asked, reply, onHandlePhishing } = setUp();
  relay.onLoadStart(SHOP);
  reply('pub(phishing.redirectIfDenied)', { response: true });
  expect(onHandlePhishing).toHaveBeenCalledTimes(1);
  send(request);
  send({ ...request, document: 'another' });
  expect(asked()).toEqual([]);
  relay.onLoadStart(SHOP);
  send(request);
  expect(asked()).toHaveLength(1);
});
