import { execFileSync } from 'node:child_process';
import { localSettings, localWorld } from '../dev/world/settings.ts';
import { askEngine, createWallet, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test, type WebSocketRoute } from './journey.ts';
import { createAccounts } from './newcomer.ts';

/** A wallet whose current account is new, in front of its chats. */
async function openChats(page: Page, name: string) {
  await createWallet(page);
  const { substrate } = await createAccounts(page, name);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: substrate });
  await page.goto('/');
  await unlock(page);
  await page.evaluate(() => window.device?.openRoute('Home', { screen: 'Main', params: { screen: 'Chats' } }));
  await expect(page.getByText('No chats')).toBeVisible();
  return substrate;
}

const write = async (page: Page, text: string) => {
  await page.getByPlaceholder('Chat here').last().fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).last().tap();
};

async function readStored(one: string, other: string): Promise<string[]> {
  const answer = await fetch(`http://localhost:${localWorld.servicesPort}/chats/${one}/${other}?0`);
  const { data } = (await answer.json()) as { data: { chats: { chat: string }[] } };
  return data.chats.map(({ chat }) => chat);
}

const passphrase = `pass:${localSettings.EXPO_PUBLIC_CHAT_MESSAGE_PASSPHRASE}`;
const decipher = (input: string) =>
  execFileSync('openssl', ['enc', '-d', '-aes-256-cbc', '-md', 'md5', '-a', '-A', '-pass', passphrase], {
    input,
    encoding: 'utf8',
    stdio: ['pipe', 'pipe', 'ignore'],
  });

/** The page's way to the chat service, which can be cut. Being offline, a browser keeps the sockets that are open. */
async function tapLine(page: Page) {
  let isCut = false;
  const sockets = new Set<WebSocketRoute>();
  await page.routeWebSocket(/socket\.io/, (socket) => {
    sockets.add(socket);
    if (isCut) void socket.close();
    else socket.connectToServer();
  });
  await page.route(/socket\.io/, (route) => (isCut ? route.abort() : route.continue()));
  return {
    cut: async () => {
      isCut = true;
      for (const socket of sockets) await socket.close();
    },
    mend: () => {
      isCut = false;
    },
  };
}

test('two people write to each other, also when the line is cut for a while', async ({
  page: ada,
  otherPhone: bob,
}) => {
  // Two wallets, each opened twice.
  test.slow();
  const line = await tapLine(ada);
  const [adasAddress, bobsAddress] = await Promise.all([openChats(ada, 'Ada'), openChats(bob, 'Bob')]);

  await ada.getByRole('button', { name: 'Start chat' }).tap();
  const to = ada.getByPlaceholder('Account address');
  const start = ada.getByRole('button', { name: 'Start chat' }).last();
  for (const [text, trouble] of [
    ['', 'Recipient address is required'],
    [`0x${'ab'.repeat(32)}`, 'Invalid Recipient address'],
  ] as const) {
    await to.fill(text);
    await start.tap();
    await expect(ada.getByText(trouble)).toBeVisible();
  }
  await to.fill(bobsAddress);
  await start.tap();
  await write(ada, 'Grüße 🚀');
  await expect(ada.getByText('Grüße 🚀').last()).toBeVisible();

  await bob.getByRole('button', { name: /Grüße 🚀$/ }).tap();
  await write(bob, 'Hi Ada');
  await expect(ada.getByText('Hi Ada').last()).toBeVisible();
  expect((await readStored(adasAddress, bobsAddress)).map(decipher)).toEqual(['Grüße 🚀', 'Hi Ada']);

  await line.cut();
  await write(ada, 'Hello?');
  await write(ada, 'Still there?');
  await ada.waitForTimeout(5000);
  await expect(ada.getByText('Still there?')).toHaveCount(0);
  line.mend();
  await expect(bob.getByText('Still there?').last()).toBeVisible();
  await expect(ada.getByText('Still there?').last()).toBeVisible();
  expect((await readStored(adasAddress, bobsAddress)).slice(2).map(decipher)).toEqual(['Hello?', 'Still there?']);
});
