import type { SignClient } from '@walletconnect/sign-client';
import { isRecord } from '@/base/isRecord';

type Client = Awaited<ReturnType<typeof SignClient.init>>;

const DAY = 24 * 3600;
/** In seconds, for what the client itself would keep for `CLIENTS_TIME`. */
const LONGEST_TIME = 7 * DAY;
const CLIENTS_TIME = 30 * DAY;
/** In characters, for all requests together. */
const ROOM = 500_000;
/** Of one connection. */
const MOST_MESSAGES = 500;
/** In characters: after this much has come in it is time to tidy up. A short message costs its part, too. */
const INTERVAL = 250_000;
const MESSAGE_COST = 500;

/**
 * What a dApp may ask a wallet for. The client would also do what is only for dApps to answer: it would let them rewrite
 * their sessions, and make keys for them.
 */
const askable = new Set<unknown>([
  'wc_pairingDelete',
  'wc_pairingPing',
  'wc_sessionPropose',
  'wc_sessionRequest',
  'wc_sessionPing',
  'wc_sessionExtend',
  'wc_sessionDelete',
]);

/** Forgets old requests, and the oldest ones where they are too long together; what waits for the user goes last. */
function tidyRequests({ core: { history, expirer }, pendingRequest, proposal }: Client): void {
  const all = history.values;
  const isWaiting = ({ id }: (typeof all)[number]) => proposal.map.has(id) || pendingRequest.map.has(id);
  const end = Date.now() / 1000 + CLIENTS_TIME - LONGEST_TIME;
  const lengths = [...all.filter((each) => !isWaiting(each)), ...all.filter(isWaiting)].map(
    (record) => [record, JSON.stringify(record).length] as const,
  );
  let total = lengths.reduce((sum, [, length]) => sum + length, 0);
  for (const [{ id, expiry = 0 }, length] of lengths) {
    if (total <= ROOM && expiry >= end) continue;
    history.records.delete(id);
    total -= length;
  }
  history.delete(''); // has the client write down what is left
  for (const store of [proposal, pendingRequest]) {
    for (const id of store.keys) {
      if (history.records.has(id)) continue;
      expirer.del(id);
      void store.delete(id, { code: 0, message: 'Forgotten' });
    }
  }
}

/** The client knows by their hashes which messages come twice. A time takes the place of their texts. */
function tidyMessages(tracker: Client['core']['relayer']['messages']): void {
  const now = Date.now();
  for (const [topic, texts] of tracker.messages) {
    const inWork = tracker.messagesWithoutClientAck.get(topic) ?? {};
    const hashes = Object.keys(texts);
    for (const [index, hash] of hashes.entries()) {
      const time = /^\d{13}$/.test(texts[hash]!) ? Number(texts[hash]) : now;
      const isOver = index < hashes.length - MOST_MESSAGES || time < now - LONGEST_TIME * 1000;
      // The client could make nothing of what was there the last time already.
      if (isOver || time !== now) delete inWork[hash];
      if (isOver) delete texts[hash];
      else texts[hash] = String(time);
    }
  }
  void tracker.del(''); // has the client write down what is left
}

/** Keeps a dApp from filling the client, which stores all that it is sent, and for a month. */
export function limitClient(client: Client): void {
  const { crypto, relayer } = client.core;
  const tidy = () => {
    tidyRequests(client);
    tidyMessages(relayer.messages);
  };
  const decode = crypto.decode.bind(crypto);
  let received = 0;
  // Every message comes by here.
  crypto.decode = async (topic, message, options) => {
    received += message.length + MESSAGE_COST;
    if (received > INTERVAL) {
      received = 0;
      tidy();
    }
    const payload = await decode(topic, message, options);
    // It is nothing at all when the keys don't fit.
    if (!isRecord(payload) || !('method' in payload) || askable.has(payload.method)) return payload;
    await relayer.messages.ack(topic, message);
    throw new Error('dApps may not ask for this');
  };
  tidy();
}
