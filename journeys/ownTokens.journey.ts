import { randomBytes } from 'node:crypto';
import { createTestClient, getAddress, http, parseAbi, publicActions, walletActions } from 'viem';
import { sepolia } from 'viem/chains';
import { evmTokens, localWorld } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import { askEngine } from './engineFrame.ts';
import { expect, press, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';

const chain = createTestClient({
  mode: 'anvil',
  chain: sepolia,
  transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
})
  .extend(publicActions)
  .extend(walletActions);
const abi = parseAbi([
  'function describe(string name, string symbol, uint8 decimals)',
  'function mint(address to, uint256 value)',
]);

/** A token that calls itself like a known one. */
async function makeImitation(owner: `0x${string}`): Promise<`0x${string}`> {
  const address = getAddress(`0x${randomBytes(20).toString('hex')}`);
  const bytecode = await chain.getCode({ address: evmTokens.ORVAerc20.address });
  await chain.setCode({ address, bytecode: bytecode ?? '0x' });
  // An account of its own: others of the local chain take part in other journeys.
  const account = getAddress(`0x${randomBytes(20).toString('hex')}`);
  await chain.impersonateAccount({ address: account });
  await chain.setBalance({ address: account, value: 10n ** 18n });
  const call = { address, abi, account } as const;
  await chain.writeContract({ ...call, functionName: 'describe', args: ['Other Dollar', 'USDC', 4] });
  await chain.writeContract({ ...call, functionName: 'mint', args: [owner, 125_000n] });
  return address;
}

test("a token of one's own stands beside its namesake, until it is deleted", async ({ page }) => {
  const { evm } = await openNewcomer(page, 'evm');
  const contract = await makeImitation(evm);
  await askEngine(page, 'pri(chainService.disableChain)', 'sepolia_ethereum');
  await page.getByRole('button', { name: 'Search', exact: true }).tap();
  await page.getByRole('textbox').last().fill('no such token');
  await press(page, 'Import token');

  const address = page.getByPlaceholder('Please type or paste contract address');
  await expect(address).not.toBeEditable();
  await page.getByText('Search network').last().tap();
  await page.getByText('Ethereum Sepolia').last().tap();
  await page.getByText('Enable network?').waitFor();
  await press(page, 'Cancel');
  await address.fill(contract);
  await expect(page.getByText('Invalid contract for the selected chain')).toBeVisible();
  await press(page, 'Enable network');
  await press(page, 'Enable');
  await expect(page.getByText('Other Dollar')).toBeVisible();
  await address.fill(evmTokens.USDC.address);
  await address.blur();
  await expect(page.getByText('This token has already been added')).toBeVisible();
  await address.fill(contract);
  await address.blur();
  await expect(page.getByText('Other Dollar')).toBeVisible();
  await press(page, 'Add token');
  await expect(page.getByText('Added token successfully')).toBeVisible();

  await page.evaluate(() => window.device?.openRoute('Home'));
  const namesakes = page.getByRole('button', { name: /^USDC/ });
  await expect(namesakes).toHaveCount(2);
  await page.evaluate(() => window.device?.openRoute('CustomTokenSetting'));
  const switches = page.getByRole('switch', { name: 'USDC', exact: true });
  await expect(switches).toHaveCount(2);
  await press(page, 'Token details');
  await expect(page.getByText('Testnet', { exact: true })).toBeVisible();
  await press(page, 'Delete token');
  await press(page, 'Delete');
  await expect(page.getByText('Delete token successfully')).toBeVisible();
  await expect(switches).toHaveCount(1);
  await page.evaluate(() => window.device?.openRoute('Home'));
  await expect(namesakes).toHaveCount(1);
});
