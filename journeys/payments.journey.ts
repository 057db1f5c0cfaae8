import { randomBytes } from 'node:crypto';
import { encodeAddress } from '@polkadot/util-crypto';
import { Address, TEST_NETWORK } from '@scure/btc-signer';
import { getAddress } from 'viem';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine } from './engineFrame.ts';
import { type Trouble, openGateway } from './gateway.ts';
import { expect, type Page, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';

interface Chain {
  slug: string;
  token: string;
  /** Whose account pays. */
  kind: 'substrate' | 'evm' | 'bitcoin';
  recipient: string;
  /** In the token's smallest unit. */
  amount: number;
}

const chains = {
  ethereum: {
    slug: 'sepolia_ethereum',
    token: 'sepolia_ethereum-NATIVE-ETH',
    kind: 'evm',
    recipient: getAddress(`0x${randomBytes(20).toString('hex')}`),
    amount: 1e12,
  },
  halvern: {
    slug: 'halvernDevelopment',
    token: 'halvernDevelopment-NATIVE-HAL',
    kind: 'substrate',
    recipient: encodeAddress(randomBytes(32), 42),
    amount: 1e12,
  },
  bitcoin: {
    slug: 'btc_test',
    token: 'btc_test-NATIVE-tBTC',
    kind: 'bitcoin',
    recipient: Address(TEST_NETWORK).encode({ type: 'wpkh', hash: randomBytes(20) }),
    amount: 10_000,
  },
} satisfies Record<string, Chain>;

/** Says yes to the first request that waits. */
async function approveOne(page: Page, kind: Chain['kind']): Promise<void> {
  if (kind === 'substrate') {
    const [request] = await askEngine(page, 'pri(signing.requests)', {});
    if (request) await askEngine(page, 'pri(signing.approve.passwordV2)', { id: request.id });
  } else if (kind === 'evm') {
    const { evmSendTransactionRequest } = await askEngine(page, 'pri(confirmations.subscribe)', {});
    const [id] = Object.keys(evmSendTransactionRequest);
    if (id)
      await askEngine(page, 'pri(confirmations.complete)', { evmSendTransactionRequest: { id, isApproved: true } });
  } else {
    const { bitcoinSendTransactionRequest } = await askEngine(page, 'pri(confirmationsBitcoin.subscribe)', {});
    const [id] = Object.keys(bitcoinSendTransactionRequest);
    if (id)
      await askEngine(page, 'pri(confirmationsBitcoin.complete)', {
        bitcoinSendTransactionRequest: { id, isApproved: true },
      });
  }
}

/** Sends and approves; gives what the user is told went wrong, or "". */
async function pay(page: Page, from: string, { slug, token, kind, recipient }: Chain, amount: number): Promise<string> {
  let isAnswered = false;
  const answer = askEngine(page, 'pri(accounts.transfer)', {
    from,
    networkKey: slug,
    chain: slug,
    to: recipient,
    tokenSlug: token,
    value: String(amount),
    transferAll: false,
  }).finally(() => (isAnswered = true));
  while (!isAnswered) {
    // A refusal also comes back to the sender.
    await approveOne(page, kind).catch(() => undefined);
    await page.waitForTimeout(100);
  }
  return (await answer).errors[0]?.message ?? '';
}

async function readBalance(page: Page, { slug, kind, recipient }: Chain): Promise<number> {
  if (kind !== 'bitcoin')
    return Number((await askEngine(page, 'pri(freeBalance.get)', { address: recipient, networkKey: slug })).value);
  const coins = await fetch(`http://localhost:${localWorld.bitcoinPort}/address/${recipient}/utxo`);
  return ((await coins.json()) as { value: number }[]).reduce((sum, { value }) => sum + value, 0);
}

/** The amounts that have got through by the sender's history, once nothing is open any more. */
async function readSent(page: Page, from: string): Promise<number> {
  const entries = await askEngine(page, 'pri(transaction.history.getSubscription)', {});
  const sent = entries.filter(({ address, direction }) => address === from && direction === 'send');
  if (sent.some(({ status }) => status !== 'success' && status !== 'timeout')) return NaN;
  return sent.filter(({ status }) => status === 'success').reduce((sum, { amount }) => sum + Number(amount?.value), 0);
}

const answers: [keyof typeof chains, Omit<Trouble, 'isTaken'>][] = [
  ['ethereum', { error: { code: -32011, message: 'no backends available for method' } }],
  ['ethereum', { error: { code: -32010, message: 'AlreadyKnown' } }],
  ['ethereum', { error: { code: -32000, message: 'upstream request failed' } }],
  ['halvern', { error: { code: -32603, message: 'Internal error' } }],
  ['halvern', { error: { code: -32000, message: 'Request timeout' } }],
  ['bitcoin', { error: { code: 400, message: 'upstream request failed' } }],
];

for (const name of ['ethereum', 'halvern', 'bitcoin'] as const) {
  test(`${name}: whatever a gateway answers, the recipient has each payment once`, async ({ page }) => {
    test.slow();
    const chain = chains[name];
    const gateway = await openGateway(page);
    const from = (await openNewcomer(page, chain.kind))[chain.kind];
    const before = await readBalance(page, chain);
    let total = 0;
    for (const [, answer] of answers.filter(([each]) => each === name)) {
      for (const isTaken of [true, false]) {
        const amount = chain.amount + total / 100;
        gateway.setTrouble({ ...answer, isTaken });
        const told = await pay(page, from, chain, amount);
        gateway.setTrouble(null);
        console.log(Date.now() % 1e6, name, answer.error?.message, isTaken, told);
        if (told) expect(await pay(page, from, chain, amount)).toBe('');
        total += amount;
      }
    }
    await expect.poll(() => readBalance(page, chain), { timeout: 30_000 }).toBe(before + total);
    await expect.poll(() => readSent(page, from), { timeout: 30_000 }).toBe(total);
  });
}
