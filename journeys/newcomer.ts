import type { Page } from '@playwright/test';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine, createWallet, unlock } from './engineFrame.ts';

const headers = {
  'Content-Type': 'application/json',
  'x-client-id': localWorld.clientId,
  'x-client-secret': localWorld.clientSecret,
};
const tellUserService = (method: string, path: string, body: object) =>
  fetch(`http://localhost:${localWorld.servicesPort}/api/user${path}`, { method, headers, body: JSON.stringify(body) });

/** Newcomers find coins on all chains. */
export async function reportNewcomer(ss58Address: string, evmAddress: string, bitcoinAddress: string[] = []) {
  await tellUserService('POST', '', { email: `${ss58Address}@orvantic.example`, ss58Address });
  await tellUserService('PUT', `/${ss58Address}`, { evmAddress, bitcoinAddress });
}

/** A Substrate and an EVM account that no other journey uses. */
export async function createAccounts(page: Page, name: string) {
  const { sr25519 = '', ethereum = '' } = await askEngine(page, 'pri(accounts.create.substrate.silent)', {
    name,
    isAllowed: true,
    types: ['sr25519', 'ethereum'],
  });
  return { substrate: sr25519, evm: ethereum as `0x${string}` };
}

/** An account whose key is on another device. */
export const addColdAccount = (page: Page, address: string, kind: 'substrate' | 'evm') =>
  askEngine(page, 'pri(accounts.create.externalV2)', {
    name: 'Cold',
    address,
    genesisHash: '',
    isEthereum: kind === 'evm',
    isAllowed: true,
    isReadOnly: false,
  });

/** Opens the app as a newcomer who has coins on all chains, with one of their accounts as the current one. */
export async function openNewcomer(page: Page, current: 'substrate' | 'evm' | 'bitcoin') {
  await createWallet(page);
  const { substrate, evm } = await createAccounts(page, 'Newcomer');
  const { seed } = await askEngine(page, 'pri(seed.btc)', {});
  const { addressMap } = await askEngine(page, 'pri(accounts.create.btc)', { name: 'Newcomer', seed });
  await reportNewcomer(substrate, evm, Object.values(addressMap));
  const keyring = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const { address: bitcoin = '' } = keyring.accounts.find(({ type }) => type === 'bitcoin') ?? {};
  const accounts = { substrate, evm, bitcoin };
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: accounts[current] });
  await page.goto('/');
  await page.getByText('Unlock', { exact: true }).waitFor();
  await unlock(page);
  return accounts;
}
