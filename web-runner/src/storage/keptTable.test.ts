/*
 * Runs the kept table over a stub of the database, once with a read that ends when the test says
 * so and once with one that fails.
 */
import { createState } from '../state/observable';
import { feed } from '../transport/feed';
import type { Database } from './database';
import { createKeptTable } from './keptTable';

test('a table begins with the rows of the last run, and its feed says nothing before they are there', async () => {
  const stored: Record<string, unknown> = { stakes: { ada: 1, bob: 2 } };
  // The read hangs until this is set, so rows can be put before the stored ones are there.
  const disk = createState(false);
  const database = {
    get: (name) => new Promise((resolve) => disk.watch(() => resolve(stored[name]))),
    set: async (name, value) => void (stored[name] = value),
  } as Partial<Database> as Database;
  const table = createKeptTable<number>(database, 'stakes');
  const push = jest.fn();
  const answer = feed(table.rows, () => table.wasRead)({}, { id: '', onCancel: jest.fn(), push });
  // Put before the read ends, so it counts as newer: bob stays 3 against the stored 2, while ada
  // comes from the database.
  table.put('bob', 3);
  await new Promise(setImmediate);
  expect(push).not.toHaveBeenCalled();

  disk.set(true);
  expect(await answer).toEqual({ ada: 1, bob: 3 });
  expect(push.mock.calls).toEqual([[{ ada: 1, bob: 3 }]]);
  table.drop((_, key) => key === 'ada');
  await new Promise(setImmediate);
  expect(stored).toEqual({ stakes: { bob: 3 } });
  expect(push).toHaveBeenLastCalledWith({ bob: 3 });
});

test('what could not be read is not written over', async () => {
  const set = jest.fn();
  const get = () => Promise.reject(new Error('The request took too long'));
  const table = createKeptTable<number>({ get, set } as Partial<Database> as Database, 'stakes');
  await table.wasRead;
  table.put('ada', 1);
  await new Promise(setImmediate);
  // The row is in memory, but the failed read ended before the table was watched for writing.
  expect([table.rows.get(), set.mock.calls]).toEqual([{ ada: 1 }, []]);
});
