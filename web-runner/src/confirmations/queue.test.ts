import { type Approval, createQueue, FinalError, type Queue } from './queue';

const ask = (
  queue: Queue,
  approve: (approval: Approval) => Promise<string> | string,
  url = 'https://shop.example/a',
  asker?: string,
) =>
  queue.ask({
    asker,
    kind: 'addTokenRequest',
    record: {
      url,
      isInternal: false,
      payload: {
        contractAddress: '0x1',
        originChain: 'x',
        type: 'ERC20',
        name: '',
        symbol: '',
        decimals: 1,
        slug: '',
      },
    },
    approve,
  });

const idsIn = (queue: Queue) => Object.keys(queue.confirmations.get().addTokenRequest);

test('an approval runs once at a time, and a failed one leaves the request for another try', async () => {
  const queue = createQueue();
  let fail = true;
  const approve = jest.fn(async () => {
    await Promise.resolve();
    if (fail) throw new Error('Unlock the wallet first');
    return 'done';
  });
  const answer = ask(queue, approve);
  const [id = ''] = idsIn(queue);

  const first = queue.approve('addTokenRequest', id);
  await expect(queue.approve('addTokenRequest', id)).rejects.toThrow('carried out');
  await expect(first).rejects.toThrow('Unlock the wallet first');
  expect(idsIn(queue)).toEqual([id]);

  fail = false;
  await queue.approve('addTokenRequest', id);
  await expect(answer).resolves.toBe('done');
  expect(approve).toHaveBeenCalledTimes(2);
  expect(idsIn(queue)).toEqual([]);
  await expect(queue.approve('addTokenRequest', id)).rejects.toThrow('no longer waiting');
});

test('a refusal counts until the first step that cannot be undone', async () => {
  const queue = createQueue();
  const steps: (() => void)[] = [];
  const sent: string[] = [];
  const send = async ({ begin }: Approval) => {
    await new Promise<void>((resolve) => steps.push(resolve));
    begin();
    sent.push('sent');
    await new Promise<void>((resolve) => steps.push(resolve));
    return 'hash';
  };

  const refused = ask(queue, send);
  const [first = ''] = idsIn(queue);
  const tried = queue.approve('addTokenRequest', first);
  queue.refuse('addTokenRequest', first);
  await expect(refused).rejects.toThrow('Rejected by user');
  steps.shift()?.();
  await expect(tried).rejects.toThrow('no longer waiting');
  expect(sent).toEqual([]);

  const kept = ask(queue, send);
  const [second = ''] = idsIn(queue);
  const approved = queue.approve('addTokenRequest', second);
  steps.shift()?.();
  await Promise.resolve();
  await Promise.resolve();
  expect(() => queue.refuse('addTokenRequest', second)).toThrow('carried out');
  steps.shift()?.();
  await approved;
  await expect(kept).resolves.toBe('hash');
});

test('a final error ends the request for both sides, and a site can have ten waiting', async () => {
  const queue = createQueue();
  const answers = Array.from({ length: 10 }, () =>
    ask(queue, () => {
      throw new FinalError('nonce too low');
    }),
  );
  await expect(ask(queue, () => '', 'https://shop.example/b')).rejects.toThrow('Too many requests');
  void ask(queue, () => '', 'https://other.example');
  const [id = ''] = idsIn(queue);
  await expect(queue.approve('addTokenRequest', id)).rejects.toThrow('nonce too low');
  await expect(answers[0]).rejects.toThrow('nonce too low');
  expect(idsIn(queue)).toHaveLength(10);
});

test('a site that is refused three times in a row asks nothing for a minute, whatever it is called', async () => {
  jest.useFakeTimers();
  const queue = createQueue();
  const yes = () => 'done';
  const askAs = async (host: string, asker?: string) => {
    const answer = ask(queue, yes, `https://${host}`, asker).catch((error: Error) => error.message);
    await Promise.resolve();
    return { answer, id: idsIn(queue).at(-1) ?? '' };
  };
  const refuse = async (host: string, asker?: string) => queue.refuse('addTokenRequest', (await askAs(host, asker)).id);

  await refuse('evil.example');
  await refuse('a.evil.example');
  await queue.approve('addTokenRequest', (await askAs('evil.example')).id);
  const { answer: second } = await askAs('c.evil.example');
  for (const host of ['evil.example', 'a.evil.example:8080', 'b.evil.example.']) await refuse(host);
  await expect(second).resolves.toBe('Too many requests');
  expect(queue.restingSite.get().site).toBe('');
  for (const host of ['d.evil.example', 'e.evil.example'])
    await expect((await askAs(host)).answer).resolves.toBe('Too many requests');
  // The user hears of it once.
  expect(queue.restingSite.get()).toEqual({ site: 'd.evil.example', until: Date.now() + 60_000 });

  // An address that a dApp elsewhere only claims counts for nothing.
  for (const host of ['shop.example', 'bank.example', 'lamps.example']) await refuse(host, 'topic');
  await expect((await askAs('new.example', 'topic')).answer).resolves.toBe('Too many requests');
  await refuse('shop.example');

  jest.advanceTimersByTime(60_000);
  await refuse('evil.example');
  jest.useRealTimers();
});

test('what waits for one site has a total length', async () => {
  const queue = createQueue();
  const path = 'x'.repeat(6_000_000);
  void ask(queue, () => '', `https://shop.example/${path}`);
  void ask(queue, () => '', `https://shop.example/${path}`);
  await expect(ask(queue, () => '', `https://shop.example/${path}`)).rejects.toThrow('Too many requests');
  void ask(queue, () => '', `https://other.example/${path}`);
  expect(idsIn(queue)).toHaveLength(3);
});

test('the transaction’s record comes before its request and goes after it', async () => {
  const queue = createQueue();
  const seen: string[] = [];
  const note = () => {
    const [requests, records] = [queue.listOf('signingRequest').get(), queue.transactions.get()];
    seen.push(`${requests.length} requests, ${Object.keys(records).length} records`);
  };
  queue.listOf('signingRequest').watch(note);
  queue.transactions.watch(note);
  const answer = queue.ask({
    kind: 'signingRequest',
    record: { url: '', isInternal: true, account: {} as never, hashPayload: '', request: {} as never },
    transaction: {
      extrinsicType: 'transfer.balance',
      chain: 'halvern',
      address: '5',
      data: { from: '5', to: '', value: '1', tokenSlug: 'x' },
    },
    approve: (_approval, id) => id,
  });
  const [request] = queue.listOf('signingRequest').get();
  await queue.approve('signingRequest', request?.id ?? '');
  await expect(answer).resolves.toBe(request?.id);
  expect(seen).toEqual([
    '0 requests, 1 records',
    '1 requests, 1 records',
    '0 requests, 1 records',
    '0 requests, 0 records',
  ]);
});
