import { createVault } from '../keyring/vault';
import { createDevice, openPage, type TestPage } from './testPage';

export const PASSWORD = ' Correct horse ';

/** A device with an empty wallet, whose master password is as good as a real one, but checked quickly. */
export function createWalletDevice() {
  const { vault } = createVault(PASSWORD, { N: 2 ** 13, r: 8, p: 1 });
  return createDevice({ 'keyring:quillet': JSON.stringify({ vault, current: '' }) });
}

/** An empty wallet with a master password, unlocked. */
export async function openWallet(device = createWalletDevice()): Promise<TestPage> {
  const page = openPage(device);
  await page.status('crypto_ready');
  await page.ask('pri(keyring.unlock)', { password: PASSWORD });
  return page;
}
