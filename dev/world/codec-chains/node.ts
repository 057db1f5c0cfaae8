/*
 * Serves one local chain to its clients as JSON-RPC over a web socket. A message goes to `answer`,
 * which starts a subscription, ends one or runs a plain method. An extrinsic passes `check` first,
 * then `makeBlock` copies the latest state, lets the call change the copy, appends the block and
 * tells the listeners. `blocks`, `finalized` and `listeners` are shared by all connections, while
 * the list of open subscriptions belongs to one socket. No block comes without an extrinsic or an
 * `act`.
 */
import type { GenericCall, GenericExtrinsic } from '@polkadot/types';
import type { FrameSystemAccountInfo } from '@polkadot/types/lookup';
import { compactToU8a, hexToU8a, u8aConcat, u8aToHex } from '@polkadot/util';
import { blake2AsU8a, encodeAddress, signatureVerify } from '@polkadot/util-crypto';
import { type WebSocket, WebSocketServer } from 'ws';
import { changeAccount, type Context, type Runtime, type Storage } from './runtime.ts';

/**
 * A block's number is also its index in `blocks`, and several lookups below rely on that.
 */
interface Block {
  number: number;
  hash: string;
  header: object;
  extrinsics: string[];
  /** What the chain kept after it. */
  storage: Storage;
}

interface ChainSettings {
  port: number;
  name: string;
  /**
   * If given, it takes the place of the computed hash, and signatures are checked against it.
   */
  genesisHash?: string;
  /** As `state_getRuntimeVersion` returns it. */
  version: object;
  properties: { ss58Format: number; tokenDecimals: number; tokenSymbol: string };
  /** The answers to `state_call` beyond those that every chain has. */
  runtimeCalls: Record<string, (storage: Storage, parameters: Uint8Array) => Uint8Array>;
}

/** The same for every call: real weights are beyond this chain. */
const FEE = 100_000_000n;
const FINALIZED_AFTER = 1000; // ms; sooner, and clients report only this and never "in a block"
const KEPT_STATES = 64;
const noHash = `0x${'00'.repeat(32)}`;

/**
 * A node that speaks a real chain's codec: blocks, storage, subscriptions, checked signatures. A block comes with each
 * extrinsic.
 */
export function startNode(runtime: Runtime, settings: ChainSettings, genesis: (context: Context) => void) {
  const { registry } = runtime;
  const { ss58Format } = settings.properties;
  const addressOf = (key: Uint8Array) => encodeAddress(key, ss58Format);
  const type = (name: string, value?: unknown) => registry.createType(name, value);
  // A block has one extrinsic at most, so the callers below all use index 0.
  const phase = (index: number) => type('Phase', { ApplyExtrinsic: index }).toU8a();

  const firstStorage: Storage = new Map();
  // Genesis runs like a call, but its events go into an array that nobody keeps.
  runtime.attempt(firstStorage, [], phase(0), '', genesis);
  const header = (number: number, parentHash: string) => ({
    parentHash,
    number: `0x${number.toString(16)}`,
    stateRoot: noHash,
    extrinsicsRoot: u8aToHex(blake2AsU8a(`${settings.name} ${number}`)),
    digest: { logs: [] },
  });
  // Encoded and hashed with the chain's own type, so a client that hashes the header itself comes
  // to the same result.
  const hashOf = (value: object) => type('Header', value).hash.toHex();
  const first = header(0, noHash);
  const genesisHash = settings.genesisHash ?? hashOf(first);
  const blocks: Block[] = [{ number: 0, hash: genesisHash, header: first, extrinsics: [], storage: firstStorage }];
  // The number of the latest finalized block. It runs behind the head by FINALIZED_AFTER.
  let finalized = 0;
  const head = () => blocks.at(-1)!;
  // Without a hash, or with one that is not known, this is the latest block and not an error.
  const blockAt = (hash?: string | null) => blocks.find((block) => block.hash === hash) ?? head();

  const listeners = new Set<{
    kind: 'head' | 'finalized' | 'storage';
    report: (block: Block, before: Storage) => void;
  }>();
  const notify = (kind: 'head' | 'finalized' | 'storage', block: Block, before: Storage) => {
    for (const listener of listeners) if (listener.kind === kind) listener.report(block, before);
  };

  /** Makes a block in which `change` happens. */
  function makeBlock(change: (storage: Storage, events: Uint8Array[]) => void, extrinsics: string[] = []): Block {
    const parent = head();
    const storage = new Map(parent.storage);
    const events: Uint8Array[] = [];
    const number = parent.number + 1;
    const context = runtime.createContext(storage, events, phase(0), '');
    // Number and time are set before `change`, so that calls already see those of their own block.
    context.write('system', 'number', [], number);
    context.write('timestamp', 'now', [], Date.now());
    change(storage, events);
    // Events are part of the state, so they are stored after the last of them and before anyone is
    // told about the block.
    runtime.storeEvents(storage, events);
    const made = header(number, parent.hash);
    const block = { number, hash: hashOf(made), header: made, extrinsics, storage };
    blocks.push(block);
    // Each state is a whole copy, so old ones are dropped.
    const old = blocks.at(-KEPT_STATES);
    if (old) old.storage = storage;
    // Listeners to storage get the state from before as well, to find out what has changed. They
    // hear of a block before those who follow heads.
    notify('storage', block, parent.storage);
    notify('head', block, parent.storage);
    // Each block has its own timer with the same delay, so blocks are finalized in the order in
    // which they were made.
    setTimeout(() => {
      finalized = number;
      notify('finalized', block, parent.storage);
    }, FINALIZED_AFTER);
    return block;
  }

  // Reads an account in a given state. The context is made for this one read, and its events are
  // dropped.
  const accountOf = (storage: Storage, address: string) =>
    runtime.createContext(storage, [], phase(0), '').read('system', 'account', address) as FrameSystemAccountInfo;

  // Builds again what the client must have signed, and returns the signer's address if the
  // extrinsic may go into a block. It changes nothing: raising the nonce and taking the fee are up
  // to `submit`.
  function check(extrinsic: GenericExtrinsic): string {
    const signer = addressOf(extrinsic.signer.toU8a().slice(-32));
    const { nonce, data } = accountOf(head().storage, signer);
    const method = extrinsic.method.toHex();
    // A mortal extrinsic is signed with the hash of the block in which its era began, an immortal
    // one with that of genesis. With the head at 75, a period of 64 and a phase of 6, that is
    // block 70.
    const birth = extrinsic.era.isMortalEra ? extrinsic.era.asMortalEra.birth(head().number) : 0;
    const { transactionVersion } = settings.version as { transactionVersion: number };
    const more = { specVersion: runtime.specVersion, transactionVersion, genesisHash, mode: 0, metadataHash: null };
    const { era, tip } = extrinsic;
    const signed = { ...more, method, era, nonce: extrinsic.nonce, tip, blockHash: blocks[birth]?.hash ?? genesisHash };
    // `method: true` leaves out the length before the call, which is not part of what gets signed.
    const payload = registry.createType('ExtrinsicPayload', signed, { version: 4 }).toU8a({ method: true });
    // Substrate signs the hash in place of a payload longer than 256 bytes.
    const bytes = payload.length > 256 ? blake2AsU8a(payload) : payload;
    // The number in front becomes the code of the JSON-RPC error, see the pattern at the end of
    // the message handler.
    const refuse = (reason: string) => new Error(`1010: Invalid Transaction: ${reason}`);
    if (!signatureVerify(bytes, extrinsic.signature.toU8a(), signer).isValid)
      throw refuse('Transaction has a bad signature');
    // Only the very next nonce passes. If the account stands at 5, then 4 is outdated and 6 is too
    // early, since no extrinsic is kept waiting.
    if (extrinsic.nonce.toNumber() < nonce.toNumber()) throw refuse('Transaction is outdated');
    if (extrinsic.nonce.toNumber() > nonce.toNumber()) throw refuse('Transaction will be valid in the future');
    if (data.free.toBigInt() < FEE) throw refuse('Inability to pay some fees (e.g. account balance too low)');
    return signer;
  }

  function submit(hex: string): Block {
    const extrinsic = type('Extrinsic', hex) as unknown as GenericExtrinsic;
    // Throws for an extrinsic that may not run, and then there is no block.
    const signer = check(extrinsic);
    return makeBlock(
      (storage, events) => {
        const context = runtime.createContext(storage, events, phase(0), signer);
        // Fee and nonce are changed outside of the attempt below, so they hold even if the call
        // fails. Without the new nonce the same extrinsic could be sent again.
        changeAccount(context, signer, { free: -FEE, nonce: 1 });
        context.emit('transactionPayment', 'TransactionFeePaid', signer, FEE, 0);
        const info = { weight: { refTime: 1_000_000, proofSize: 1000 }, class: 'Normal', paysFee: 'Yes' };
        const call = extrinsic.method as unknown as GenericCall;
        // A failing call does not stop the block. The error is turned into an event, from which
        // clients learn the outcome.
        const error = runtime.attempt(storage, events, phase(0), signer, (inner) => inner.call(call));
        if (error) context.emit('system', 'ExtrinsicFailed', runtime.describeError(error), info);
        else context.emit('system', 'ExtrinsicSuccess', info);
      },
      [hex],
    );
  }

  type Report = (result: unknown) => void;
  /** Subscriptions: each has the name of its notifications, and a function that starts it. */
  const subscriptions: Record<
    string,
    [event: string, begin: (report: Report, parameters: unknown[]) => (() => void) | void]
  > = {};
  // Makes a subscription to heads: it reports the latest header at once, then each new one, and
  // returns the function that ends it.
  const follow = (kind: 'head' | 'finalized', event: string) =>
    [
      event,
      (report: Report) => {
        const listener = { kind, report: (block: Block) => report(block.header) };
        listeners.add(listener);
        report(blocks[kind === 'head' ? head().number : finalized]!.header);
        return () => void listeners.delete(listener);
      },
    ] as (typeof subscriptions)[string];
  subscriptions['chain_subscribeNewHeads'] = follow('head', 'chain_newHead');
  subscriptions['chain_subscribeAllHeads'] = follow('head', 'chain_allHead');
  subscriptions['chain_subscribeFinalizedHeads'] = follow('finalized', 'chain_finalizedHead');
  // The version stays the same while the node runs, so there is one report and nothing to end.
  subscriptions['state_subscribeRuntimeVersion'] = [
    'state_runtimeVersion',
    (report) => {
      report(settings.version);
    },
  ];
  subscriptions['state_subscribeStorage'] = [
    'state_storage',
    (report, [keys]) => {
      // Values are compared as hex, because two byte arrays with the same content are not equal in
      // JavaScript. A missing entry is null, so its coming and going count as changes too.
      const valueOf = ({ storage }: { storage: Storage }, key: string) => toHex(storage.get(key));
      const all = keys as string[];
      const listener = {
        kind: 'storage' as const,
        report(block: Block, storage: Storage) {
          const changed = all.filter((key) => valueOf(block, key) !== valueOf({ storage }, key));
          if (changed.length > 0)
            report({ block: block.hash, changes: changed.map((key) => [key, valueOf(block, key)]) });
        },
      };
      listeners.add(listener);
      // The first report has every key that was asked for, later ones only those that changed.
      report({ block: head().hash, changes: all.map((key) => [key, valueOf(head(), key)]) });
      return () => void listeners.delete(listener);
    },
  ];
  subscriptions['author_submitAndWatchExtrinsic'] = [
    'author_extrinsicUpdate',
    (report, [hex]) => {
      // A refused extrinsic throws here, before any report, and the client gets an error in place
      // of a subscription.
      const { hash } = submit(hex as string);
      report('ready');
      report({ inBlock: hash });
      // Started after the block's own timer with the same delay, so the finalized head is
      // announced first.
      setTimeout(() => report({ finalized: hash }), FINALIZED_AFTER);
    },
  ];

  const metadata = () => hexToU8a(runtime.metadata.hex);
  const runtimeCalls: ChainSettings['runtimeCalls'] = {
    Metadata_metadata_versions: () => type('Vec<u32>', [runtime.metadata.version]).toU8a(),
    // The leading 1 says that there is a value, and the length goes before the bytes. The version
    // asked for is not looked at.
    Metadata_metadata_at_version: () => u8aConcat([1], compactToU8a(metadata().length), metadata()),
    TransactionPaymentApi_query_info: () =>
      type('RuntimeDispatchInfo', {
        weight: { refTime: 1_000_000, proofSize: 1000 },
        class: 'Normal',
        partialFee: FEE,
      }).toU8a(),
    // The parameter is the bare key of the account, which has to become an address before it can
    // be looked up.
    AccountNonceApi_account_nonce: (storage, account) => accountOf(storage, addressOf(account)).nonce.toU8a(),
    ...settings.runtimeCalls,
  };

  const toHex = (value?: Uint8Array) => (value ? u8aToHex(value) : null);
  const methods: Record<string, (...parameters: never[]) => unknown> = {
    system_chain: () => settings.name,
    system_name: () => 'Local node',
    system_version: () => '1.0.0',
    system_properties: () => settings.properties,
    system_health: () => ({ peers: 1, isSyncing: false, shouldHavePeers: false }),
    system_accountNextIndex: (address: string) => accountOf(head().storage, address).nonce.toNumber(),
    // No number means the latest block, while a number without a block gives null.
    chain_getBlockHash: (number?: number | null) => (number == null ? head().hash : (blocks[number]?.hash ?? null)),
    chain_getFinalizedHead: () => blocks[finalized]!.hash,
    chain_getHeader: (hash?: string) => blockAt(hash).header,
    chain_getBlock(hash?: string) {
      const block = blockAt(hash);
      return { block: { header: block.header, extrinsics: block.extrinsics }, justifications: null };
    },
    state_getMetadata: () => runtime.metadata.hex,
    state_getRuntimeVersion: () => settings.version,
    state_getStorage: (key: string, hash?: string) => toHex(blockAt(hash).storage.get(key)),
    state_queryStorageAt: (keys: string[], hash?: string) => {
      const block = blockAt(hash);
      return [{ block: block.hash, changes: keys.map((key) => [key, toHex(block.storage.get(key))]) }];
    },
    // Returns one page of keys. The order must be the same on every request, as the client sends
    // the last key it got as `after` and goes on behind it.
    state_getKeysPaged: (prefix: string, count: number, after?: string | null, hash?: string) =>
      [...blockAt(hash).storage.keys()]
        .filter((key) => key.startsWith(prefix) && (!after || key > after))
        .sort()
        .slice(0, count),
    // Runs on the state of the block asked for, so a question about an older block does not see
    // later changes.
    state_call(method: string, parameters: string, hash?: string) {
      const run = runtimeCalls[method];
      if (!run) throw new Error(`Exported method ${method} is not found`);
      return toHex(run(blockAt(hash).storage, hexToU8a(parameters)));
    },
    // Returns the hash of the extrinsic and not that of its block. An extrinsic that is refused
    // throws before that.
    author_submitExtrinsic: (hex: string) => (submit(hex), type('Extrinsic', hex).hash.toHex()),
    author_pendingExtrinsics: () => [], // each gets a block at once
    rpc_methods: () => ({ methods: [...Object.keys(methods), ...Object.keys(subscriptions)] }),
  };
  // Older names of the same.
  methods['state_getStorageAt'] = methods['state_getStorage']!;
  methods['chain_getHead'] = methods['chain_getBlockHash']!;

  function answer(socket: WebSocket, ends: Map<string, () => void>, method: string, parameters: unknown[]): unknown {
    const subscription = subscriptions[method];
    if (subscription) {
      const [event, begin] = subscription;
      const id = `${method}-${ends.size}-${Date.now()}`;
      // Starting a subscription may report at once, even before its id has been returned. Such
      // reports wait here.
      const early: unknown[] = [];
      let isAnswered = false;
      const send = (result: unknown) =>
        socket.send(JSON.stringify({ jsonrpc: '2.0', method: event, params: { subscription: id, result } }));
      const report = (result: unknown) => {
        if (isAnswered) send(result);
        else early.push(result);
      };
      // Each subscription gets an entry, even one that has nothing to stop, so that ending it is
      // answered with true.
      ends.set(id, begin(report, parameters) ?? (() => undefined));
      // The client has to know the subscription before its first news.
      setTimeout(() => {
        isAnswered = true;
        early.forEach(send);
      });
      return id;
    }
    // One branch ends all kinds of subscriptions, since the id is enough to find them. For an id
    // that is unknown or already ended, the answer is false.
    if (/_un(subscribe|watch)/.test(method)) {
      ends.get(parameters[0] as string)?.();
      return ends.delete(parameters[0] as string);
    }
    const known = methods[method];
    if (!known) throw new Error('Method not found');
    return known(...(parameters as never[]));
  }

  // Listens on this machine only.
  const server = new WebSocketServer({ host: '127.0.0.1', port: settings.port });
  server.on('connection', (socket) => {
    const ends = new Map<string, () => void>();
    // Without this, `listeners` would hold on to closed sockets and go on reporting to them.
    socket.on('close', () => ends.forEach((end) => end()));
    socket.on('message', (data: Buffer) => {
      const {
        id,
        method,
        params = [],
      } = JSON.parse(data.toString()) as { id: number; method: string; params?: unknown[] };
      const reply = (body: object) => socket.send(JSON.stringify({ jsonrpc: '2.0', id, ...body }));
      try {
        reply({ result: answer(socket, ends, method, params) });
      } catch (error) {
        // Splits "1010: Invalid Transaction: ..." into the code 1010 and the rest. A message
        // without a number gets the code for an unknown method.
        const [, code = '-32601', message] = /^(?:(\d+): )?(.*)$/s.exec((error as Error).message) ?? [];
        reply({ error: { code: Number(code), message } });
      }
    });
  });

  // Lets the world outside change the chain without an extrinsic. This still makes a block, so
  // subscribers hear of the change as usual, but there is no signature, nonce or fee.
  return {
    /** Something that the chain does by itself. */
    act: (task: (context: Context) => void) =>
      makeBlock((storage, events) => task(runtime.createContext(storage, events, phase(0), ''))),
  };
}
