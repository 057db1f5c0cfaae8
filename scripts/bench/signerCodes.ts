/*
 * Times signing by QR code in both directions. For the codes that the wallet shows, a site asks
 * for signatures of a short and a long message, and the page itself takes the time to the first
 * code and the gaps between pictures. For the codes that it reads, a prepared camera switches
 * between a code without a request and one with a request. Showing is repeated in three fresh
 * pages, while reading repeats three times within a single page.
 */
import type { Page } from '@playwright/test';
import { drawQrCode, giveCamera } from '../../journeys/camera.ts';
import { askEngine, openHome } from '../../journeys/engineFrame.ts';
import { allow, button, openSite } from '../../journeys/site.ts';
import { median, medianOf, onSlowPhone, repeat, type Measurement } from './measure.ts';

const cold = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const own = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

/** From the press on "Approve" to the first picture with the code. */
const timeCode = (page: Page): Promise<number> =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const approve = [...document.querySelectorAll<HTMLElement>('[role=button]')].find(
          ({ innerText }) => innerText === 'Approve',
        );
        let start = 0;
        // Capture puts this ahead of handlers that wait for the click to bubble. `click()` runs
        // its listeners before it returns, so `start` is set by the time `look` begins.
        approve?.addEventListener('click', () => (start = performance.now()), { capture: true, once: true });
        // The corner mark of a QR code is seven modules wide, and the path looked for begins with
        // its top edge. A timer set in a frame's callback fires after that frame's callbacks, so
        // their work counts too.
        const look = () =>
          document.querySelector('svg[viewBox] path[d^="M0 0h7v1h-7z"]')
            ? setTimeout(() => resolve(performance.now() - start))
            : requestAnimationFrame(look);
        approve?.click();
        look();
      }),
  );

/** The longest time between two pictures while the codes run. */
const findLongestGap = (page: Page): Promise<number> =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const times: number[] = [];
        const note = (time: number) => {
          times.push(time);
          // Frames at 0, 17 and 50 ms have gaps of 17 and 33, which gives 33. The first call
          // always asks for another frame, so there is at least one gap.
          if (time - times[0]! < 3000) requestAnimationFrame(note);
          else resolve(Math.max(...times.slice(1).map((each, index) => each - times[index]!)));
        };
        requestAnimationFrame(note);
      }),
  );

async function measureShowing(page: Page) {
  await openHome(page);
  await askEngine(page, 'pri(accounts.create.externalV2)', {
    name: 'Cold',
    address: cold,
    genesisHash: '',
    isEthereum: true,
    isAllowed: true,
    isReadOnly: false,
  });
  const { client } = await openSite(page, 'lamps');
  // Not awaited yet: the request is answered only once `allow` has run.
  const connected = client.requestAddresses();
  await allow(page, cold);
  await connected;

  async function show(length: number): Promise<{ time: number; gap: number }> {
    // Not awaited, because the request is cancelled below; without the catch its rejection would
    // go unhandled.
    client.signMessage({ account: cold, message: 'a'.repeat(length) }).catch(() => null);
    // A trial waits until the button can be tapped but does not tap it; `timeCode` does the
    // pressing.
    await button(page, 'Approve').tap({ trial: true });
    await page.waitForTimeout(1000);
    const time = await timeCode(page);
    await page.waitForTimeout(1000);
    const gap = await findLongestGap(page);
    await button(page, 'Back').last().tap();
    await button(page, 'Cancel').tap();
    // The next request must not find the buttons of this one.
    await button(page, 'Cancel').waitFor({ state: 'detached' });
    return { time, gap };
  }
  await show(10); // the first time loads what the popup needs
  return { one: (await show(100)).time, ten: await show(5000) };
}

/** From a code in view to the question whether to sign it. */
async function measureReading(page: Page): Promise<number> {
  const hold = await giveCamera(page);
  await openHome(page);
  // One frame that asks this account for a message of 480 bytes.
  const frame = Buffer.from(`00000100004502${own.slice(2)}${'61'.repeat(480)}`, 'hex');
  const code = await drawQrCode(frame);
  const nothing = await drawQrCode('substrate:nothing');
  await hold(nothing);
  await page.evaluate(() => window.device?.openRoute('SigningAction'));
  return medianOf(3, async () => {
    // Brought up by the code without a request, so each round starts with the scanner running and
    // nothing to sign.
    await page.getByText(/not supported/).waitFor();
    // The look-out starts before the code is held up, so that it cannot notice the question late.
    // Both moments come from the page's clock, as this process counts from another zero.
    const shown = page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const look = () =>
            document.body.innerText.includes('Approve request')
              ? setTimeout(() => resolve(performance.now()))
              : requestAnimationFrame(look);
          look();
        }),
    );
    await hold(code);
    const start = await page.evaluate(() => performance.now());
    const time = (await shown) - start;
    // Or the same code would be read once more.
    await hold(nothing);
    await button(page, 'Cancel').last().tap();
    return time;
  });
}

export const measureSignerCodes: Measurement = async (browser) => {
  const runs = await repeat(3, () => onSlowPhone(browser, measureShowing));
  return [
    {
      what: 'codes: "Approve" to a code of one frame',
      unit: 'ms',
      goal: 200,
      value: median(runs.map(({ one }) => one)),
    },
    {
      what: 'codes: "Approve" to a code of ten frames',
      unit: 'ms',
      goal: 500,
      value: median(runs.map(({ ten }) => ten.time)),
    },
    {
      what: 'codes: the longest wait for a picture while ten frames run',
      unit: 'ms',
      goal: 50,
      value: median(runs.map(({ ten }) => ten.gap)),
    },
    {
      what: 'codes: the last frame in view to the question whether to sign',
      unit: 'ms',
      goal: 300,
      value: await onSlowPhone(browser, measureReading),
    },
  ];
};
