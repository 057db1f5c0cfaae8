import { createRename } from './createRename';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function setUp(send: (name: string) => Promise<unknown> = async () => true) {
  const sent: string[] = [];
  const view = { isSaving: false };
  const rename = createRename(
    (name) => {
      sent.push(name);
      return send(name);
    },
    (isSaving) => (view.isSaving = isSaving),
  );
  return { rename, sent, view };
}

test('a name is sent once, when the typing has paused', async () => {
  const { rename, sent, view } = setUp();
  for (const name of ['A', 'Ad', 'Ada']) {
    rename.type(name);
    await jest.advanceTimersByTimeAsync(299);
  }
  expect(sent).toEqual([]);
  expect(view.isSaving).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(sent).toEqual(['Ada']);
  expect(view.isSaving).toBe(false);
});

test('the return key sends at once, and nothing follows', async () => {
  const { rename, sent } = setUp();
  rename.type('Ada');
  await jest.advanceTimersByTimeAsync(100);
  rename.save('Ada');
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual(['Ada']);
});

test('a late refusal of an older name does not end the newer one', async () => {
  const older = Promise.withResolvers<void>();
  const newer = Promise.withResolvers<void>();
  const { rename, view } = setUp((name) => (name === 'Ada' ? older : newer).promise);
  rename.save('Ada');
  rename.save('Ada L.');
  older.reject(new Error('refused'));
  await jest.advanceTimersByTimeAsync(0);
  expect(view.isSaving).toBe(true);
  newer.resolve();
  await jest.advanceTimersByTimeAsync(0);
  expect(view.isSaving).toBe(false);
});
