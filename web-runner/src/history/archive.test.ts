import { createWalletDevice, openWallet } from '../testing/openWallet';
import { type Device, openPage, type TestPage } from '../testing/testPage';

const CHAIN = 'halvernDevelopment';
const COUNT = 450;

const settle = () => new Promise(setImmediate);

/** A wallet that has made many payments from its first account, the last of them to its second one. */
async function createPayer() {
  const device = createWalletDevice();
  const page = await openWallet(device);
  const types = ['sr25519' as const];
  const create = async (name: string) =>
    Object.values(await page.ask('pri(accounts.create.substrate.silent)', { name, isAllowed: true, types }))[0]!;
  const [address, friend] = [await create('One'), await create('Two')];
  const payments = Array.from({ length: COUNT }, (_, index) => ({
    item: {
      chain: CHAIN,
      address,
      from: address,
      to: index % 100 === 0 ? friend : '',
      direction: 'send',
      type: 'transfer.token',
      status: 'success',
      time: 1.7e12 + index,
      transactionId: `${index}`,
    },
    trace: { hash: '' },
    marks: [],
    isOpen: false,
  }));
  device.local.set('transactions', JSON.stringify(payments));
  device.copy.latest = null;
  return { device, address, friend };
}

async function readHistory(page: TestPage, address: string, most = 1000): Promise<number[]> {
  const { items } = await page.ask('pri(transaction.history.subscribe)', { address, chain: CHAIN, most });
  return items.map(({ transactionId }) => Number(transactionId)).toSorted((a, b) => b - a);
}

const copyOf = ({ local, copy, large }: Device): Device => ({
  local: new Map(local),
  copy: { ...copy },
  large: new Map(large),
});

const all = Array.from({ length: COUNT }, (_, index) => COUNT - 1 - index);

test('the history is complete, whenever a page dies while older payments move into the database', async () => {
  const { device, address } = await createPayer();
  for (let writes = 2; writes < 10; writes++) {
    const world = copyOf(device);
    openPage(world, writes);
    await settle();
    expect(await readHistory(openPage(world), address)).toEqual(all);
  }
});

test('both accounts of an old payment show it, the newest come first, and they go with their account', async () => {
  const { device, address, friend } = await createPayer();
  const page = openPage(device);
  await page.status('crypto_ready');
  await settle();
  expect(JSON.parse(device.local.get('transactions')!)).toHaveLength(300);
  expect(await readHistory(page, address, 320)).toEqual(all.slice(0, 320));
  expect(await readHistory(page, friend)).toEqual([400, 300, 200, 100, 0]);

  // They travel in the backup.
  const restored = openPage(createWalletDevice(), Infinity, Infinity);
  await restored.status('require_restore');
  await restored.ask('mobile(storage.restore)', await page.ask('mobile(storage.backup)', {}));
  expect(await readHistory(restored, address)).toEqual(all);

  await page.ask('pri(accounts.forget)', { address, lockAfter: false });
  await settle();
  expect([...device.large.keys()].filter((key) => key.includes(address))).toEqual([]);
  expect(await readHistory(page, friend)).toEqual([400, 300, 200, 100, 0]); // it was paid all the same
});
