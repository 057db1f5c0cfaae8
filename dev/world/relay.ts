import { type WebSocket, WebSocketServer } from 'ws';

/** What one side of a connection leaves for the other under a topic. The relay can't read the message. */
interface Letter {
  topic: string;
  message: string;
  tag: number;
  from: string;
  until: number;
  /** The clients that have confirmed it. */
  seen: Set<string>;
}

interface Client {
  id: string;
  socket: WebSocket;
  topics: Set<string>;
  /** Letters on their way to it, by the ids of their deliveries. */
  waiting: Map<number, Letter>;
}

/** The parameters that the known methods read. */
interface Parameters {
  topic: string;
  topics: string[];
  message: string;
  tag: number;
  ttl?: number;
  pairingTopic: string;
  sessionTopic: string;
  sessionProposal: string;
  sessionProposalResponse: string;
  sessionSettlementRequest: string;
}

/**
 * The relay between WalletConnect's clients: mailboxes by topic. A letter waits until it has reached the other side or
 * its time is over.
 */
export async function startRelay(port: number, letters: Letter[] = []) {
  const clients = new Set<Client>();
  let count = 0;

  function deliver({ id: reader, socket, topics, waiting }: Client, letter: Letter) {
    const { topic, message, tag, from, until, seen } = letter;
    const isKnown = seen.has(reader) || [...waiting.values()].includes(letter);
    if (isKnown || from === reader || !topics.has(topic) || until < Date.now()) return;
    const id = Date.now() * 1000 + (count++ % 1000);
    waiting.set(id, letter);
    const data = { topic, message, publishedAt: Date.now(), tag };
    socket.send(JSON.stringify({ id, jsonrpc: '2.0', method: 'irn_subscription', params: { id: topic, data } }));
  }

  function subscribe(client: Client, topic: string) {
    client.topics.add(topic);
    setTimeout(() => letters.forEach((letter) => deliver(client, letter)));
    return topic; // serves as the subscription's id
  }

  function publish(
    { id: from }: Client,
    { topic, message, tag, ttl = 300 }: Pick<Letter, 'topic' | 'message' | 'tag'> & { ttl?: number },
  ) {
    const letter = { topic, message, tag, from, until: Date.now() + ttl * 1000, seen: new Set<string>() };
    letters.push(letter);
    for (const other of clients) deliver(other, letter);
    return true;
  }

  const nothing = () => ({ messages: [], hasMore: false });
  const methods: Record<string, (client: Client, parameters: Parameters) => unknown> = {
    irn_subscribe: (client, { topic }) => subscribe(client, topic),
    irn_batchSubscribe: (client, { topics }) => topics.map((topic) => subscribe(client, topic)),
    irn_unsubscribe: ({ topics }, { topic }) => topics.delete(topic) || true,
    irn_publish: publish,
    irn_fetchMessages: nothing,
    irn_batchFetchMessages: nothing,
    wc_proposeSession(client, { pairingTopic, sessionProposal }) {
      subscribe(client, pairingTopic);
      return publish(client, { topic: pairingTopic, message: sessionProposal, tag: 1100 });
    },
    wc_approveSession(client, { sessionTopic, pairingTopic, sessionProposalResponse, sessionSettlementRequest }) {
      subscribe(client, sessionTopic);
      publish(client, { topic: pairingTopic, message: sessionProposalResponse, tag: 1101 });
      return publish(client, { topic: sessionTopic, message: sessionSettlementRequest, tag: 1102 });
    },
  };

  const server = new WebSocketServer({ host: 'localhost', port, maxPayload: 1 << 20 });
  server.on('connection', (socket, { url = '' }) => {
    // A client names itself in its login, which nobody checks here.
    const [, login = ''] = (new URL(url, 'ws://relay').searchParams.get('auth') ?? '').split('.');
    const { iss: id } = JSON.parse(Buffer.from(login, 'base64url').toString() || '{}') as { iss?: string };
    if (!id) {
      socket.close(3000, 'Unauthorized');
      return;
    }

    const client: Client = { id, socket, topics: new Set(), waiting: new Map() };
    clients.add(client);
    socket.on('close', () => clients.delete(client));
    socket.on('message', (data: Buffer) => {
      const call = JSON.parse(data.toString()) as { id: number; method?: string; params: Parameters };
      if (!call.method) {
        // the answer to a delivery
        client.waiting.get(call.id)?.seen.add(id);
        client.waiting.delete(call.id);
        return;
      }
      const result = methods[call.method]?.(client, call.params);
      const answer = result === undefined ? { error: { code: -32601, message: 'Method not found' } } : { result };
      socket.send(JSON.stringify({ id: call.id, jsonrpc: '2.0', ...answer }));
    });
  });
  await new Promise<void>((resolve, reject) => server.on('listening', resolve).on('error', reject));
  /** Cuts all lines. Letters handed in again outlive it, as those of a real relay do. */
  const close = () =>
    new Promise<Letter[]>((resolve) => {
      server.close(() => resolve(letters));
      for (const { socket } of clients) socket.terminate();
    });
  return { close };
}
