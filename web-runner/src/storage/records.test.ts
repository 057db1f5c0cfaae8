/*
 * Runs the records over a fake local storage with limited room and a limited number of writes,
 * beside a stub of the copy on disk. Many tests make a change and then open the records again over
 * the same map, as the next page would. The map outlives the storage object around it, so a page
 * that dies loses the writes still to come and nothing else.
 */
import type { DurableCopy, Snapshot } from './durableCopy';
import { openRecords, type PageStorage, type Records } from './records';

const noCopy: DurableCopy = { read: async () => null, write: async () => undefined };
/** A database that takes nothing more. */
const copyOf = (snapshot: Snapshot | null): DurableCopy => ({
  read: async () => snapshot,
  write: async () => undefined,
});

/** A local storage that takes this many characters, of a page that dies after this many writes. */
function createStorage(content: Map<string, string>, room = Infinity, life = { writesLeft: Infinity }): PageStorage {
  // True for as many calls as there are writes left. After that writes are dropped without an
  // error, so the code under test runs on as if they had worked.
  const isAlive = () => life.writesLeft-- > 0;
  return {
    get length() {
      return content.size;
    },
    key: (index) => [...content.keys()][index] ?? null,
    getItem: (key) => content.get(key) ?? null,
    removeItem(key) {
      if (content.has(key) && isAlive()) content.delete(key);
    },
    setItem(key, text) {
      // Measures keys and texts as they would be after the write, so a replaced text counts once.
      // Too much throws before a write is used up.
      const next = new Map(content).set(key, text);
      if ([...next].flat().join('').length > room) throw new Error('The storage is full');
      if (isAlive()) content.set(key, text);
    },
  };
}

const open = (storage: PageStorage, copy = noCopy, onOutdated = () => {}) => openRecords(storage, copy, onOutdated);

function read(records: Records): Record<string, string | null> {
  // The revision is left out: a commit makes it from the clock and a random fraction.
  const keys = records.keys().filter((key) => key !== 'revision');
  return Object.fromEntries(keys.map((key) => [key, records.get(key)]));
}

/** Returns whether it succeeded. */
const attempt = async (work: () => unknown) => {
  try {
    await work();
    return true;
  } catch {
    return false;
  }
};

const KEYRING = 'keyring:quillet';
const before = { one: 'x'.repeat(30), [KEYRING]: 'x'.repeat(30) };
const changes = { one: null, [KEYRING]: 'y'.repeat(60), three: 'y'.repeat(30) };
const after = { [KEYRING]: changes[KEYRING], three: changes.three };

test('however full the storage is, a change is made completely or not at all, for this page and the next', async () => {
  const outcomes = new Set<boolean>();
  // The old content takes 87 characters, the journal about 170 more. Below some 260 the journal
  // does not fit and nothing changes. Up to some 310 it fits, but not all new texts beside it: the
  // journal stays and the change counts.
  for (let room = 80; room < 400; room++) {
    const content = new Map(Object.entries({ ...before, revision: '1' }));
    const records = await open(createStorage(content, room));
    const isMade = await attempt(() => records.commit(changes));
    expect(read(records)).toEqual(isMade ? after : before);
    expect(read(await open(createStorage(content, room)))).toEqual(isMade ? after : before);
    outcomes.add(isMade);
  }
  // Both outcomes must occur, or the range of rooms has missed one side.
  expect(outcomes.size).toBe(2);
});

test('a page that dies leaves a change complete or not made, though nothing reaches the disk any more', async () => {
  // Older than the storage's revision 2, and never replaced, as this copy drops writes. Should a
  // commit lose the storage's revision, the next page would show these texts and fail the check.
  const older = { revision: 1, content: { one: 'older', [KEYRING]: 'older', revision: '1' } };
  const outcomes = new Set<boolean>();
  for (let room = 80; room < 450; room += 3) {
    for (let writes = 0; writes < 14; writes++) {
      const content = new Map(Object.entries({ ...before, revision: '2' }));
      const life = { writesLeft: Infinity };
      const records = await open(createStorage(content, room, life), copyOf(older));
      // Limited only after opening, so that the page dies within the commit. That takes six writes
      // at most: the journal, one removal, three texts and the journal's removal. The change
      // counts from the first on.
      life.writesLeft = writes;
      await attempt(() => records.commit(changes));
      const found = read(await open(createStorage(content, room), copyOf(older)));
      expect([before, after]).toContainEqual(found);
      outcomes.add('one' in found);
    }
  }
  expect(outcomes.size).toBe(2);
});

test('a backup is taken over if it fits at all, also when a page dies on the way', async () => {
  const backup = { [KEYRING]: 'z'.repeat(100), two: 'z'.repeat(100), three: 'z'.repeat(100) }; // of an early version
  // With its revision '0' the backup takes 332 characters: 340 holds it without a journal, 500
  // holds the journal but not all texts beside it, 1000 holds both.
  for (const room of [340, 500, 1000]) {
    for (let writes = 0; writes < 14; writes++) {
      const content = new Map(Object.entries({ one: 'x'.repeat(30), revision: '1' }));
      await attempt(async () => {
        const dying = await open(createStorage(content, room, { writesLeft: writes }));
        dying.restore(backup);
      });
      const next = await open(createStorage(content, room));
      // Without a journal the keyring is written after the other texts, so a missing one means the
      // restore has to be done again, and a present one that they are all there.
      if (next.get(KEYRING) === null) next.restore(backup);
      expect(read(next)).toEqual(backup);
      expect(read(await open(createStorage(content, room)))).toEqual(backup);
    }
  }
});

test('a journal that cannot be read does not keep the wallet from opening', async () => {
  const content = new Map(Object.entries({ ...before, journal: '{"one":' }));
  expect((await open(createStorage(content))).get('one')).toBe(before.one);
});

test('a change that was not on disk yet when its page was left gets there at the next start', async () => {
  const content = new Map(Object.entries({ ...before, revision: '1' }));
  const onDisk = new Map(content);
  let latest: Snapshot | null = { revision: 1, content: Object.fromEntries(content) };
  // This copy drops the write, so the change is in the local storage alone.
  await (await open(createStorage(content), copyOf(latest))).commit(changes);
  const copy = { read: async () => latest, write: async (snapshot: Snapshot) => void (latest = snapshot) };
  // Finds the storage newer than revision 1 and saves it. Opening does not wait for that, but this
  // stub takes the snapshot as soon as it is called.
  await open(createStorage(content), copy);
  // The browser is killed before it has written its local storage.
  expect(read(await open(createStorage(onDisk), copy))).toEqual(after);
});

test('a copy that could not be read is not replaced by what may be older', async () => {
  const write = jest.fn();
  await open(createStorage(new Map(Object.entries({ ...before, revision: '1' }))), {
    // A failed read is not the same as null: with null, the storage's revision 1 would be saved at
    // once.
    read: () => Promise.reject(new Error('The request took too long')),
    write,
  });
  expect(write).not.toHaveBeenCalled();
});

test('a change after a restore counts as newer than the backup, whatever the clock says', async () => {
  const content = new Map<string, string>();
  const records = await open(createStorage(content));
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
  await (await open(createStorage(content))).commit({ one: null });
  await (await open(createStorage(other), copy)).commit({ two: null });
  // The fractions make the second commit the newer one, so its content is taken whole. At equal
  // revisions the two would be merged, and both removed keys would be back.
  expect([{ one: '1' }, { two: '2' }]).toContainEqual(read(await open(createStorage(content), copy)));
});

test('whatever else fills the storage, keys and payments find room', async () => {
  const accounts = (text: string) =>
    Object.fromEntries(['one', 'two', 'three'].map((name) => [`account:${name}`, text.repeat(400_000)]));
  const records = await open(createStorage(new Map(), 5_000_000));
  await records.commit({ ...accounts('x'), [KEYRING]: '{}', sites: 'x'.repeat(900_000) });
  // Sites and networks together come to 1,100,013 characters, over the million for all that is not
  // vital, though the storage itself has room.
  expect(() => records.commit({ networks: 'x'.repeat(200_000) })).toThrow('The storage is full');
  expect(() => records.commit({ sites: 'x'.repeat(899_999) })).not.toThrow();
  await records.commit({ transactions: 'x'.repeat(400_000) });
  // The storage holds about 2.5 million characters by now, and the journal needs 1.2 million more:
  // that still fits into 5.
  await records.commit(accounts('y')); // under a new password
});
