import { expect, type Frame, type Page } from '@playwright/test';
import { localWorld } from '../dev/world/settings.ts';
import type { MessageType, ReplyOf, RequestOf } from '../src/core/messages/contract.ts';

export const enginePage = `http://localhost:${localWorld.enginePort}/site/index.html`;
export const isEnginePage = (url: URL) => url.port === String(localWorld.enginePort);

export function engineFrame(page: Page): Frame {
  const frame = page
    .frames()
    .find((candidate) => URL.canParse(candidate.url()) && isEnginePage(new URL(candidate.url())));
  if (!frame) throw new Error('The engine is not there');
  return frame;
}

/**
 * Restarts the engine when its next payment on the EVM chain passes.
 *
 * @param isTaken the node gets the payment, and its answer finds nobody
 * @returns whether that has happened
 */
export async function restartUnderPayment(page: Page, isTaken: boolean): Promise<() => boolean> {
  let hasHappened = false;
  await page.route(`http://*:${localWorld.evmPort}/`, async (route) => {
    if (hasHappened || !route.request().postData()?.includes('eth_sendRawTransaction')) return route.continue();
    hasHappened = true;
    if (isTaken) await route.fetch();
    return engineFrame(page).evaluate(() => window.location.reload());
  });
  return () => hasHappened;
}

let lastQuestion = 0;

/**
 * Asks the engine behind the app's back, to bring the wallet into a state without walking through the screens. Several
 * questions may be open at a time: some wait for the user.
 */
export async function askEngine<Type extends MessageType>(
  page: Page,
  message: Type,
  request: RequestOf<Type>,
): Promise<ReplyOf<Type>> {
  return engineFrame(page).evaluate(
    (envelope) =>
      new Promise<ReplyOf<Type>>((resolve, reject) => {
        const agent = window as unknown as {
          ReactNativeWebView?: { postMessage: (data: string) => void };
          journeyQuestions?: Map<string, (data: string) => void>;
        };
        if (!agent.journeyQuestions) {
          const questions = (agent.journeyQuestions = new Map<string, (data: string) => void>());
          const app = (agent.ReactNativeWebView ??= { postMessage: () => undefined });
          const send = app.postMessage;
          app.postMessage = (data) => {
            const { id } = JSON.parse(data) as { id: string };
            const take = questions.get(id) ?? send;
            questions.delete(id);
            take(data);
          };
        }
        agent.journeyQuestions.set(envelope.id, (data) => {
          const { response, error } = JSON.parse(data) as { response: ReplyOf<Type>; error?: string };
          if (error) reject(new Error(error));
          else resolve(response);
        });
        window.postMessage(envelope);
      }),
    { id: `journey-${message}-${++lastQuestion}`, message, request },
  );
}

export const password = 'Wallet-1234';

/**
 * Makes a wallet without accounts in the engine alone, before the app's first start. Behind a running app it would take
 * a second start, and twice the time.
 */
export async function createWallet(page: Page): Promise<void> {
  await page.goto(enginePage);
  // A new engine asks the app for its backup.
  await askEngine(page, 'mobile(storage.restore)', {});
  await askEngine(page, 'pri(keyring.change)', { createNew: true, newPassword: password });
}

/** Opens the app with the first account of the public test phrase, as it is after a restart: behind the lock. */
export async function openLocked(page: Page, path = '/'): Promise<void> {
  await createWallet(page);
  await askEngine(page, 'pri(accounts.create.suriV2)', {
    name: 'Ada',
    suri: 'test test test test test test test test test test test junk',
    isAllowed: true,
    types: ['sr25519', 'ethereum'],
  });
  await page.goto(path);
  await page.getByText('Unlock', { exact: true }).waitFor();
}

export async function unlock(page: Page, masterPassword = password): Promise<void> {
  await page.locator('input[type=password]').fill(masterPassword);
  const button = page.getByText('Unlock', { exact: true });
  // A press at the very moment at which the lock screen comes up is lost. People press again.
  await expect(async () => {
    if (await button.isVisible()) await button.click({ timeout: 2000 });
    await button.waitFor({ state: 'detached', timeout: 8000 });
  }).toPass();
}

export async function openHome(page: Page, path?: string): Promise<void> {
  await openLocked(page, path);
  await unlock(page);
}

/** What a new user sees first. */
export const signIn = (page: Page) => page.getByText(/^(UserLogin|Sign Up)$/);
