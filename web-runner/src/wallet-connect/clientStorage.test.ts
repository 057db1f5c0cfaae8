import type { Database } from '../storage/database';
import type { Records } from '../storage/records';
import { createClientStorage } from './clientStorage';

test('what comes in is written at once, but a dApp that sends faster than the phone writes fills no queue', async () => {
  const writes: { text: unknown; finish: () => void }[] = [];
  const database: Partial<Database> = {
    get: async () => undefined,
    set: (_key, text) => new Promise((finish) => writes.push({ text, finish })),
  };
  const storage = await createClientStorage({} as Records, database as Database);
  const receive = async (message: string) => {
    await storage.setItem('wc//messages_withoutClientAck', message);
    await Promise.resolve();
  };
  for (const message of ['one', 'two', 'three']) await receive(message);
  expect(writes).toMatchObject([{ text: expect.stringContaining('one') }]);
  writes[0]?.finish();
  await new Promise((resolve) => setImmediate(resolve));
  expect(writes.slice(1)).toMatchObject([{ text: expect.stringContaining('three') }]);
});
