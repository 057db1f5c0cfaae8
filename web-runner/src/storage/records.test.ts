import type { DurableCopy, Snapshot } from './durableCopy';
import { openRecords, type PageStorage } from './records';

const noCopy: DurableCopy = { read: async () => null, write: async () => undefined };

/** A local storage that takes so many characters, of a page that dies after so many writes. */
function createStorage(content: Map<string, string>, room = Infinity, life = { writesLeft: Infinity }): PageStorage {
  const isAlive = () => life.writesLeft-- > 0;
  return {
    get length() {
      return content.size;
    },
    key: (index) => [...content.keys()][index] ?? null,
    getItem: (key) => content.get(key) ?? null,
    removeItem(key) {
      if (isAlive()) content.delete(key);
    },
    setItem(key, text) {
      const next = new Map(content).set(key, text);
      if ([...next].flat().join('').length > room) throw new Error('The storage is full');
      if (isAlive()) content.set(key, text);
    },
  };
}

const before = { one: 'x'.repeat(30), two: 'x'.repeat(30), revision: '1' };
const changes = { one: null, two: 'y'.repeat(60), three: 'y'.repeat(30) };
const after = { two: changes.two, three: changes.three };

const read = (content: Map<string, string>) => {
  const { revision: _, ...rest } = Object.fromEntries(content);
  return rest;
};

test('however full the storage is, a change is made whole or not at all', async () => {
  const outcomes = new Set<boolean>();
  for (let room = 80; room < 400; room++) {
    const content = new Map(Object.entries(before));
    const records = await openRecords(createStorage(content, room), noCopy);
    const isMade = await Promise.resolve()
      .then(() => records.commit(changes))
      .then(
        () => true,
        () => false,
      );
    expect(read(content)).toEqual(isMade ? after : { one: before.one, two: before.two });
    outcomes.add(isMade);
  }
  expect(outcomes.size).toBe(2);
});

test('in a full storage, too, a page that dies leaves a change whole or not made', async () => {
  const text = (letter: string, length: number) => JSON.stringify(letter.repeat(length));
  const old = { one: text('x', 30), two: text('x', 30) };
  const next = { one: null, two: text('y', 60), three: text('y', 30) };
  const outcomes = new Set<boolean>();
  for (let room = 80; room < 450; room += 3) {
    for (let writes = 0; writes < 14; writes++) {
      const content = new Map(Object.entries({ ...old, revision: '1' }));
      const snapshot = { revision: 1, content: Object.fromEntries(content) };
      const life = { writesLeft: Infinity };
      const copy = { read: async () => snapshot, write: async () => undefined };
      const records = await openRecords(createStorage(content, room, life), copy);
      life.writesLeft = writes;
      await Promise.resolve()
        .then(() => records.commit(next))
        .catch(() => undefined);
      await openRecords(createStorage(content, room), copy);
      expect([old, { two: next.two, three: next.three }]).toContainEqual(read(content));
      outcomes.add(content.has('one'));
    }
  }
  expect(outcomes.size).toBe(2);
});

test('a change that was cut off in a full storage is completed at the next start', async () => {
  const journal = JSON.stringify({ ...changes, revision: '2' });
  const content = new Map(Object.entries({ ...before, journal }));
  const room = [...content].flat().join('').length;
  await openRecords(createStorage(content, room), noCopy);
  expect(read(content)).toEqual(after);
});

test('a journal that cannot be read does not keep the wallet from opening', async () => {
  const content = new Map(Object.entries({ ...before, journal: '{"one":' }));
  expect((await openRecords(createStorage(content), noCopy)).get('one')).toBe(before.one);
});

test('a change after a restore counts as newer than the backup, whatever the clock says', async () => {
  const content = new Map<string, string>();
  const records = await openRecords(createStorage(content), noCopy);
  const inTheFuture = Date.now() + 1e9;
  records.restore({ one: 'x', revision: String(inTheFuture) });
  await records.commit({ one: 'y' });
  expect(Number(content.get('revision'))).toBeGreaterThan(inTheFuture);
});

test('what was made twice of one older storage is told apart, whatever the clock says', async () => {
  const old = { one: '1', two: '2', revision: String(Date.now() + 1e9) };
  const [content, other] = [new Map(Object.entries(old)), new Map(Object.entries(old))];
  jest.spyOn(Math, 'random').mockReturnValueOnce(0.2).mockReturnValueOnce(0.6); // equal ones are rare, but not impossible
  let latest: Snapshot | null = null;
  const copy = { read: async () => latest, write: async (snapshot: Snapshot) => void (latest = snapshot) };
  await (await openRecords(createStorage(content), noCopy)).commit({ one: null });
  await (await openRecords(createStorage(other), copy)).commit({ two: null });
  await openRecords(createStorage(content), copy);
  expect([{ one: '1' }, { two: '2' }]).toContainEqual(read(content));
});
