import { Keyring } from '@polkadot/keyring';
import { u8aToHex } from '@polkadot/util';
import { cryptoWaitReady } from '@polkadot/util-crypto';
import { expect, test } from './journey.ts';

/** What an earlier version has stored: each account lies there as a backup file with a password of its own. */
async function storeOldAccounts(names: string[]): Promise<string> {
  await cryptoWaitReady();
  const keyring = new Keyring({ type: 'sr25519' });
  const records = names.map((name, index) => {
    const pair = keyring.addFromUri(`//${name}`, { name, whenCreated: index + 1 });
    return [`account:${u8aToHex(pair.publicKey)}`, JSON.stringify(pair.toJson(`${name}-1234`))];
  });
  return JSON.stringify(Object.fromEntries(records));
}

test('accounts from before the master password are moved to it one by one, or are removed', async ({ page }) => {
  await page.addInitScript(
    (storage) => {
      if (localStorage.length > 0) return;
      localStorage.setItem('fast-store:backup-localstorage', `'${storage}`);
      localStorage.setItem('fast-store:backup-data-for-android', 'true');
    },
    await storeOldAccounts(['Alice', 'Bob', 'Charlie']),
  );
  const field = page.locator('input[type=password]');
  const next = page.getByRole('button', { name: 'Next' });
  const migrate = async (password: string) => {
    await field.fill(password);
    await next.click();
  };
  await page.goto('/');
  await page.getByRole('button', { name: 'Create master password' }).click();
  await page.getByPlaceholder('Enter password').fill('secret1');
  await page.getByPlaceholder('Confirm password').fill('secret1');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Apply master password now' }).click();

  await expect(page.getByText('01/03')).toBeVisible();
  await migrate('Alice-1234');
  await expect(page.getByText('02/03')).toBeVisible();
  await migrate('forgotten');
  await page.getByText('Forget this account').click();
  await page.getByRole('button', { name: 'Delete' }).click();

  await expect(page.getByText('02/02')).toBeVisible();
  await migrate('Charlie-1234');
  await expect(page.getByText('You’re all done!')).toBeVisible();
  await expect(page.getByText('Bob')).toBeHidden();
  await page.getByRole('button', { name: 'Finish' }).click();
  await expect(page.getByText('Invite')).toBeVisible();
});
