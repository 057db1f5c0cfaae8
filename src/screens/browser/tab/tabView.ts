/** A tab's web view: it comes when the tab is first shown, and may lose its page to the system. */
export interface TabView {
  /** "asleep": the web view comes when the tab is shown. "ended": when the user asks for it. */
  status: 'asleep' | 'open' | 'ended';
  /** With which the tab has begun. It does not follow the page: desktop mode goes by it. */
  startAddress: string;
  /** With which this web view begins, or the next one. */
  uri: string;
  /** Each web view has one of its own. */
  number: number;
  /** When the page's process ended last, in ms. */
  endedAt: number;
}

export const noView: TabView = { status: 'asleep', startAddress: '', uri: '', number: 0, endedAt: 0 };

/** In ms. A page that ends its process twice within this time would go on so, and on Android take the engine along. */
const SHORT_LIFE = 30_000;

export const beginView = (last: TabView, uri: string): TabView => ({
  ...last,
  status: 'open',
  startAddress: last.startAddress || uri,
  uri,
  number: last.number + 1,
});

/** @param uri of the page that was shown: the next web view begins there */
export const endView = (last: TabView, uri: string, time: number): TabView => ({
  ...last,
  status: time - last.endedAt < SHORT_LIFE ? 'ended' : 'asleep',
  uri,
  endedAt: time,
});
