import { Address, OutScript, TEST_NETWORK, Transaction } from '@scure/btc-signer';
import { listen, ok, serve, type Answer, type Reply, type Request } from '../http.ts';
import { localWorld } from '../settings.ts';
import { maySpend, type Coin } from './bitcoinSpend.ts';

interface Output extends Coin {
  address: string;
  spentBy?: string;
}

interface StoredTransaction {
  txid: string;
  raw: string;
  inputs: { txid: string; vout: number; coin: Output }[];
  outputs: Output[];
  fee: bigint;
  time: number;
}

const refuse = (message: string): Reply => ({ status: 400, type: 'text/plain', body: message });
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

function addressOf(script: Uint8Array): string {
  try {
    return Address(TEST_NETWORK).encode(OutScript.decode(script));
  } catch {
    return '';
  }
}

/** A chain of one block a transaction: what the wallet asks of a Bitcoin network, and nothing more. */
export function createBitcoinChain() {
  const transactions: StoredTransaction[] = [];
  const output = (txid: string, vout: number) =>
    transactions.find((transaction) => transaction.txid === txid)?.outputs[vout];

  function accept(raw: string): Reply {
    const transaction = Transaction.fromRaw(Buffer.from(raw, 'hex'), {
      allowUnknownOutputs: true,
      disableScriptCheck: true,
    });
    const inputs = Array.from({ length: transaction.inputsLength }, (_, index) => {
      const { txid = new Uint8Array(), index: vout = 0 } = transaction.getInput(index);
      return { txid: hex(txid), vout, coin: output(hex(txid), vout) };
    });
    const found = inputs.flatMap(({ txid, vout, coin }) => (coin && !coin.spentBy ? [{ txid, vout, coin }] : []));
    const isTwiceSpent = new Set(found.map(({ txid, vout }) => `${txid}:${vout}`)).size < inputs.length;
    if (isTwiceSpent) return refuse('bad-txns-inputs-missingorspent');

    const coins = found.map(({ coin }) => coin);
    if (!coins.every((_, index) => maySpend(transaction, index, coins)))
      return refuse('mandatory-script-verify-flag-failed');

    const outputs = Array.from({ length: transaction.outputsLength }, (_, index) => {
      const { script = new Uint8Array(), amount = 0n } = transaction.getOutput(index);
      return { script, amount, address: addressOf(script) };
    });
    const sum = (parts: Coin[]) => parts.reduce((total, { amount }) => total + amount, 0n);
    const fee = sum(coins) - sum(outputs);
    if (fee < 0n) return refuse('bad-txns-in-belowout');
    if (fee < BigInt(transaction.vsize)) return refuse('min relay fee not met');

    const txid = transaction.id;
    for (const coin of coins) coin.spentBy = txid;
    transactions.push({ txid, raw, inputs: found, outputs, fee, time: Date.now() });
    return { status: 200, type: 'text/plain', body: txid };
  }

  /** New coins, as a miner's reward brings them. */
  function fund(address: string, amount: bigint) {
    const script = OutScript.encode(Address(TEST_NETWORK).decode(address));
    // Nothing but its place in the chain tells one reward from the next.
    const txid = hex(crypto.getRandomValues(new Uint8Array(32)));
    transactions.push({ txid, raw: '', inputs: [], outputs: [{ script, amount, address }], fee: 0n, time: Date.now() });
  }

  const status = (height: number, time: number) => ({
    confirmed: true,
    block_height: height,
    block_time: Math.floor(time / 1000),
  });
  const describe = ({ txid, inputs, outputs, fee, time }: StoredTransaction) => ({
    txid,
    fee: Number(fee),
    vin: inputs.map((input) => ({
      txid: input.txid,
      vout: input.vout,
      prevout: { scriptpubkey_address: input.coin.address, value: Number(input.coin.amount) },
    })),
    vout: outputs.map(({ address, amount }) => ({ scriptpubkey_address: address, value: Number(amount) })),
    status: status(transactions.findIndex((other) => other.txid === txid) + 1, time),
  });

  function summary(address: string) {
    const received = transactions.flatMap(({ outputs }) => outputs.filter((each) => each.address === address));
    const spent = received.filter(({ spentBy }) => spentBy);
    const total = (parts: Coin[]) => Number(parts.reduce((sum, { amount }) => sum + amount, 0n));
    return {
      address,
      chain_stats: {
        funded_txo_count: received.length,
        funded_txo_sum: total(received),
        spent_txo_count: spent.length,
        spent_txo_sum: total(spent),
        tx_count: transactions.filter((transaction) => involves(transaction, address)).length,
      },
      mempool_stats: { funded_txo_count: 0, funded_txo_sum: 0, spent_txo_count: 0, spent_txo_sum: 0, tx_count: 0 },
    };
  }
  const involves = ({ inputs, outputs }: StoredTransaction, address: string) =>
    outputs.some((each) => each.address === address) || inputs.some(({ coin }) => coin.address === address);
  const unspent = (address: string) =>
    transactions.flatMap(({ txid, outputs, time }, height) =>
      outputs.flatMap(({ amount, spentBy, address: owner }, vout) =>
        owner === address && !spentBy ? [{ txid, vout, value: Number(amount), status: status(height + 1, time) }] : [],
      ),
    );

  function answer({ method, path, body }: Request): Answer {
    const [, kind, key = '', detail] = path.split('/');
    if (method === 'POST' && path === '/tx') {
      try {
        return accept(String(body));
      } catch {
        return refuse('TX decode failed');
      }
    }
    if (path === '/blocks/tip/height') return ok(transactions.length);
    if (path === '/fee-estimates') return ok({ '1': 5, '3': 3, '6': 2, '144': 1 });
    if (kind === 'address') {
      if (detail === 'utxo') return ok(unspent(key));
      if (detail === 'txs')
        return ok(
          transactions
            .filter((each) => involves(each, key))
            .map(describe)
            .toReversed(),
        );
      return ok(summary(key));
    }
    const found = kind === 'tx' && transactions.find(({ txid }) => txid === key);
    if (!found) return null;
    return detail === 'hex' ? { status: 200, type: 'text/plain', body: found.raw } : ok(describe(found));
  }

  return { answer, fund };
}

export async function startBitcoinChain() {
  const chain = createBitcoinChain();
  await listen(serve([chain.answer]), localWorld.bitcoinPort);
  return chain;
}
