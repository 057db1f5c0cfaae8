import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { openLocked, unlock } from '../../journeys/engineFrame.ts';
import { pushPrepared } from '../../journeys/preparedAnswers.ts';
import { makeBalances, prepareWallet } from './largeWallet.ts';
import { medianOf, onSlowPhone, trace, type Measurement } from './measure.ts';

/** Milliseconds from one picture to the next, sixty times a second. */
const FRAME = 1000 / 60;
const TOKENS = 20;

async function openTokens(page: Page) {
  await openLocked(page);
  await prepareWallet(page, TOKENS);
  await page.reload();
  await unlock(page);
  await page.getByText('TOKEN0', { exact: true }).waitFor();
  // Figures are hidden at first; shown ones take more work.
  await page.getByText('******').first().tap();
  // What the app does by itself after its start must not count.
  await wait(4000);
}

/** A finger that moves the list up or down (in points, and points a second) and lets go while it moves. */
async function swipe(page: Page, distance: number, speed: number) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: y === undefined ? [] : [{ x: 200, y }] });
  const from = distance < 0 ? 750 : 300;
  const start = performance.now();
  await touch('touchStart', from);
  for (let moved = 0; moved < 1; await wait(12)) {
    moved = Math.min(1, ((performance.now() - start) * speed) / 1000 / Math.abs(distance));
    await touch('touchMove', from + distance * moved);
  }
  await touch('touchEnd');
  await session.detach();
}

/** Down and up twice: a drag and a fling each. */
async function swipeAround(page: Page) {
  for (const direction of [-1, 1, -1, 1]) {
    await swipe(page, direction * 400, 600);
    await swipe(page, direction * 400, 2500);
    await wait(400);
  }
}

/**
 * How many of a hundred pictures the app is late for in the meantime: from the moment the browser asks for one until
 * the app's thread has done its part.
 *
 * Only the browser's own record shows when it asks. `requestAnimationFrame` gives the time of the screen's beat, and
 * while a finger scrolls the browser often lets a beat pass before it asks: by that clock a page of twenty rows without
 * a script is late for 25 pictures of 100, by this one for none. The time between two pictures would measure this
 * machine: its processor does the graphics chip's work too. Whatever else keeps the processor busy still counts.
 */
async function latePictures(page: Page, work: () => Promise<void>): Promise<number> {
  const events = await trace(page, 'benchmark', work);
  const asked = new Map<string, number>();
  for (const { name, pid, ts, args } of events) {
    const picture = args.main_frame_pipeline?.begin_frame_id?.sequence_number;
    if (name === 'SendBeginMainFrame' && picture !== undefined) asked.set(`${pid} ${picture}`, ts);
  }
  const times = events.flatMap(({ name, pid, ts, dur, args }) => {
    const start = asked.get(`${pid} ${args.begin_frame_id}`);
    return name === 'ProxyMain::BeginMainFrame' && start && dur ? (ts + dur - start) / 1000 : [];
  });
  const missed = times.reduce((sum, time) => sum + Math.floor(time / FRAME), 0);
  return (100 * missed) / (times.length + missed);
}

async function swipeWhileBalancesCome(page: Page, run: number) {
  const swiping = swipeAround(page);
  for (const free of ['2000000000', '3000000000', '4000000000']) {
    await pushPrepared(page, 'pri(balance.getSubscription)', { details: makeBalances(TOKENS, free + run) });
    await wait(1000);
  }
  await swiping;
}

async function measureOnce(page: Page) {
  await openTokens(page);
  await swipeAround(page);
  let run = 0;
  return {
    quiet: await medianOf(5, () => latePictures(page, () => swipeAround(page))),
    busy: await medianOf(5, () => latePictures(page, () => swipeWhileBalancesCome(page, run++))),
  };
}

export const measureScroll: Measurement = async (browser) => {
  const { quiet, busy } = await onSlowPhone(browser, measureOnce);
  return [
    { what: 'token list: late pictures while a finger drags and flings it', unit: '%', goal: 1, value: quiet },
    { what: 'token list: the same while new balances come every second', unit: '%', value: busy },
  ];
};
