/*
 * Drives the address book through the messages that the app itself sends, each test on a wallet of
 * its own. Together the tests pin down which addresses count as the same entry, and which never
 * become one.
 */
import { openWallet } from '../testing/openWallet';

const ALICE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The same account as `ALICE`, written with Polkadot's prefix in place of the generic one.
 */
const ALICE_ON_POLKADOT = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const BITCOIN = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

test('one entry for each address, whatever way it is written', async () => {
  const page = await openWallet();
  const read = async () => (await page.ask('pri(accounts.subscribeAddresses)', {})).addresses;
  // Subscribes under a fixed id, so that the pushes to it can be counted.
  await page.send({ id: 'feed', message: 'pri(accounts.subscribeAddresses)', request: {} });
  const before = page.answersTo('feed').length;

  await page.ask('pri(accounts.saveRecent)', { accountId: ALICE_ON_POLKADOT, chain: 'polkadot' });
  await page.ask('pri(accounts.saveRecent)', { accountId: ALICE, chain: 'polkadot' });
  expect(page.answersTo('feed')).toHaveLength(before + 1); // the repeat pushes nothing
  expect(await read()).toEqual([{ address: ALICE, name: '', isRecent: true, recentChainSlugs: ['polkadot'] }]);

  await page.ask('pri(accounts.editContact)', { address: ALICE, meta: { name: 'Alice' } });
  // A save for a contact with a name adds the chain to that entry: it makes no second one, and
  // doesn't mark it as recent again.
  await page.ask('pri(accounts.saveRecent)', { accountId: ALICE, chain: 'kusama' });
  // This kind of address may be written in capitals throughout; the entry comes back in small
  // letters.
  await page.ask('pri(accounts.editContact)', { address: BITCOIN.toUpperCase(), meta: { name: 'Coins' } });
  expect(await read()).toEqual([
    { address: ALICE, name: 'Alice', recentChainSlugs: ['polkadot', 'kusama'] },
    { address: BITCOIN, name: 'Coins', recentChainSlugs: [] },
  ]);

  await page.ask('pri(accounts.deleteContact)', { address: ALICE_ON_POLKADOT });
  expect((await read()).map(({ address }) => address)).toEqual([BITCOIN]);
});

test('neither an invalid address nor an account of the wallet becomes a recent entry', async () => {
  const page = await openWallet();
  const made = await page.ask('pri(accounts.create.substrate.silent)', {
    name: '',
    isAllowed: true,
    types: ['sr25519'],
  });
  // An account of the wallet is passed over without an error, whereas the invalid address below is
  // refused with one.
  await page.ask('pri(accounts.saveRecent)', { accountId: made.sr25519! });
  await expect(page.ask('pri(accounts.saveRecent)', { accountId: `${BITCOIN}x` })).rejects.toThrow(
    'not a valid address',
  );
  expect(await page.ask('pri(accounts.subscribeAddresses)', {})).toEqual({ addresses: [] });
});
