/*
 * Drives a WebRunnerHandler through the life of the engine's page, with fake timers, a mocked app
 * state and a page made of two mock functions. beforeEach brings the handler to a common start:
 * shown, and told by the page that it is ready. From there the tests speak as the page with say,
 * let time go by with pass and move the app with setAppState, then look at pings, reloads,
 * dispatched events and emitted statuses.
 */
import EventEmitter from 'eventemitter3';
import type { AppPhase } from '@/platform/app-state/types';
import { WebRunnerHandler, type RunnerEvent } from './WebRunnerHandler';
import { webRunnerReducer } from './webRunnerReducer';

/**
 * Jest lifts jest.mock above the declarations and lets its factories use outside variables only if
 * their names begin with "mock". The mocked functions read these when called, so a test can change
 * them at any time.
 */
let mockAppState: AppPhase = 'active';
let mockAppStateListener: (state: AppPhase) => void = () => undefined;
jest.mock('@/platform/app-state', () => ({
  getAppState: () => mockAppState,
  onAppStateChange: (listener: typeof mockAppStateListener) => (mockAppStateListener = listener),
}));
jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('./notifyUnstable', () => ({ notifyUnstable: jest.fn() }));
const mockBackup = { revision: 5 };
jest.mock('./backup', () => ({
  readBackupRevision: () => mockBackup.revision,
  keepCapturedStorage: jest.fn(),
  restoreStorageData: jest.fn(),
  triggerBackupOnInit: jest.fn(),
}));

const runnerState = { status: 'init', url: '', version: '', userAgent: '' };
const page = { injectJavaScript: jest.fn(), reload: jest.fn() };
let handler: WebRunnerHandler;
let statuses: string[];
const dispatch = jest.fn();
const onLostPage = jest.fn();

/**
 * Goes straight to the handler, past the check of the origin that WebRunner makes.
 */
const say = (reply: object) => handler.onRunnerMessage({ data: JSON.stringify(reply), origin: '' });
/**
 * The async variant also lets promise callbacks run, so pass(0) settles pending promises without
 * moving the clock.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const setAppState = (state: AppPhase) => {
  // Set before the listener is called, so that getAppState already agrees with what the listener
  // is told.
  mockAppState = state;
  mockAppStateListener(state);
};

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockAppState = 'active';
  statuses = [];
  const eventEmitter = new EventEmitter()
    .on('update-status', (status: string) => statuses.push(status))
    .on('reloading', onLostPage);
  handler = new WebRunnerHandler({ ready: () => Promise.resolve() });
  handler.show({ webRef: { current: page as never }, runnerState, eventEmitter, dispatch });
  await pass(0);
  say({ id: '0', response: { status: 'crypto_ready' } });
  // Forgets the calls made during the start, so tests count from zero. The statuses array is no
  // mock and keeps its first "crypto_ready", which the expectations below include.
  jest.clearAllMocks();
});

afterEach(() => jest.useRealTimers());

test('a silent page is asked three more times and then reloaded', async () => {
  // One millisecond short of 42 seconds: four pings have gone out and the page is still kept. The
  // next millisecond reloads it.
  await pass(30_000 + 11_999);
  expect(page.injectJavaScript).toHaveBeenCalledTimes(4);
  expect(page.reload).not.toHaveBeenCalled();
  await pass(1);
  expect(page.reload).toHaveBeenCalledTimes(1);
  expect(statuses).toEqual(['crypto_ready', 'reloading']);
});

test('any answer but an error keeps the page', async () => {
  // The answer comes after 31 seconds, when pinging has begun. At 45 seconds in all, a page
  // without an answer would have been reloaded at 42.
  await pass(31_000);
  say({ id: 'heartbeat', response: 'mobile:ping' });
  await pass(14_000);
  expect(page.reload).not.toHaveBeenCalled();

  // 30 seconds after the good answer the page replies with an error. That does not count as a sign
  // of life, so the reload comes within the next 15 seconds.
  await pass(16_000);
  say({ id: 'x', error: 'no' });
  await pass(15_000);
  expect(page.reload).toHaveBeenCalled();
});

test('a page that comes up without having been asked to is not taken for the old one', async () => {
  // The page was ready already, so a second "crypto_ready" means it has loaded anew on its own,
  // and "reloading" is emitted. After handler.reload() the same message is expected and the count
  // stays at one.
  say({ id: '0', response: { status: 'crypto_ready' } });
  expect(onLostPage).toHaveBeenCalledTimes(1);
  handler.reload();
  await pass(0);
  say({ id: '0', response: { status: 'require_restore' } });
  say({ id: '0', response: { status: 'crypto_ready' } });
  expect(onLostPage).toHaveBeenCalledTimes(1);
});

test('a web view whose process has ended is replaced', async () => {
  // Changed after the start, so the renewed view must read the revision again and not reuse 5.
  mockBackup.revision = 6;
  handler.onProcessEnded();
  await pass(2000);
  const renewed = { type: 'active', backupRevision: 6 } as const;
  expect(dispatch.mock.calls).toEqual([[{ type: 'sleep' }], [renewed]]);
  const reduce = webRunnerReducer('address?x');
  const old = { uri: 'address?x&revision=5', view: 1 };
  // React may go through both at once: the new view must differ all the same.
  expect(reduce(reduce(old, { type: 'sleep' }), renewed)).toEqual({ uri: 'address?x&revision=6', view: 2 });
});

// The old dispatch must get its "sleep" before the new one gets "active", so that two engine pages
// are not kept side by side.
test('an app that is drawn again gets a web view of its own, after the old one has gone', async () => {
  const steps: string[] = [];
  dispatch.mockImplementation(({ type }: RunnerEvent) => steps.push(`old: ${type}`));
  const dispatchNew = ({ type }: RunnerEvent) => steps.push(`new: ${type}`);
  handler.show({ webRef: { current: null }, runnerState, eventEmitter: new EventEmitter(), dispatch: dispatchNew });
  await pass(0);
  expect(steps).toEqual(['old: sleep', 'new: active']);
});

test('a silent page is found out although the clock was put back', async () => {
  say({ id: 'heartbeat', response: 'mobile:ping' });
  // Moves only what Date reports, one hour back; the timers go on. A silence measured by the wall
  // clock would come out negative here, and the reload after 42 seconds would fail to come.
  jest.setSystemTime(Date.now() - 3_600_000);
  await pass(30_000 + 12_000);
  expect(page.reload).toHaveBeenCalledTimes(1);
});

test('an engine that speaks again after its silence releases the requests that wait', async () => {
  say({ id: 'heartbeat', response: 'mobile:ping' });
  // 30 seconds of silence are enough for "out_of_response_time", while the reload is still 12
  // seconds away. The answer then brings "crypto_ready" back.
  await pass(30_000);
  say({ id: 'heartbeat', response: 'mobile:ping' });
  expect(statuses).toEqual(['crypto_ready', 'out_of_response_time', 'crypto_ready']);
});

// The border is six minutes: exactly 360,000 ms away keeps the page, one more reloads it. No ping
// may go out during the absence.
test.each([
  { absence: 360_000, reloads: 0 },
  { absence: 360_001, reloads: 1 },
])('after $absence ms away: $reloads reload(s)', async ({ absence, reloads }) => {
  setAppState('background');
  await pass(absence);
  expect(page.injectJavaScript).not.toHaveBeenCalled();
  setAppState('active');
  await pass(0);
  expect(page.reload).toHaveBeenCalledTimes(reloads);
});

test('a page whose process has ended during a long absence is loaded once, not twice', async () => {
  setAppState('background');
  await pass(360_001);
  // Two reasons to load meet here: the ended process and an absence over the limit. Only the new
  // web view may follow, without a reload on top.
  handler.onProcessEnded();
  setAppState('active');
  await pass(2000);
  expect(page.reload).not.toHaveBeenCalled();
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(['sleep', 'active']);
});

test('an app that leaves again at once is not pinged in the background', async () => {
  say({ id: '0', response: { status: 'require_restore' } });
  // The three changes come without a pause between them, so work begun by the short return must
  // notice that the app has left again.
  setAppState('background');
  setAppState('active');
  setAppState('background');
  await pass(60_000);
  expect(page.injectJavaScript).not.toHaveBeenCalled();
});

test('the page is loaded only once the app’s own server runs', async () => {
  // The first attempt fails and the second succeeds: nothing is dispatched in the first second,
  // and the page comes up by the end of the next.
  const ready = jest.fn().mockRejectedValueOnce(new Error('port taken')).mockResolvedValue(undefined);
  const late = new WebRunnerHandler({ ready });
  late.show({ webRef: { current: null }, runnerState, eventEmitter: new EventEmitter(), dispatch });
  await pass(1000);
  expect(dispatch).not.toHaveBeenCalled();
  await pass(1000);
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ type: 'active' }));
});
