/*
 * Plays a Bitcoin test network in memory and answers for it in the form of a block explorer. A
 * posted transaction is decoded, checked against the stored outputs and kept waiting until `mine`
 * gives it a block. Inputs point at the very Output objects of their parent transactions, so
 * marking one as spent shows at once in conflict checks and lists of unspent coins. Histories and
 * balances are worked out from the stored transactions at each request. startBitcoinChain puts the
 * chain behind a port and mines on a timer.
 */
import { Address, OutScript, TEST_NETWORK, Transaction } from '@scure/btc-signer';
import { listen, ok, serve, type Answer, type Reply, type Request } from '../http.ts';
import { localWorld } from '../settings.ts';
import { maySpend, type Coin } from './bitcoinSpend.ts';

interface Output extends Coin {
  address: string;
  /**
   * Set when a spender is accepted. Whether that spender has a block yet decides which refusal a
   * second one gets.
   */
  spentBy?: StoredTransaction;
}

interface Block {
  height: number;
  hash: string;
  /** In seconds. */
  time: number;
}

interface StoredTransaction {
  txid: string;
  raw: string;
  size: number;
  /**
   * The coin is the parent's own output object, not a copy; `accept` relies on this when it sets
   * spentBy.
   */
  inputs: { txid: string; vout: number; coin: Output }[];
  outputs: Output[];
  fee: bigint;
  /** None while it waits in the mempool. */
  block?: Block;
}

const refuse = (message: string): Reply => ({ status: 400, type: 'text/plain', body: message });
const text = (body: string): Reply => ({ status: 200, type: 'text/plain', body });
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
const randomHash = () => crypto.getRandomValues(new Uint8Array(32));
const sum = (coins: Coin[]) => coins.reduce((total, { amount }) => total + amount, 0n);

/** The first block of the Bitcoin test network. */
const firstBlock = '000000000933ea01ad0ee984209779baaec3ced90fa3f408719526f8d77f4943';
/** The service gives an address's transactions in pages of this many. */
const PAGE = 25;
/** How long a transaction waits for its block. Real ones come every ten minutes. */
const BLOCK_TIME = 3000;

/**
 * Gives an empty string for a script without an address, such as a data output, which also exempts
 * it from the dust limit in `accept`.
 */
function addressOf(script: Uint8Array): string {
  try {
    return Address(TEST_NETWORK).encode(OutScript.decode(script));
  } catch {
    return '';
  }
}

/** What the wallet asks of a Bitcoin network. Signatures are checked; blocks come when `mine` is called. */
export function createBitcoinChain() {
  // The order of insertion is the order of age, which historyOf turns round.
  const transactions = new Map<string, StoredTransaction>();
  let tip: Block = { height: 0, hash: firstBlock, time: 1_296_688_602 };

  const add = (transaction: StoredTransaction) => transactions.set(transaction.txid, transaction);
  const readOutputs = (transaction: Transaction) =>
    Array.from({ length: transaction.outputsLength }, (_, index): Output => {
      const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(index);
      return { script, amount, address: addressOf(script) };
    });

  // Runs all checks before it changes anything, so a refused transaction leaves no trace. The
  // order of the checks decides which message the sender sees.
  function accept(raw: string): Reply {
    const transaction = Transaction.fromRaw(Buffer.from(raw, 'hex'), {
      allowUnknownOutputs: true,
      disableScriptCheck: true,
    });
    const known = transactions.get(transaction.id);
    // Sending a waiting transaction again just returns its id; without this, its own spent coins
    // would make it a conflict with itself.
    if (known) return known.block ? refuse('Transaction outputs already in utxo set') : text(known.txid);

    const found = Array.from({ length: transaction.inputsLength }, (_, index) => {
      const { txid: id = new Uint8Array(), index: vout = 0 } = transaction.getInput(index);
      const txid = hex(id);
      // Undefined when the parent is unknown or has no output at that place.
      return { txid, vout, coin: transactions.get(txid)?.outputs[vout] };
    });
    const inputs = found.flatMap(({ txid, vout, coin }) => (coin ? [{ txid, vout, coin }] : []));
    const coins = inputs.map(({ coin }) => coin);
    // Has to come before the next check, which would also catch these coins but report them as
    // missing.
    if (coins.some(({ spentBy }) => spentBy && !spentBy.block)) return refuse('txn-mempool-conflict');
    // Compares the number of distinct unspent coins with the number of inputs, so unknown, spent
    // and repeated coins all fall short. Two inputs that name the same coin give a set of 1, and 1
    // < 2 is refused.
    if (new Set(coins.filter(({ spentBy }) => !spentBy)).size < found.length)
      return refuse('bad-txns-inputs-missingorspent');
    // No input lacks its coin by now, so a position in `coins` is also the input's index. Taproot
    // signatures cover the scripts and amounts of all coins, hence the whole list is passed.
    if (!coins.every((_, index) => maySpend(transaction, index, coins)))
      return refuse('mandatory-script-verify-flag-failed');

    const outputs = readOutputs(transaction);
    // An output of 293 to an address is refused, one of 294 passes.
    if (outputs.some(({ amount, address }) => address && amount < 294n)) return refuse('dust');
    const fee = sum(coins) - sum(outputs);
    if (fee < 0n) return refuse('bad-txns-in-belowout');
    // Asks for at least one satoshi per virtual byte: a size of 110 needs a fee of 110.
    if (fee < BigInt(transaction.vsize)) return refuse('min relay fee not met');

    const accepted = { txid: transaction.id, raw, size: transaction.vsize, inputs, outputs, fee };
    // From here on the coins are gone from the lists of unspent ones, though the spender still
    // waits.
    for (const coin of coins) coin.spentBy = accepted;
    add(accepted);
    return text(accepted.txid);
  }

  const waiting = () => [...transactions.values()].filter(({ block }) => !block);

  /** Puts what waits into a block. */
  function mine() {
    tip = { height: tip.height + 1, hash: hex(randomHash()), time: Math.floor(Date.now() / 1000) };
    for (const transaction of waiting()) transaction.block = tip;
  }

  /** Coins from nowhere, in a complete transaction: whoever spends a legacy coin has to hand over its parent. */
  function fund(address: string, amount: bigint) {
    const transaction = new Transaction({ allowUnknownInputs: true, disableScriptCheck: true });
    transaction.addOutput({ script: OutScript.encode(Address(TEST_NETWORK).decode(address)), amount });
    // The random parent id gives each funding its own transaction id, even for the same address
    // and amount. A repeated id would replace the earlier entry in the map.
    transaction.addInput({ txid: randomHash(), index: 0, finalScriptSig: Uint8Array.of(0x51) });
    const { id: txid, hex: raw, vsize: size } = transaction;
    add({ txid, raw, size, inputs: [], outputs: readOutputs(transaction), fee: 0n });
    // Confirms the coins at once, along with whatever else was waiting.
    mine();
  }

  const status = ({ block }: StoredTransaction) =>
    block
      ? { confirmed: true, block_height: block.height, block_hash: block.hash, block_time: block.time }
      : { confirmed: false };
  const place = ({ address, amount }: Output) => ({ scriptpubkey_address: address, value: Number(amount) });
  const describe = (transaction: StoredTransaction) => ({
    txid: transaction.txid,
    fee: Number(transaction.fee),
    size: transaction.size,
    vin: transaction.inputs.map(({ txid, vout, coin }) => ({ txid, vout, prevout: place(coin) })),
    vout: transaction.outputs.map(place),
    status: status(transaction),
  });

  const involves = ({ inputs, outputs }: StoredTransaction, address: string) =>
    outputs.some((each) => each.address === address) || inputs.some(({ coin }) => coin.address === address);

  /** Waiting ones first, then by age, the newest first. */
  function historyOf(address: string) {
    const found = [...transactions.values()].filter((each) => involves(each, address)).toReversed();
    return { waiting: found.filter(({ block }) => !block), mined: found.filter(({ block }) => block) };
  }

  // Splits the sums by where each transaction stands, not by where its coin came from. If a mined
  // coin of 5000 is spent by a waiting transaction, chain_stats still counts 5000 funded, and
  // mempool_stats counts 5000 spent.
  function summary(address: string) {
    const history = historyOf(address);
    const stats = (part: StoredTransaction[]) => {
      const received = part.flatMap(({ outputs }) => outputs.filter((each) => each.address === address));
      const spent = part.flatMap(({ inputs }) => inputs.flatMap(({ coin }) => (coin.address === address ? coin : [])));
      return {
        funded_txo_count: received.length,
        funded_txo_sum: Number(sum(received)),
        spent_txo_count: spent.length,
        spent_txo_sum: Number(sum(spent)),
        tx_count: part.length,
      };
    };
    return { address, chain_stats: stats(history.mined), mempool_stats: stats(history.waiting) };
  }

  function aboutAddress(address: string, detail = '', last = ''): Answer {
    if (detail === '') return ok(summary(address));
    const history = historyOf(address);
    if (detail === 'utxo') {
      // Outputs of waiting transactions are listed too, so change can be spent before its block
      // comes.
      const found = [...history.mined, ...history.waiting].flatMap((transaction) =>
        transaction.outputs.flatMap((output, vout) =>
          output.address === address && !output.spentBy
            ? [{ txid: transaction.txid, vout, value: Number(output.amount), status: status(transaction) }]
            : [],
        ),
      );
      return ok(found);
    }
    if (detail !== 'txs') return null;
    // An empty or unknown `last` gives -1 + 1 = 0, the first page. If it is the 25th mined
    // transaction, at index 24, the next page starts at 25.
    const next = history.mined.findIndex(({ txid }) => txid === last) + 1;
    const page = history.mined.slice(next, next + PAGE);
    // Waiting transactions come on top of the first page and do not count towards its 25.
    return ok([...(last ? [] : history.waiting), ...page].map(describe));
  }

  function aboutTransaction(txid: string, detail = ''): Answer {
    const found = transactions.get(txid);
    if (!found) return { status: 404, type: 'text/plain', body: 'Transaction not found' };
    if (detail === 'hex') return text(found.raw);
    return ok(detail === 'status' ? status(found) : describe(found));
  }

  function answer({ method, path, body }: Request): Answer {
    // In '/address/A/txs/chain/T' the key is A, the detail 'txs' and `last` is T; the part between
    // them is skipped.
    const [, kind, key = '', detail, , last] = path.split('/');
    if (method === 'POST' && path === '/tx') {
      try {
        return accept(String(body));
      } catch {
        // Covers whatever the library throws while it decodes or checks, so a malformed body gets
        // a 400 as an answer.
        return refuse('TX decode failed');
      }
    }
    if (method === 'POST' && path === '/control/pay') {
      const { address, amount } = body as { address: string; amount: number };
      fund(address, BigInt(amount));
      return ok({});
    }
    if (path === '/blocks/tip/height') return ok(tip.height);
    if (path === '/block-height/0') return text(firstBlock);
    if (path === '/fee-estimates') return ok({ '1': 5, '3': 3, '6': 2, '144': 1 });
    if (kind === 'address') return aboutAddress(key, detail, last);
    return kind === 'tx' ? aboutTransaction(key, detail) : null;
  }

  return { answer, fund, mine, isWaited: () => waiting().length > 0 };
}

export async function startBitcoinChain() {
  const chain = createBitcoinChain();
  await listen(serve([chain.answer]), localWorld.bitcoinPort);
  // Empty blocks would only make every wallet look for news.
  setInterval(() => chain.isWaited() && chain.mine(), BLOCK_TIME);
  return chain;
}
