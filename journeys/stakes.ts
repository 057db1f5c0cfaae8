/*
 * Holds what tests need to stake on the local chains: amounts, slugs, orders to a chain's control
 * port and requests to the engine. A test passes the pending promise from join, or from a similar
 * request, to approve, which confirms it in the popup, and then follows the result with
 * readPosition.
 */
import type { Page } from '@playwright/test';
import type { YieldJoinData } from '../src/core/messages/records/earning.ts';
import type { TransactionResponse } from '../src/core/messages/records/transactions.ts';
import { askEngine } from './engineFrame.ts';
import { expect } from './journey.ts';

/**
 * One coin in the chain's smallest unit, as bigint so that sums stay exact: 12n * DOT is
 * 120000000000.
 */
export const DOT = 10_000_000_000n;
export const KSM = 1_000_000_000_000n;
export const STAKING = 'DOT___native_staking___polkadot';
export const POOLS = 'KSM___nomination_pool___kusama';

/** Orders something of a local chain: its README says what it can do. */
export const control = (port: number, path: string, body = {}) =>
  fetch(`http://localhost:${port}/control/${path}`, { method: 'POST', body: JSON.stringify(body) });

/**
 * Without an address the first position with this slug is taken, which is enough while one account
 * stakes. Gives undefined if there is none.
 */
export async function readPosition(page: Page, slug: string, address?: string) {
  const positions = await askEngine(page, 'pri(yield.subscribeYieldPosition)', {});
  return positions.find((position) => position.slug === slug && (!address || position.address === address));
}

/**
 * Takes the request unawaited, because it is answered only after the tap.
 */
export async function approve(page: Page, request: Promise<TransactionResponse>) {
  const button = page.getByRole('button', { name: 'Approve', exact: true });
  let answer: TransactionResponse | undefined;
  void request.then((response) => (answer = response));
  // Touches are lost while a sheet comes up.
  await expect(async () => {
    // A lost touch leaves the button standing, so the block runs again. Once the answer is there,
    // a retry no longer taps and only waits for the button to go.
    if (!answer) await button.tap({ timeout: 2000 });
    await expect(button).toHaveCount(0, { timeout: 3000 });
  }).toPass();
  expect(await request).toMatchObject({ errors: [], warnings: [] });
}

export const join = (page: Page, data: YieldJoinData) =>
  askEngine(page, 'pri(yield.join.handleStep)', {
    data,
    currentStep: 1,
    path: {
      steps: [
        { id: 0, name: 'Fill information', type: 'DEFAULT' },
        { id: 1, name: 'Nominate validators', type: 'NOMINATE' },
      ],
      totalFee: [{ slug: '' }, { slug: 'polkadot-NATIVE-DOT' }],
    },
  });
