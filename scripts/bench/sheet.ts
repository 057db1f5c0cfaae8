import type { Page } from '@playwright/test';
import { medianOf, onSlowPhone, PAGE_MARK, trace, type Measurement, type TraceEvent } from './measure.ts';

// The first time is not counted: then the browser still compiles the code, as a phone never does.

/** When this page's pictures came on the screen, in ms. */
function getPictureTimes(events: TraceEvent[]): number[] {
  const pid = events.find(({ name }) => name === PAGE_MARK)?.pid;
  const shownFrames = new Set<string>();
  const times: number[] = [];
  for (const { name, ph, ts, id2, args, ...event } of events) {
    if (name !== 'PipelineReporter' || event.pid !== pid || !id2) continue;
    if (ph === 'b' && args.frame_reporter?.state.startsWith('STATE_PRESENTED')) shownFrames.add(id2.local);
    if (ph === 'e' && shownFrames.delete(id2.local)) times.push(ts / 1000);
  }
  return times.toSorted((a, b) => a - b);
}

/**
 * The longest wait for the next picture during a movement. The browser's own record of its frames shows it: a script
 * that counts animation frames sees neither what the browser moves by itself nor which pictures came too late.
 */
async function longestFrame(page: Page, move: () => Promise<unknown>): Promise<number> {
  const times = getPictureTimes(await trace(page, 'disabled-by-default-devtools.timeline.frame', move));
  return Math.max(...times.slice(1).map((time, index) => time - (times[index] ?? time)));
}

/** Opens a part of the gallery and gives what taps the button with that text. */
async function openGallery(page: Page, section: string, button: string) {
  await page.goto(`http://localhost:4173/gallery?only=${section}`);
  const box = await page.getByText(button, { exact: true }).boundingBox();
  if (!box) throw new Error(`The gallery has no button "${button}"`);
  return async () => {
    await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
    await page.waitForTimeout(600);
  };
}

/** Opened, pulled up, from where it slides back, and pulled down, which closes it. */
async function moveSheet(page: Page): Promise<number> {
  const open = await openGallery(page, 'Sheets', 'Sheet with a list, and another above it');
  const title = page.getByText('Centred', { exact: true });
  const session = await page.context().newCDPSession(page);
  await open();
  const top = (await title.boundingBox())?.y ?? 0;
  // The browser moves the finger by itself: moves sent from here would stop whenever this process is busy.
  const drag = async (yDistance: number) => {
    await session.send('Input.synthesizeScrollGesture', {
      x: 206,
      y: top - 10,
      yDistance,
      speed: 400,
      gestureSourceType: 'touch',
      // Otherwise the finger rests before it lets go, and no picture is due.
      preventFling: false,
    });
    await page.waitForTimeout(400);
  };
  const dragUpAndClose = async () => {
    await drag(-100);
    await drag(150);
    await title.waitFor({ state: 'detached' });
  };
  await dragUpAndClose();

  const opening = await longestFrame(page, open);
  const pulledUp = await longestFrame(page, () => drag(-100));
  const closing = await longestFrame(page, () => drag(150));
  await title.waitFor({ state: 'detached' });
  return Math.max(opening, pulledUp, closing);
}

/** Its list is built while it slides in. */
async function openChooser(page: Page): Promise<number> {
  const open = await openGallery(page, 'Choosers', 'Token');
  await open();
  // The header's back button.
  await page.touchscreen.tap(26, 28);
  await page.waitForTimeout(600);
  return longestFrame(page, open);
}

export const measureSheet: Measurement = async (browser) => [
  {
    what: 'sheet: longest frame while it opens, is dragged and closes',
    unit: 'ms',
    // Pictures come every 17 ms, give or take a few. After 33 ms one was left out.
    goal: 25,
    value: await medianOf(5, () => onSlowPhone(browser, moveSheet)),
  },
  {
    what: 'sheet: longest frame while a chooser of 1,000 tokens opens',
    unit: 'ms',
    value: await medianOf(5, () => onSlowPhone(browser, openChooser)),
  },
];
