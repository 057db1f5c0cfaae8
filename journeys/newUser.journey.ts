import { localWorld } from '../dev/world/settings.ts';
import { unlock } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';

const services = `http://localhost:${localWorld.servicesPort}`;
const enginePage = `http://localhost:${localWorld.enginePort}`;

/** Each journey has a user of its own: anybody of this domain may sign in with the test password. */
const newEmail = () => `${crypto.randomUUID()}@orvantic.example`;

const makeTrouble = (match: string, kind: 'refused' | 'gateway' | 'none') =>
  fetch(`${services}/control/troubles`, { method: 'POST', body: JSON.stringify({ match, kind }) });

async function fillIn(page: Page, email: string, password: string) {
  await page.getByPlaceholder('Enter your email').fill(email);
  await page.getByPlaceholder('Enter your password').fill(password);
}

test('a sign-in that fails says why and keeps the form, and only one runs at a time', async ({ page }) => {
  const email = newEmail();
  const login = page.getByRole('button', { name: 'Login' });
  await page.goto('/');
  await fillIn(page, 'ada@orvantic', '12345');
  await expect(page.getByText('Please enter a valid email address')).toBeVisible();
  await expect(page.getByText('Password must be at least 6 characters')).toBeVisible();
  await expect(login).toBeDisabled();

  await fillIn(page, email, 'not-the-one');
  await login.click();
  await expect(page.getByText('Incorrect email or password')).toBeVisible();

  await fillIn(page, email, localWorld.testUser.password);
  await makeTrouble(email, 'gateway');
  await login.click();
  await expect(page.getByText('Network error. Please try again later.')).toBeVisible();
  await makeTrouble(email, 'none');

  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  let attempts = 0;
  await page.route('**/api/login', async (route) => {
    attempts += 1;
    await isAnswered;
    await route.continue();
  });
  await login.click();
  await expect(login).toBeDisabled();
  await page.getByPlaceholder('Enter your password').press('Enter');
  answer();
  await expect(page.getByText('Create a password')).toBeVisible();
  expect(attempts).toBe(1);
});

test('a new user comes to an account that outlives the loss of the engine’s storage', async ({ page, context }) => {
  const email = newEmail();
  await page.goto('/');
  await fillIn(page, email, localWorld.testUser.password);
  await page.getByRole('button', { name: 'Login' }).click();

  const [password, repeated] = [page.getByPlaceholder('Enter password'), page.getByPlaceholder('Confirm password')];
  await password.fill('12345');
  await expect(page.getByText('Password is too short')).toBeVisible();
  await password.fill('secret1');
  await repeated.fill('secret2');
  await expect(page.getByText('Passwords do not match')).toBeVisible();
  await repeated.fill('secret1');
  await page.getByRole('button', { name: 'Continue' }).click();

  // On a fast machine it is there for less than a picture: an observer sees it all the same.
  const isCreating = page.evaluate(
    () =>
      new Promise<void>((seen) => {
        const observer = new MutationObserver(() => {
          if (document.body.textContent.includes('Creating Halvern address...')) seen();
        });
        observer.observe(document.body, { childList: true, subtree: true });
      }),
  );
  await page.getByRole('button', { name: 'Create a new account' }).click();
  await isCreating;
  await expect(page.getByText('Invite')).toBeVisible();

  const requests = await (await fetch(`${services}/control/requests?${email}`)).json();
  const { body } = requests.find(({ path }: { path: string }) => path === '/api/user');
  const account = page.getByText(`(...${body.ss58Address.slice(-3)})`);
  await expect(account).toBeVisible();

  // The app has copied what the engine stores as soon as there was a new key.
  const copy = await page.evaluate(() => localStorage.getItem('fast-store:backup-localstorage') ?? '');
  expect(copy).toContain(body.ss58Address);
  const devTools = await context.newCDPSession(page);
  await devTools.send('Storage.clearDataForOrigin', { origin: enginePage, storageTypes: 'all' });
  await page.reload();
  await unlock(page, 'secret1');
  await expect(account).toBeVisible();
});
