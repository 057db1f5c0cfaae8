import type { Browser, Frame, Locator, Page } from '@playwright/test';

export interface Row {
  what: string;
  value: number;
  /** Empty for a number of things. */
  unit: 'ms' | 'kB' | '%' | '';
  /** The same work with the bare libraries, where there is such a thing. */
  bare?: number;
  /** The highest value, or with `bare` the highest ratio to it, that counts as reached. */
  goal?: number;
}

export type Measurement = (browser: Browser) => Promise<Row[]>;

export function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

/** One after the other: two runs at once would measure each other. */
export async function repeat<Result>(times: number, once: () => Promise<Result>): Promise<Result[]> {
  const results: Result[] = [];
  for (let i = 0; i < times; i++) results.push(await once());
  return results;
}

export const medianOf = async (times: number, once: () => Promise<number>): Promise<number> =>
  median(await repeat(times, once));

export async function timeOf(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** A page of a phone's size on a processor slowed four times, which is about a middling phone. */
export async function onSlowPhone<T>(browser: Browser, use: (page: Page) => Promise<T>): Promise<T> {
  const context = await browser.newContext({
    baseURL: 'http://localhost:4173',
    viewport: { width: 412, height: 892 },
    isMobile: true,
    hasTouch: true,
  });
  try {
    // The machine may be without internet, and the wallet's browser would be empty then.
    await context.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true }));
    const page = await context.newPage();
    const slowDown = async (target: Page | Frame) => {
      const session = await context.newCDPSession(target);
      await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    };
    await slowDown(page);
    // The engine's frame has a process of its own. Other frames have none, and no session either.
    page.on('framenavigated', (frame) => frame.parentFrame() && void slowDown(frame).catch(() => undefined));
    return await use(page);
  } finally {
    await context.close();
  }
}

/** People need about as long from one letter to the next. By then the pictures of the last answer have come too. */
export const TYPING_PAUSE = 250;

interface Answer {
  /** In ms, until the list that answers has been painted; the browser itself says so within 2 ms of this. */
  time: number;
  /** How many pictures were made until then, the one with the answer included. */
  pictures: number;
}

/**
 * Types a letter and waits until the row shows another text. The clock must cost nothing: to read the page's whole text
 * for each picture took several ms.
 */
export async function answerLetter(page: Page, row: Locator, letter: string): Promise<Answer> {
  await row.evaluate((node) => {
    const state = window as unknown as { answer?: Answer };
    const oldText = node.textContent;
    const watch = (start: number, pictures = 1) =>
      requestAnimationFrame(() => {
        if (node.textContent === oldText) {
          watch(start, pictures + 1);
          return;
        }
        const finish = () => (state.answer = { time: performance.now() - start, pictures });
        // Right after the picture. A timer would also wait for the tokens' logos, which come later on purpose.
        void scheduler.postTask(finish, { priority: 'user-blocking' });
      });
    // Text boxes keep their keys to themselves, but not from those who ask first.
    document.addEventListener('keydown', ({ timeStamp }) => watch(timeStamp), { once: true, capture: true });
  });
  // Nobody lets go of a key within a frame.
  await page.keyboard.down(letter);
  await page.waitForFunction(() => (window as unknown as { answer?: Answer }).answer);
  return page.evaluate(() => (window as unknown as { answer: Answer }).answer);
}

/** An entry of the browser's own record of its work. */
export interface TraceEvent {
  name: string;
  ph: string;
  pid: number;
  tid: number;
  /** In microseconds, as is `dur`. */
  ts: number;
  dur?: number;
  id2?: { local: string };
  args: {
    begin_frame_id?: number;
    frame_reporter?: { state: string };
    main_frame_pipeline?: { begin_frame_id?: { sequence_number: number } };
  };
}

/** Appears once in each trace, from the page's own thread. */
export const PAGE_MARK = 'measured-page';

/** What the browser writes down meanwhile: it sees more than a script in the page, and costs the page less. */
export async function trace(page: Page, category: string, work: () => Promise<unknown>): Promise<TraceEvent[]> {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: [category, 'blink.user_timing'] });
  await page.evaluate((name) => performance.mark(name), PAGE_MARK);
  await work();
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] };
  return traceEvents;
}

/**
 * The longest task of the app's thread meanwhile. The browser's own record shows it: a script that watches tasks from
 * within makes garbage, and clearing that up is then the longest.
 */
export async function longestTask(page: Page, work: () => Promise<unknown>): Promise<number> {
  const events = await trace(page, 'disabled-by-default-devtools.timeline', work);
  const thread = events.find(({ name }) => name === PAGE_MARK);
  const tasks = events.filter(({ name, pid, tid }) => name === 'RunTask' && pid === thread?.pid && tid === thread.tid);
  return Math.max(...tasks.map(({ dur = 0 }) => dur / 1000));
}
