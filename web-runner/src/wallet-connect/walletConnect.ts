import { REJECTED } from '@/base/errors/pageErrors';
import { isRecord } from '@/base/isRecord';
import { getHost } from '@/base/links/getHost';
import { WALLET_CONNECT_PROJECT_ID } from '@/base/settings';
import { cutName } from '@/base/siteLimits';
import { within } from '@/base/within';
import { isSupportWalletConnectChain } from '@/chain-registry/walletConnectChains';
import type { SessionProposal, WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import type { Networks } from '../chains/networks';
import type { Queue } from '../confirmations/queue';
import { findAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { derive, distinct } from '../state/observable';
import type { Database } from '../storage/database';
import type { Records } from '../storage/records';
import { createStoredState } from '../storage/storedState';
import { removeOldClutter } from './clientStorage';
import { type Grant, grantNamespaces, readNamespaces, withoutLostAccounts } from './namespaces';
import { type AnswerSessionRequest, toSessionError } from './sessionRequests';
import type { WalletConnectClient } from './walletConnectClient';

/** In ms: the client itself would go on for more than a minute without a line. */
const CLIENT_TIMEOUT = 20_000;
/** In ms: how often the line is looked after. */
const LINE_CHECK = 5_000;
/** In characters. Of a dApp that is connected the proposal stays, among the records that hold the keys. */
const LONGEST_PROPOSAL = 20_000;
/** In characters. Of a link that is followed nearly all gets there. */
const LONGEST_LINK = 2_000;
const MOST_DECIDED = 50;

interface Answer {
  topic: string;
  response:
    | { id: number; jsonrpc: '2.0'; result: unknown }
    | { id: number; jsonrpc: '2.0'; error: { code: number; message: string } };
}

interface Kept {
  /** What the user has granted, by topic. The client's own list is only what the dApps know. */
  sessions: Readonly<Record<string, WalletConnectSessionRecord>>;
  /** Topics of sessions that are over for the wallet; their dApps don't know it yet. */
  left: readonly string[];
  /** What the user has decided, on its way to the dApp: it outlives a restart, so that nobody signs the same twice. */
  answers: readonly Answer[];
  /** Ids of what was decided last. The client writes later that it is done, and may announce it again after a restart. */
  decided: readonly number[];
}

const nothing: Kept = { sessions: {}, left: [], answers: [], decided: [] };

interface Areas {
  records: Records;
  database: Database;
  queue: Queue;
  keyring: Keyring;
  networks: () => Networks;
  answerRequest: AnswerSessionRequest;
  openClient?: typeof loadClient;
}

const loadClient = async (records: Records, database: Database): Promise<WalletConnectClient> =>
  (await import('./walletConnectClient')).openClient(records, database);

const newId = (peersId: number) => `wallet-connect.${Date.now()}.${peersId}`;
const disconnectReason = { code: 6000, message: 'User disconnected.' };

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
const isWebAddress = (value: unknown) => /^https?:/i.test(textOf(value)) && getHost(textOf(value)) !== '';

/** The connections to dApps by WalletConnect. Its client is loaded, and the line opened, only when there is one. */
export function createWalletConnect(areas: Areas) {
  const { records, database, queue, keyring, networks, answerRequest, openClient = loadClient } = areas;
  removeOldClutter(records);
  const kept = createStoredState<Kept>(records, 'walletConnect', (value) =>
    isRecord(value) ? { ...nothing, ...value } : nothing,
  );
  const change = (next: Partial<Kept>) => kept.set({ ...kept.get(), ...next });

  /** Functions that take a question back, by the peers' ids; for requests of a session with its topic. */
  const questions = new Map<number, { topic: string; withdraw: () => void }>();
  const seenRequests = new Set(kept.get().decided);
  /** Topics of links that have been followed and wait for their proposal. */
  const links = new Set<string>();
  /**
   * Approvals on their way, by the ids of their proposals, with what the user has granted last: the line may be slower
   * than the user. And a dApp may ask for something before the wallet knows that it has got in.
   */
  const approvals = new Map<number, { grant: Grant; settled: Promise<void> }>();
  const outgoing = new Map(kept.get().answers.map((answer) => [answer.response.id, answer]));
  /** What is being sent, so that it goes out once at a time. */
  const sending = new Set<string | number>();

  const withdraw = (id: number) => questions.get(id)?.withdraw();

  function forget(topic: string): void {
    const { [topic]: gone, ...sessions } = kept.get().sessions;
    if (gone) change({ sessions });
    for (const question of questions.values()) if (question.topic === topic) question.withdraw();
  }

  // Proposals

  async function settle(client: WalletConnectClient, { id, params }: SessionProposal, grant: Grant): Promise<void> {
    // Only this much of what the dApp says about itself gets into the records.
    const { name, url, icons = [] } = params.proposer.metadata;
    const metadata = { name, url, icons, description: '' };
    await client.proposal.update(id, { proposer: { ...client.proposal.get(id).proposer, metadata } });
    const { topic } = await client.approve({ id, namespaces: grant });
    if (!questions.has(id)) {
      // Refused meanwhile. The dApp hears it when the line is looked after: by then it has taken the session in.
      change({ left: [...kept.get().left, topic] });
      return;
    }
    const namespaces = approvals.get(id)?.grant ?? grant;
    const session = { topic, peer: { metadata: { name, url } }, namespaces };
    try {
      change({ sessions: { ...kept.get().sessions, [topic]: session } });
    } catch (error) {
      void sendDisconnect(client, topic);
      throw error;
    }
    withdraw(id); // if the user had stopped waiting for it
    if (namespaces !== grant) client.update({ topic, namespaces }).catch(() => undefined);
  }

  async function approve(
    client: WalletConnectClient,
    proposal: SessionProposal,
    chosen: readonly string[],
    begin: () => void,
  ): Promise<void> {
    const { chainInfoMap } = networks().maps.get();
    const accounts = keyring.accounts
      .get()
      .filter((account) => chosen.some((address) => findAccount([account], address)));
    const grant = grantNamespaces(proposal.params, accounts, (chain) =>
      isSupportWalletConnectChain(chain, chainInfoMap),
    );
    begin();
    const { id } = proposal;
    const settled = approvals.get(id)?.settled ?? settle(client, proposal, grant).finally(() => approvals.delete(id));
    approvals.set(id, { grant, settled });
    await within(CLIENT_TIMEOUT, settled);
  }

  /** The link is used up with that: its dApp could ask again and again otherwise. */
  async function refuse(client: WalletConnectClient, id: number, topic: string, reason: unknown): Promise<void> {
    // An approval on its way can't be called back, and two answers would confuse the dApp: its session ends instead.
    await approvals.get(id)?.settled.catch(() => undefined);
    await client.reject({ id, reason: toSessionError(reason) });
    forget(topic);
    await client.core.pairing.disconnect({ topic });
  }

  async function onProposal(
    client: WalletConnectClient,
    { id, params }: Parameters<Parameters<typeof client.on<'session_proposal'>>[1]>[0],
  ): Promise<void> {
    const { pairingTopic: topic, proposer } = params;
    links.delete(topic);
    if (questions.has(id)) return; // it may be announced more than once
    const { name, url, icons } = proposer.metadata;
    const metadata = {
      name: cutName(name),
      url: textOf(url),
      icons: Array.isArray(icons) ? icons.filter(isWebAddress) : [],
    };
    try {
      // Without one the user would see the wallet's own picture, and no name.
      if (!isWebAddress(url)) throw new Error('A dApp needs a web address');
      if (JSON.stringify({ ...params, proposer: { ...proposer, metadata } }).length > LONGEST_PROPOSAL)
        throw new Error('The proposal is too long');
      const proposal: SessionProposal = {
        id,
        params: {
          expiry: params.expiryTimestamp,
          proposer: { metadata },
          requiredNamespaces: readNamespaces(params.requiredNamespaces),
          optionalNamespaces: readNamespaces(params.optionalNamespaces),
        },
      };
      await queue.ask({
        kind: 'connectWCRequest',
        id: newId(id),
        asker: topic,
        record: { isInternal: true, url: textOf(url), request: proposal },
        approve: ({ accounts = [], begin }) => approve(client, proposal, accounts, begin),
        onWithdraw: (end) => questions.set(id, { topic, withdraw: end }),
      });
      questions.delete(id);
    } catch (error) {
      questions.delete(id);
      await refuse(client, id, topic, error).catch(() => undefined); // it may have expired
    }
  }

  // Requests of sessions

  /** Refusals of the wallet's own are found again: the client keeps open requests. */
  function noteAnswers(): void {
    const answers = [...outgoing.values()].filter(
      ({ response }) => 'result' in response || response.error.message === REJECTED,
    );
    if (answers.length + kept.get().answers.length === 0) return;
    const decided = new Set([...kept.get().decided, ...answers.map(({ response }) => response.id)]);
    try {
      change({ answers, decided: [...decided].slice(-MOST_DECIDED) });
    } catch {
      // No room: they go out all the same.
    }
  }

  async function sendAnswer(client: WalletConnectClient, answer: Answer): Promise<void> {
    const { topic, response } = answer;
    const { id } = response;
    if (sending.has(id)) return;
    sending.add(id);
    try {
      if (client.session.keys.includes(topic)) {
        // The client answers only what is in its history, and that may be gone.
        client.core.history.set(topic, { id, jsonrpc: '2.0', method: 'wc_sessionRequest', params: {} });
        await client.respond({ topic, response });
      }
      outgoing.delete(id);
      noteAnswers();
    } catch {
      // It goes out when the line is back.
    } finally {
      sending.delete(id);
    }
  }

  interface PeerRequest {
    id: number;
    topic: string;
    params: { chainId: string; request: { method: string; params: unknown; expiryTimestamp?: number } };
  }

  function giveAnswer(client: WalletConnectClient, answer: Answer): Promise<void> {
    outgoing.set(answer.response.id, answer);
    noteAnswers();
    return sendAnswer(client, answer);
  }

  async function onRequest(client: WalletConnectClient, { id, topic, params }: PeerRequest): Promise<void> {
    const { chainId, request } = params;
    // A text could be of any length, and ids go into the records.
    if (typeof id !== 'number' || seenRequests.has(id) || outgoing.has(id)) return;
    seenRequests.add(id);
    const refusal = (error: unknown) => ({ id, jsonrpc: '2.0' as const, error: toSessionError(error) });
    await Promise.allSettled([...approvals.values()].map(({ settled }) => settled));
    const session = kept.get().sessions[topic];
    if (!session) return; // the wallet has left it, and is about to say so

    let isWithdrawn = false;
    let endQuestion = () => {};
    const end = () => {
      isWithdrawn = true;
      endQuestion();
    };
    questions.set(id, { topic, withdraw: end });
    const asker = {
      url: session.peer.metadata.url,
      topic,
      id: newId(id),
      requestId: `${topic}.${id}`,
      onCancel: (cleanUp: () => void) => {
        endQuestion = cleanUp;
        if (isWithdrawn) cleanUp();
      },
    };
    const response = await answerRequest(asker, session, {
      chainId,
      method: request.method,
      params: request.params,
      expiryTimestamp: request.expiryTimestamp,
    }).then((result) => ({ id, jsonrpc: '2.0' as const, result }), refusal);
    questions.delete(id);
    if (isWithdrawn && 'error' in response) return; // nobody waits for it any more
    await giveAnswer(client, { topic, response });
  }

  // The line

  async function sendDisconnect(client: WalletConnectClient, topic: string): Promise<void> {
    if (sending.has(topic)) return;
    sending.add(topic);
    try {
      if (client.session.keys.includes(topic)) await client.disconnect({ topic, reason: disconnectReason });
      change({ left: kept.get().left.filter((other) => other !== topic) });
    } catch {
      // The dApp hears it when the line is back.
    } finally {
      sending.delete(topic);
    }
  }

  function sendWaiting(client: WalletConnectClient): void {
    for (const topic of kept.get().left) void sendDisconnect(client, topic);
    for (const answer of outgoing.values()) void sendAnswer(client, answer);
  }

  function lookAfterLine(client: WalletConnectClient): void {
    const { relayer } = client.core;
    if (relayer.connected) sendWaiting(client);
    // The client gives up after some attempts, and for good after some kinds of failure.
    else if (!relayer.connecting) relayer.transportOpen().catch(() => undefined);
  }

  async function start(): Promise<WalletConnectClient> {
    if (!WALLET_CONNECT_PROJECT_ID) throw new Error('This wallet was built without access to WalletConnect');
    const client = await openClient(records, database);
    client.on('session_proposal', (proposal) => void onProposal(client, proposal));
    client.on('proposal_expire', ({ id }) => withdraw(id));
    client.on('session_request', (request) => void onRequest(client, request));
    client.on('session_request_expire', ({ id }) => withdraw(id));
    client.on('session_delete', ({ topic }) => forget(topic));
    client.on('session_expire', ({ topic }) => forget(topic));
    // What has happened to a session while the wallet was away.
    const topics = client.session.keys;
    for (const topic of Object.keys(kept.get().sessions)) if (!topics.includes(topic)) forget(topic);
    const unknown = topics.filter((topic) => !kept.get().sessions[topic]);
    if (unknown.length > 0) change({ left: [...new Set([...kept.get().left, ...unknown])] });
    for (const request of client.getPendingSessionRequests()) void onRequest(client, request);
    sendWaiting(client);
    setInterval(() => lookAfterLine(client), LINE_CHECK);
    return client;
  }

  let started: Promise<WalletConnectClient> | undefined;
  function open(): Promise<WalletConnectClient> {
    started ??= start().catch((error: unknown) => {
      started = undefined;
      throw error;
    });
    return started;
  }
  const tellDApps = () => void open().then(sendWaiting, () => undefined);

  /** The wallet is out at once, with or without a line. */
  function leave(topic: string): void {
    change({ left: [...kept.get().left, topic] });
    forget(topic);
    tellDApps();
  }

  // An account that is forgotten leaves its sessions, and with the last one the session ends.
  keyring.accounts.watch((accounts) => {
    for (const session of Object.values(kept.get().sessions)) {
      const namespaces = withoutLostAccounts(session.namespaces, accounts);
      if (JSON.stringify(namespaces) === JSON.stringify(session.namespaces)) continue;
      const { topic } = session;
      if (Object.keys(namespaces).length < Object.keys(session.namespaces).length) {
        leave(topic);
        continue;
      }
      change({ sessions: { ...kept.get().sessions, [topic]: { ...session, namespaces } } });
      void open()
        .then((client) => {
          const known = withoutLostAccounts(client.session.get(topic).namespaces, accounts);
          return client.update({ topic, namespaces: known });
        })
        .catch(() => undefined); // the wallet refuses what the dApp asks for with it
    }
  });

  const { sessions, left, answers } = kept.get();
  if (Object.keys(sessions).length + left.length + answers.length > 0) open().catch(() => undefined);

  return {
    sessions: distinct(derive(kept, (all): WalletConnectSessionRecord[] => Object.values(all.sessions))),

    /** Follows a dApp's link. Its proposal then comes into the queue. */
    async connect(uri: string): Promise<true> {
      const topic = /^wc:([^@]+)@2/.exec(uri)?.[1];
      if (!topic || uri.length > LONGEST_LINK) throw new Error('This is not a WalletConnect link');
      const client = await open();
      const { pairings } = client.core.pairing;
      const isInUse =
        (links.has(topic) && pairings.keys.includes(topic)) ||
        [...questions.values()].some((question) => question.topic === topic) ||
        client.session.getAll().some((session) => session.pairingTopic === topic && kept.get().sessions[session.topic]);
      if (isInUse) throw new Error('Pairing already exists');
      // The client takes a link for used that has led to a session once, though that may be over.
      if (pairings.keys.includes(topic)) await pairings.update(topic, { active: false });
      links.add(topic);
      try {
        await within(CLIENT_TIMEOUT, client.core.pairing.pair({ uri }));
      } catch (error) {
        links.delete(topic); // it can be tried again
        throw error;
      }
      return true;
    },

    disconnect(topic: string): true {
      if (!Object.hasOwn(kept.get().sessions, topic)) throw new Error('This connection has already ended');
      leave(topic);
      return true;
    },
  };
}

export type WalletConnect = ReturnType<typeof createWalletConnect>;
