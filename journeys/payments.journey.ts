import { randomBytes } from 'node:crypto';
import { Keyring } from '@polkadot/keyring';
import { WsProvider } from '@polkadot/rpc-provider';
import { compactFromU8a, hexToU8a, u8aToHex } from '@polkadot/util';
import { blake2AsU8a, encodeAddress } from '@polkadot/util-crypto';
import { Address, TEST_NETWORK } from '@scure/btc-signer';
import { getAddress, type Hex, keccak256 } from 'viem';
import { generatePrivateKey, privateKeyToAccount } from 'viem/accounts';
import { localWorld, substrateChains } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import { drawQrCode, giveCamera } from './camera.ts';
import { askEngine, openHome } from './engineFrame.ts';
import { openGateway, type Trouble } from './gateway.ts';
import { expect, type Page, press, test } from './journey.ts';
import { addColdAccount, openNewcomer, reportNewcomer } from './newcomer.ts';

type Kind = 'substrate' | 'evm' | 'bitcoin';

interface Chain {
  slug: string;
  token: string;
  /** Whose accounts pay. */
  kind: Kind;
  /** Somebody with nothing. */
  newRecipient: () => string;
  /** In the token's smallest unit. */
  amount: number;
}

const ethereum: Chain = {
  slug: 'sepolia_ethereum',
  token: 'sepolia_ethereum-NATIVE-ETH',
  kind: 'evm',
  newRecipient: () => getAddress(`0x${randomBytes(20).toString('hex')}`),
  amount: 1e12,
};
const halvern: Chain = {
  slug: 'halvernDevelopment',
  token: 'halvernDevelopment-NATIVE-HAL',
  kind: 'substrate',
  newRecipient: () => encodeAddress(randomBytes(32), 42),
  amount: 1e12,
};
const bitcoin: Chain = {
  slug: 'btc_test',
  token: 'btc_test-NATIVE-tBTC',
  kind: 'bitcoin',
  newRecipient: () => Address(TEST_NETWORK).encode({ type: 'wpkh', hash: randomBytes(20) }),
  amount: 10_000,
};

/** What waits for the user, the oldest first, with what another device is to sign. */
async function readRequests(page: Page, kind: Kind): Promise<{ id: string; hashPayload: string }[]> {
  if (kind === 'substrate') return askEngine(page, 'pri(signing.requests)', {});
  const waiting =
    kind === 'evm'
      ? (await askEngine(page, 'pri(confirmations.subscribe)', {})).evmSendTransactionRequest
      : (await askEngine(page, 'pri(confirmationsBitcoin.subscribe)', {})).bitcoinSendTransactionRequest;
  return Object.values(waiting).map(({ id, payload: { hashPayload } }) => ({ id, hashPayload }));
}

async function approve(page: Page, kind: Kind, id: string): Promise<unknown> {
  if (kind === 'substrate') return askEngine(page, 'pri(signing.approve.passwordV2)', { id });
  const answer = { id, isApproved: true };
  return kind === 'evm'
    ? askEngine(page, 'pri(confirmations.complete)', { evmSendTransactionRequest: answer })
    : askEngine(page, 'pri(confirmationsBitcoin.complete)', { bitcoinSendTransactionRequest: answer });
}

/** Returns the error that the user sees, or "". */
async function transfer(page: Page, from: string, to: string, { slug, token }: Chain, amount: number): Promise<string> {
  const { errors } = await askEngine(page, 'pri(accounts.transfer)', {
    from,
    networkKey: slug,
    chain: slug,
    to,
    tokenSlug: token,
    value: String(amount),
    transferAll: false,
  });
  return errors[0]?.message ?? '';
}

/** Sends and approves. */
async function pay(page: Page, from: string, to: string, chain: Chain, amount = chain.amount): Promise<string> {
  const answer = transfer(page, from, to, chain, amount);
  const isWaiting = expect.poll(() => readRequests(page, chain.kind)).toHaveLength(1);
  const isRefused = await Promise.race([answer.then(() => true), isWaiting.then(() => false)]);
  if (!isRefused) {
    const [request] = await readRequests(page, chain.kind);
    await approve(page, chain.kind, request!.id).catch(() => undefined); // the sender hears the same
  }
  return answer;
}

async function readBalance(page: Page, { slug, kind }: Chain, address: string): Promise<number> {
  if (kind !== 'bitcoin')
    return Number((await askEngine(page, 'pri(freeBalance.get)', { address, networkKey: slug })).value);
  const coins = await fetch(`http://localhost:${localWorld.bitcoinPort}/address/${address}/utxo`);
  return ((await coins.json()) as { value: number }[]).reduce((sum, { value }) => sum + value, 0);
}

/** How much has got through by the sender's history, once nothing is open any more. */
async function readSent(page: Page, from: string): Promise<number> {
  const entries = await askEngine(page, 'pri(transaction.history.getSubscription)', {});
  const sent = entries.filter(({ address, direction }) => address === from && direction === 'send');
  if (sent.some(({ status }) => status !== 'success' && status !== 'timeout')) return NaN;
  return sent.filter(({ status }) => status === 'success').reduce((sum, { amount }) => sum + Number(amount?.value), 0);
}

/** Also a good answer to a repeat. */
const GOT_THROUGH = 'The earlier transaction went through after all';

const answer = (code: number, message: string): Omit<Trouble, 'isTaken'> => ({ error: { code, message } });
/** The user is told at once that the payment is on its way, since nobody says anything else. */
const silence: Omit<Trouble, 'isTaken'> = { isBlind: true };

for (const [chain, troubles] of [
  [
    ethereum,
    [
      answer(-32011, 'no backends available for method'),
      answer(-32010, 'AlreadyKnown'),
      answer(-32000, 'upstream request failed'),
      { ...answer(-32000, 'nonce too low'), isBlind: true },
      silence,
    ],
  ],
  [
    halvern,
    [
      answer(-32603, 'Internal error'),
      answer(-32000, 'Request timeout'),
      { ...answer(1010, 'Invalid Transaction: Transaction is outdated'), isBlind: true },
    ],
  ],
  [bitcoin, [answer(400, 'upstream request failed'), answer(502, 'Bad gateway')]],
] as const) {
  test(`${chain.slug}: whatever a gateway answers, the recipient has each payment once`, async ({ page }) => {
    test.slow();
    const gateway = await openGateway(page);
    const from = (await openNewcomer(page, chain.kind))[chain.kind];
    const to = chain.newRecipient();
    let amount = chain.amount;
    let total = 0;
    for (const trouble of troubles) {
      for (const isTaken of [true, false]) {
        gateway.setTrouble({ ...trouble, isTaken });
        // A blind gateway sees again while the user waits.
        const sight = trouble.isBlind && setTimeout(() => gateway.setTrouble(null), 3000);
        const error = await pay(page, from, to, chain, amount);
        if (sight) clearTimeout(sight);
        gateway.setTrouble(null);
        if (error) expect(['', GOT_THROUGH]).toContain(await pay(page, from, to, chain, amount));
        total += amount;
        amount += 1;
      }
    }
    await expect.poll(() => readBalance(page, chain, to), { timeout: 30_000 }).toBe(total);
    await expect.poll(() => readSent(page, from), { timeout: 30_000 }).toBe(total);
  });
}

for (const chain of [ethereum, bitcoin]) {
  test(`${chain.slug}: a payment that has not reached the node is not pushed out by the next one`, async ({ page }) => {
    test.slow();
    const gateway = await openGateway(page);
    const from = (await openNewcomer(page, chain.kind))[chain.kind];
    const recipients = [chain.newRecipient(), chain.newRecipient()];
    gateway.setTrouble({ isTaken: false, isForOne: true });
    expect(await pay(page, from, recipients[0]!, chain)).toBe('');
    await page.waitForTimeout(13_000);
    expect(await pay(page, from, recipients[1]!, chain)).toBe('');
    gateway.setTrouble(null);
    const readBalances = () => Promise.all(recipients.map((each) => readBalance(page, chain, each)));
    await expect.poll(readBalances, { timeout: 30_000 }).toEqual([chain.amount, chain.amount]);
    await expect.poll(() => readSent(page, from), { timeout: 30_000 }).toBe(2 * chain.amount);
  });
}

test('two Bitcoin payments that wait at once spend different coins', async ({ page }) => {
  const { bitcoin: from } = await openNewcomer(page, 'bitcoin');
  const recipients = [bitcoin.newRecipient(), bitcoin.newRecipient()];
  const errors = recipients.map((to) => transfer(page, from, to, bitcoin, 100_000));
  await expect.poll(() => readRequests(page, 'bitcoin')).toHaveLength(2);
  for (const { id } of await readRequests(page, 'bitcoin')) await approve(page, 'bitcoin', id);
  expect(await Promise.all(errors)).toEqual(['', '']);
  const readBalances = () => Promise.all(recipients.map((each) => readBalance(page, bitcoin, each)));
  await expect.poll(readBalances).toEqual([100_000, 100_000]);
});

/** A key on another device, which signs what its camera has read. */
function createDevice(kind: 'substrate' | 'evm') {
  if (kind === 'evm') {
    const account = privateKeyToAccount(generatePrivateKey());
    return { address: account.address, sign: (payload: string) => account.sign({ hash: keccak256(payload as Hex) }) };
  }
  const pair = new Keyring({ type: 'sr25519' }).addFromSeed(randomBytes(32));
  return {
    address: encodeAddress(pair.publicKey, 42),
    async sign(payload: string) {
      const [prefix] = compactFromU8a(hexToU8a(payload));
      const bytes = hexToU8a(payload).subarray(prefix);
      return u8aToHex(pair.sign(bytes.length > 256 ? blake2AsU8a(bytes) : bytes, { withType: true }));
    },
  };
}

for (const chain of [ethereum, halvern]) {
  test(`${chain.slug}: of two codes for a cold device, the second gets a new number`, async ({ page }) => {
    test.slow();
    const hold = await giveCamera(page);
    const kind = chain.kind as 'substrate' | 'evm';
    const device = createDevice(kind);
    const { address } = device;
    await openHome(page);
    await addColdAccount(page, address, kind);
    await (kind === 'evm'
      ? reportNewcomer(halvern.newRecipient(), address)
      : reportNewcomer(address, ethereum.newRecipient()));
    await expect.poll(() => readBalance(page, chain, address)).toBeGreaterThan(0);

    const recipients = [chain.newRecipient(), chain.newRecipient()];
    const errors = recipients.map((to) => transfer(page, address, to, chain, chain.amount));
    await expect.poll(() => readRequests(page, kind)).toHaveLength(2);
    const [first, second] = await Promise.all(
      (await readRequests(page, kind)).map((each) => device.sign(each.hashPayload)),
    );
    const scan = async (signature = '') => {
      await hold(await drawQrCode(signature.slice(2)));
      await press(page, 'Scan QR');
    };
    await press(page, 'Approve');
    await scan(first);
    await expect.poll(() => readRequests(page, kind)).toHaveLength(1);
    await press(page, 'Approve');
    await scan(second);
    await expect(page.getByText('Let your device sign the new code')).toBeVisible();
    const [request] = await readRequests(page, kind);
    await scan(await device.sign(request!.hashPayload));
    expect(await Promise.all(errors)).toEqual(['', '']);
    const readBalances = () => Promise.all(recipients.map((each) => readBalance(page, chain, each)));
    await expect.poll(readBalances).toEqual([chain.amount, chain.amount]);
  });
}

/** Nobody else waits for a cold device there: its codes live for 32 blocks. */
const elsewhere: Chain = { ...halvern, slug: 'chainflip_dot', token: 'chainflip_dot-NATIVE-pDOT', amount: 1e10 };

test('a cold device that has signed too late gets a new code', async ({ page }) => {
  const hold = await giveCamera(page);
  const device = createDevice('substrate');
  await openHome(page);
  await addColdAccount(page, device.address, 'substrate');
  await reportNewcomer(device.address, ethereum.newRecipient());
  await askEngine(page, 'pri(chainService.enableChain)', { chainSlug: elsewhere.slug, enableTokens: true });
  await expect.poll(() => readBalance(page, elsewhere, device.address)).toBeGreaterThan(0);

  const friend = elsewhere.newRecipient();
  const error = transfer(page, device.address, friend, elsewhere, elsewhere.amount);
  const signCode = async () => {
    const [request] = await readRequests(page, 'substrate');
    await hold(await drawQrCode((await device.sign(request!.hashPayload)).slice(2)));
  };
  await press(page, 'Approve');
  await signCode();
  const node = new WsProvider(`ws://127.0.0.1:${substrateChains.chainflip_dot.port}`);
  await node.isReady;
  await node.send('dev_newBlock', [{ count: 40 }]);
  await node.disconnect();
  await press(page, 'Scan QR');
  await expect(page.getByText('The code has expired')).toBeVisible();
  await signCode();
  await press(page, 'Scan QR');
  expect(await error).toBe('');
  await expect.poll(() => readBalance(page, elsewhere, friend)).toBe(elsewhere.amount);
});
