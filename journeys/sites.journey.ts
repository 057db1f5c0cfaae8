/*
 * Plays websites that talk to the wallet, and checks both what the user is shown and what the site
 * or chain gets in the end. A test usually opens a connected shop, sends a request without
 * awaiting it, answers it in the popup and only then awaits the result. Outcomes are checked
 * independently of the wallet where possible, by recovering signatures or by reading the local
 * chains. Some tests also reload the page, lock the wallet or restart its engine in the middle, to
 * see what survives.
 */
import { randomBytes } from 'node:crypto';
import { expect, type Page } from '@playwright/test';
import { ApiPromise, WsProvider } from '@polkadot/api';
import type { SignerResult } from '@polkadot/api/types';
import { stringToU8a, u8aWrapBytes } from '@polkadot/util';
import { signatureVerify } from '@polkadot/util-crypto';
import {
  createPublicClient,
  createTestClient,
  getAddress,
  http,
  parseAbi,
  parseEther,
  parseUnits,
  recoverTypedDataAddress,
  walletActions,
} from 'viem';
import { sepolia } from 'viem/chains';
import { compileContracts } from '../dev/world/chains/compile.ts';
import { localWorld, substrateChains } from '../dev/world/settings.ts';
import { askEngine, engineFrame, openHome, password, restartUnderPayment, unlock } from './engineFrame.ts';
import { test } from './journey.ts';
import { createAccounts, reportNewcomer } from './newcomer.ts';
import { allow, button, openSite } from './site.ts';

/**
 * Serves as the spender in the approve call; no request is signed with it.
 */
const friend = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const token = '0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512';
const transport = http(`http://127.0.0.1:${localWorld.evmPort}`);
const chain = createPublicClient({ chain: sepolia, transport });
/**
 * The approval test uses approve and allowance on the fixed token, while describe is called on a
 * contract that the decimals test deploys itself.
 */
const tokenAbi = parseAbi([
  'function describe(string name, string symbol, uint8 decimals)',
  'function approve(address spender, uint256 amount) returns (bool)',
  'function allowance(address owner, address spender) view returns (uint256)',
]);

/** The sheet with all that a request is about. */
const detail = (page: Page, text: string | RegExp) => page.getByRole('dialog').getByText(text, { exact: true });
/** A wallet with an account of its own that has coins, and a site that may use it. */
async function openShop(page: Page, kind: 'substrate' | 'evm') {
  // The accounts are made and reported before the site asks. The authorize request stays pending
  // while allow answers it; awaiting it first would wait forever for a tap that never comes. In
  // the result, address follows the kind asked for, but account is the EVM address in both cases.
  await openHome(page);
  const accounts = await createAccounts(page, 'Newcomer');
  await reportNewcomer(accounts.substrate, accounts.evm);
  const shop = await openSite(page, 'lamps');
  const connected = shop.ask('pub(site.authorize)', { name: 'Lamp shop', accountAuthType: kind });
  await allow(page, accounts[kind]);
  await connected;
  return { ...shop, address: accounts[kind], account: accounts.evm };
}

test('a site gets the accounts that the user gives it, for good; a blocked one is not heard again', async ({
  page,
}) => {
  await openHome(page);
  const { substrate } = await createAccounts(page, 'Second');
  type Site = Awaited<ReturnType<typeof openSite>>;
  const list = (site: Site) => site.ask('pub(accounts.list)', { accountAuthType: 'both' });
  const connect = (site: Site) => site.ask('pub(site.authorize)', { name: 'Lamp shop', accountAuthType: 'both' });

  const shop = await openSite(page, 'lamps');
  // Held as a promise, since it settles only once the user has answered in the popup.
  const answer = connect(shop);
  await allow(page, substrate);
  expect(await answer).toBe(true);
  expect(await list(shop)).toMatchObject([{ address: substrate }]);

  const pest = await openSite(page, 'pest');
  // The expectation is attached before the site is blocked, so the rejection already has a handler
  // when it arrives.
  const refusal = expect(connect(pest)).rejects.toThrow();
  await page.getByRole('button', { name: 'Block this site' }).tap();
  await refusal;

  await page.reload();
  await unlock(page);
  // The reload discards the old frames, so the site has to be opened anew. No allow follows this
  // time: connect must resolve from the permission that was kept.
  const shopAgain = await openSite(page, 'lamps');
  expect(await connect(shopAgain)).toBe(true);
  expect(await list(shopAgain)).toMatchObject([{ address: substrate }]);
  await expect(connect(await openSite(page, 'pest'))).rejects.toThrow('Site is blocked');
  // The blocked site is turned down without a question to the user, so no popup may be left.
  await expect(button(page, 'Connect')).toHaveCount(0);
});

test('an order reads as it was written, and its signature is that of the account', async ({ page }) => {
  const { client, account } = await openShop(page, 'evm');
  const order = {
    domain: { name: 'Lamp shop', chainId: sepolia.id },
    types: {
      Order: [
        { name: 'item', type: 'string' },
        { name: 'pieces', type: 'uint256' },
        { name: 'buyer', type: 'Person' },
      ],
      Person: [{ name: 'name', type: 'string' }],
    },
    primaryType: 'Order',
    message: { item: 'Lamp', pieces: 3n, buyer: { name: 'Bo' } },
  } as const;
  const signed = client.signTypedData({ account, ...order });

  await button(page, 'View Detail').tap();
  // Field names are shown with a capital, nested ones included, and the bigint 3n reads as 3. The
  // next check makes sure that the domain and the type names stay out of the sheet.
  for (const text of ['Item', 'Lamp', 'Pieces', '3', 'Buyer', 'Name', 'Bo'])
    await expect(detail(page, text)).toBeVisible();
  await expect(detail(page, /Domain|Lamp shop|uint256/)).toHaveCount(0);
  await button(page, 'Close').tap();
  await button(page, 'Approve').tap();
  // Recovery works from the same order as the site wrote it. Had the wallet signed a different
  // item or number of pieces, another address would come out. The result is in checksum form, so
  // account must be too.
  expect(await recoverTypedDataAddress({ ...order, signature: await signed })).toBe(account);
});

test('the user sees whom a contract call gives their tokens to', async ({ page }) => {
  const { client, account } = await openShop(page, 'evm');
  const args = [friend, parseUnits('5', 18)] as const;
  const sent = client.writeContract({ account, address: token, abi: tokenAbi, functionName: 'approve', args });

  await expect(page.getByText('To contract')).toBeVisible();
  await expect(page.getByText('0xe7f1…3F0512')).toBeVisible();
  await expect(page.getByText('Amount', { exact: true })).toHaveCount(0);
  await button(page, 'View Detail').tap();
  // The sheet shows the raw integer of the argument: 5 units at 18 decimals read as
  // 5000000000000000000.
  for (const text of ['approve', friend, args[1].toString()]) await expect(detail(page, text)).toBeVisible();
  await button(page, 'Close').tap();
  await button(page, 'Approve').tap();
  // The allowance can be read only after the transaction is in a block; the hash alone does not
  // prove that.
  await chain.waitForTransactionReceipt({ hash: await sent });
  const allowance = { address: token, abi: tokenAbi, functionName: 'allowance', args: [account, friend] } as const;
  expect(await chain.readContract(allowance)).toBe(args[1]);
});

test('a Substrate site gets a long remark into a block, and a text signed', async ({ page }) => {
  const { ask, address } = await openShop(page, 'substrate');
  const api = await ApiPromise.create({
    provider: new WsProvider(`ws://127.0.0.1:${substrateChains.halvernDevelopment.port}`),
    noInitWarn: true,
  });
  const signPayload = async (payload: unknown) => (await ask('pub(sign.payload)', payload)) as SignerResult;
  // The coins may still be on their way. An account that the chain does not know has no providers,
  // and could not pay the fee for the remark.
  await expect.poll(async () => (await api.query.system.account(address)).toJSON()).toMatchObject({ providers: 1 });

  const remark = 'a'.repeat(300);
  // Settles with the hash of the finalized block. A dispatch error or a failure while signing
  // rejects it, so the test does not wait for a block that never comes.
  const included = new Promise<string>((resolve, reject) => {
    api.tx.system
      .remark(remark)
      .signAndSend(address, { signer: { signPayload } }, ({ status, dispatchError }) => {
        if (dispatchError) reject(new Error(dispatchError.toString()));
        else if (status.isFinalized) resolve(status.asFinalized.toHex());
      })
      .catch(reject);
  });
  await button(page, 'View Detail').tap();
  const lifetime = await detail(page, /^mortal, valid from/).textContent();
  // Takes the two block numbers out of the text, without their thousands separators: 'valid from
  // 1,200 to 1,264' would give 1200 and 1264. If a number is missing, its default of 0 makes the
  // check on the end of the lifetime fail.
  const [from = 0, to = 0] = (lifetime?.match(/\d[\d,]*/g) ?? []).map((text) => Number(text.replaceAll(',', '')));
  const now = (await api.rpc.chain.getHeader()).number.toNumber();
  expect(from).toBeLessThanOrEqual(now);
  expect(to).toBeGreaterThan(now);
  await button(page, 'Close').tap();
  await button(page, 'Approve').tap();
  const { block } = await api.rpc.chain.getBlock(await included);
  // The block holds other extrinsics as well, so the remark is looked for among the first
  // arguments of them all. toHuman turns its bytes back into text.
  expect(block.extrinsics.map(({ method }) => method.args[0]?.toHuman())).toContain(remark);
  await api.disconnect();

  const text = 'I would like\na lamp';
  const signed = ask('pub(sign.raw)', { address, data: text, type: 'bytes' });
  await button(page, 'Approve').tap();
  const { signature } = (await signed) as SignerResult;
  // Raw bytes are signed inside a Bytes wrapper, so the check must wrap the text in the same way;
  // against the bare text the signature would not hold.
  expect(signatureVerify(u8aWrapBytes(stringToU8a(text)), signature, address).isValid).toBe(true);
});

test('on a slow phone the first payment after a start asks for the password above the request', async ({ page }) => {
  test.slow();
  const { account } = await openShop(page, 'evm');
  await page.reload();
  await unlock(page);
  const again = await openSite(page, 'lamps');
  // The site is opened while the wallet is still unlocked. Locking the engine afterwards makes the
  // approval the first step that needs the password.
  await askEngine(page, 'pri(keyring.lock)', {});
  const devTools = await page.context().newCDPSession(page);
  // Slows the processor to a sixth of its speed, and only from here on, so that the preparations
  // run at full speed.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  const to = '0x000000000000000000000000000000000000cafE';
  // The recipient is a fixed address that may hold coins from an earlier run, so the test compares
  // the difference and not the balance itself.
  const before = await chain.getBalance({ address: to });

  const sent = again.client.sendTransaction({ account, to, value: parseEther('0.0125') });
  // The exact match is on the fraction alone, without the zero before the point.
  await expect(page.getByText('.0125', { exact: true })).toBeVisible();
  await button(page, 'Approve').tap();
  await page.locator('input[type=password]').fill(password);
  await button(page, 'Apply').tap();
  await chain.waitForTransactionReceipt({ hash: await sent });
  expect((await chain.getBalance({ address: to })) - before).toBe(parseEther('0.0125'));
});

test('a token has the decimals of its contract, whatever the site says', async ({ page }) => {
  const { client } = await openShop(page, 'evm');
  // The owner is given as a bare address without a key, so the local node has to sign for it.
  const deployer = createTestClient({ mode: 'anvil', chain: sepolia, transport }).extend(walletActions);
  const owner = '0x90F79bf6EB2c4f870365E785982E1f101E93b906';
  const { Token = '0x' } = await compileContracts();
  const hash = await deployer.sendTransaction({ account: owner, data: Token, to: null });
  const { contractAddress } = await chain.waitForTransactionReceipt({ hash });
  // Brings the address into checksum form, the form in which the asset registry is expected to
  // hold it below.
  const address = getAddress(contractAddress!);
  const described = await deployer.writeContract({
    account: owner,
    address,
    abi: tokenAbi,
    functionName: 'describe',
    args: ['Lamp', 'LAMP', 3],
  });
  await chain.waitForTransactionReceipt({ hash: described });

  // The site claims 18 decimals although the contract was just described with 3. Dismissing the
  // sheet has to answer false, not leave the site waiting or throw an error.
  const refused = client.watchAsset({ type: 'ERC20', options: { address, symbol: 'LAMP', decimals: 18 } });
  await expect(page.getByText('Import token')).toBeVisible();
  await page.keyboard.press('Escape');
  expect(await refused).toBe(false);

  const added = client.watchAsset({ type: 'ERC20', options: { address, symbol: 'LAMP', decimals: 18 } });
  await expect(page.getByText('Import token')).toBeVisible();
  // The request is read while it is still open, as the tap below settles it. Its payload must
  // already carry the 3 of the contract in place of the site's 18.
  const [request] = Object.values((await askEngine(page, 'pri(confirmations.subscribe)', {})).addTokenRequest);
  expect(request?.payload).toMatchObject({ symbol: 'LAMP', decimals: 3 });
  await page.getByRole('button', { name: 'Add token', exact: true }).tap();
  expect(await added).toBe(true);
  const assets = Object.values(await askEngine(page, 'pri(chainService.subscribeAssetRegistry)', {}));
  expect(assets).toContainEqual(
    expect.objectContaining({ symbol: 'LAMP', decimals: 3, metadata: { contractAddress: address } }),
  );
});

test('a site brings the metadata of a chain up to date', async ({ page }) => {
  const { ask } = await openShop(page, 'substrate');
  const api = await ApiPromise.create({
    provider: new WsProvider(`ws://127.0.0.1:${substrateChains.halvernDevelopment.port}`),
    noInitWarn: true,
  });
  // The name, genesis hash and spec version come from the running chain, so the definition fits
  // it. Everything is read before the connection is closed.
  const definition = {
    chain: (await api.rpc.system.chain()).toString(),
    genesisHash: api.genesisHash.toHex(),
    icon: 'substrate',
    ss58Format: api.registry.chainSS58 ?? 42,
    chainType: 'substrate',
    specVersion: api.runtimeVersion.specVersion.toNumber(),
    tokenDecimals: 12,
    tokenSymbol: 'UNIT',
    types: {},
  };
  await api.disconnect();
  const taken = ask('pub(metadata.provide)', definition);
  await expect(page.getByText('Your metadata is out of date')).toBeVisible();
  await button(page, 'Confirm').tap();
  expect(await taken).toBe(true);
});

test('requests that die with the engine take the popup with them, and the next one opens it', async ({ page }) => {
  const { client, account } = await openShop(page, 'evm');
  // Two requests are needed for the Next button to appear. They may fail when the engine goes, and
  // the catch keeps that from failing the test.
  for (const message of ['One', 'Two']) client.signMessage({ account, message }).catch(() => null);
  await expect(button(page, 'Next')).toBeVisible();
  // Reloads only the engine's frame; the wallet's page and the site in it stay as they are.
  await engineFrame(page).evaluate(() => window.location.reload());
  await expect(button(page, 'Approve')).toHaveCount(0);

  const signed = client.signMessage({ account, message: 'Three' });
  await button(page, 'Cancel').tap();
  // 4001 is the standard code for a request that the user has rejected. viem wraps the provider's
  // error in its own, so the code sits on the cause.
  await expect(signed).rejects.toMatchObject({ cause: { code: 4001 } });
});

test('a site hears of its payment although the engine has died under it', async ({ page }) => {
  const { client, account } = await openShop(page, 'evm');
  // Twenty random bytes give an address that nobody has paid before, so its balance must end at
  // exactly 0.01 and a payment sent twice would show.
  const to = getAddress(`0x${randomBytes(20).toString('hex')}`);
  // Has to be set up before the payment is sent. The function it returns is read at the end, to
  // prove that the restart took place and the test did not pass without one.
  const hasRestarted = await restartUnderPayment(page, false);
  const sent = client.sendTransaction({ account, to, value: parseEther('0.01') });
  await button(page, 'Approve').tap();
  await chain.waitForTransactionReceipt({ hash: await sent });
  expect(await chain.getBalance({ address: to })).toBe(parseEther('0.01'));
  await expect(button(page, 'Approve')).toHaveCount(0);
  expect(hasRestarted()).toBe(true);
});
