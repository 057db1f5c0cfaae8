import type { Browser, Page } from '@playwright/test';
import { kusamaChain } from '../../dev/world/settings.ts';
import { openEngine, readyAt } from './engine.ts';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';
import { serveBarePage } from './serveBarePage.ts';

const BARE_PORT = 4179;
const SLUG = 'KSM___native_staking___kusama';

/** What a list of validators shows, read with the library that one would normally use. */
const bareScript = `
  import { ApiPromise, WsProvider } from '@polkadot/api';

  const connected = ApiPromise.create({ provider: new WsProvider('ws://127.0.0.1:${kusamaChain.port}') });
  window.connect = async () => void (await connected);
  window.readValidators = async () => {
    const api = await connected;
    const { staking } = api.query;
    const era = (await staking.activeEra()).unwrap().index.toNumber();
    const [offers, overviews, points] = await Promise.all([
      staking.validators.entries(),
      staking.erasStakersOverview.entries(era),
      staking.erasRewardPoints.multi([era, era - 1, era - 2, era - 3]),
    ]);
    const stakes = new Map(overviews.map(([key, value]) => [key.args[1].toString(), value.unwrap().total.toBigInt()]));
    return offers.map(([key, { commission, blocked }]) => ({
      address: key.args[0].toString(),
      commission: commission.toNumber() / 1e7,
      blocked: blocked.isTrue,
      total: stakes.get(key.args[0].toString()),
      points: points.map(({ individual }) => individual.size),
    }));
  };`;

const timeInEngine = (page: Page) =>
  page.evaluate(
    (slug) =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        Object.assign(window, { onReply: (id: string) => id === 'targets' && resolve(performance.now() - start) });
        window.postMessage({ id: 'targets', message: 'pri(yield.getTargets)', request: { slug } }, '*');
      }),
    SLUG,
  );

const timeBare = (page: Page) =>
  page.evaluate(async () => {
    const { connect, readValidators } = window as unknown as Record<string, () => Promise<unknown>>;
    await connect!();
    const start = performance.now();
    await readValidators!();
    return performance.now() - start;
  });

export async function measureValidators(browser: Browser): ReturnType<Measurement> {
  await serveBarePage(bareScript, BARE_PORT);
  const engine = () =>
    onSlowPhone(browser, async (page) => {
      await openEngine(page);
      await readyAt(page);
      await timeInEngine(page); // until the chain is there
      await page.waitForTimeout(6000); // what else a start brings must not count
      return timeInEngine(page);
    });
  const bare = () =>
    onSlowPhone(browser, async (page) => {
      await page.goto(`http://localhost:${BARE_PORT}`);
      return timeBare(page);
    });
  await engine(); // the chain starts with the first call
  return [
    {
      what: '600 validators with their figures',
      unit: 'ms',
      goal: 1.2,
      value: await medianOf(5, engine),
      bare: await medianOf(5, bare),
    },
  ];
}
