import { hexToU8a } from '@polkadot/util';
import { p2pkh, p2tr, p2wpkh, Transaction } from '@scure/btc-signer';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { isRecord } from '@/base/isRecord';
import type { BitcoinLink } from '../connections/esplora';
import type { AccountSecret } from '../keyring/keyring';
import type { CallOf, ChainSide, Claims, Draft, Payer, Signed, Submission, Trace } from '../transactions/family';
import { outdated } from '../transactions/outdated';
import { problem } from '../transactions/problems';
import { judgeAnswer, judgeError } from '../transactions/submissions';
import { type BitcoinAddresses, type BitcoinAddressesByNetwork, bitcoinKeys } from './addresses';
import { type Coin, coinId, type CoinKind, networkForms, selectCoins, type Selection } from './coins';

const LOWEST_RATE = 2;
/** The fee should get the payment into one of the next blocks, at most this many away. */
const WITHIN_BLOCKS = '3';
/** Tells nodes that another transaction may take this one's place. */
const REPLACEABLE = 0xfffffffd;
/** A transaction this many blocks deep is final. */
const FINAL_DEPTH = 3;

const TOO_LITTLE = 'Insufficient balance';
const CHANGED = 'Your coins have changed, and so has the fee. Please check it and approve again';

const kinds: readonly CoinKind[] = ['legacy', 'segwit', 'taproot'];

/** Other people's transactions may hold anything. */
const readAnything = { allowUnknownInputs: true, allowUnknownOutputs: true, disableScriptCheck: true };

interface Unspent {
  txid: string;
  vout: number;
  value: number;
}

export function createBitcoinSide(link: BitcoinLink, network: keyof BitcoinAddressesByNetwork): ChainSide {
  const form = networkForms[network];

  async function readCoins(own: BitcoinAddresses): Promise<Coin[]> {
    const lists = await Promise.all(
      kinds.map(async (kind) => {
        const unspent = (await link.get(`/address/${own[kind]}/utxo`)) as Unspent[];
        return unspent.map(({ txid, vout, value }): Coin => ({ txid, index: vout, amount: BigInt(value), kind }));
      }),
    );
    return lists.flat();
  }

  async function readRate(): Promise<bigint> {
    const rates = await link.get('/fee-estimates');
    const rate = Number(isRecord(rates) ? rates[WITHIN_BLOCKS] : undefined);
    if (!Number.isFinite(rate)) throw new Error('The network does not report its fees');
    return BigInt(Math.ceil(Math.max(rate, LOWEST_RATE)));
  }

  /** A coin of a transaction whose place is to be taken: while that one waits, nobody lists what it spends. */
  async function readSpentCoin(own: BitcoinAddresses, id: string): Promise<Coin | undefined> {
    const [txid = '', place] = id.split(':');
    const parent = Transaction.fromRaw(hexToU8a(await link.getText(`/tx/${txid}/hex`)), readAnything);
    const index = Number(place);
    const { amount = 0n } = parent.getOutput(index);
    const address = parent.getOutputAddress(index, form);
    const kind = kinds.find((each) => own[each] === address);
    return kind && { txid, index, amount, kind };
  }

  /** null when the service doesn't know it. Throws when there is no answer: that is not a "no". */
  async function readTransaction({ hash }: Trace): Promise<Record<string, unknown> | null> {
    try {
      const found = await link.get(`/tx/${hash}`);
      return isRecord(found) ? found : null;
    } catch (error) {
      if (error instanceof Error && /not found|no such/i.test(error.message)) return null;
      throw error;
    }
  }

  /** The coin that the new transaction must spend, so that only one of them all can count. */
  async function findRequired(own: BitcoinAddresses, coins: readonly Coin[], replaced: readonly Trace[]) {
    const newest = replaced.at(-1)?.coins ?? [];
    const shared = newest.find((coin) => replaced.every((trace) => trace.coins?.includes(coin)));
    const id = shared ?? newest[0] ?? '';
    const free = coins.find((coin) => coinId(coin) === id);
    if (free) return free;
    // Of several the nodes keep only the one that pays most.
    const found = await Promise.all(replaced.map(readTransaction));
    return found.some(Boolean) ? readSpentCoin(own, id) : undefined;
  }

  async function sign({ coins, outputs, rate }: Selection, findSecret: () => AccountSecret): Promise<Signed> {
    const parents = await Promise.all(
      coins.map(async ({ kind, txid }) => (kind === 'legacy' ? link.getText(`/tx/${txid}/hex`) : '')),
    );
    const keys = bitcoinKeys(findSecret().secretKey, network);
    const payments = {
      legacy: p2pkh(keys.legacy.publicKey!, form),
      segwit: p2wpkh(keys.segwit.publicKey!, form),
      taproot: p2tr(keys.taproot.publicKey!.slice(1), undefined, form),
    };
    const transaction = new Transaction();
    coins.forEach(({ txid, index, amount, kind }, place) => {
      transaction.addInput({
        txid,
        index,
        sequence: REPLACEABLE,
        // A legacy signature does not cover the amount: the whole parent proves it.
        ...(kind === 'legacy'
          ? { nonWitnessUtxo: hexToU8a(parents[place] ?? '') }
          : { witnessUtxo: { script: payments[kind].script, amount } }),
        ...(kind === 'taproot' && { tapInternalKey: payments.taproot.tapInternalKey }),
      });
    });
    for (const { address, amount } of outputs) transaction.addOutputAddress(address, amount, form);
    for (const kind of new Set(coins.map((coin) => coin.kind))) transaction.sign(keys[kind].privateKey!);
    transaction.finalize();
    return {
      bytes: transaction.hex,
      trace: { hash: transaction.id, coins: coins.map(coinId), price: rate.toString() },
    };
  }

  return {
    async draft({ account, record, replaced, claims }: Payer, { to, value }: CallOf<'bitcoin'>): Promise<Draft> {
      const own = account.bitcoin?.[network];
      if (!own) throw new Error('This account cannot pay on a Bitcoin network');

      async function select(
        ownAddresses: BitcoinAddresses,
        rate: bigint,
        { coins: claimed, wantedCoins }: Claims,
      ): Promise<{ free: ReadonlySet<string>; chosen: Selection | null }> {
        const gone = new Set(replaced.map(({ hash }) => hash));
        const listed = (await readCoins(ownAddresses)).filter(({ txid }) => !gone.has(txid));
        const required = replaced.length > 0 ? await findRequired(ownAddresses, listed, replaced) : undefined;
        const all = required && !listed.includes(required) ? [...listed, required] : listed;
        const choose = (taken: readonly string[]) =>
          selectCoins({
            coins: all.filter((coin) => coin === required || !taken.includes(coinId(coin))),
            to,
            amount: value,
            rate,
            own: ownAddresses,
            network,
            required,
          });
        const chosen = choose([...claimed, ...wantedCoins]) ?? choose(claimed);
        // What comes back from the payment on its way will do, once the network knows of it.
        if (!chosen && choose([])) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
        return { free: new Set(all.map(coinId).filter((id) => !claimed.includes(id))), chosen };
      }

      const asked = await readRate();
      const rate = replaced
        .map(({ price }) => BigInt(price ?? 0) + 2n)
        .reduce((highest, lowest) => (lowest > highest ? lowest : highest), asked);
      const { chosen } = await select(own, rate, claims);
      if (!chosen) throw new Error(TOO_LITTLE);

      return {
        fee: chosen.fee,
        coins: chosen.coins.map(coinId),
        question: {
          kind: 'bitcoinSendTransactionRequest',
          record: {
            url: '',
            isInternal: true,
            account: record,
            payload: { canSign: !record.isExternal, hashPayload: '' },
          },
        },
        async sign(findSecret, newClaims) {
          if (value === 'all') throw new Error('This is not a payment');
          const { free, chosen: latest } = await select(own, rate, newClaims);
          // What the user has seen, as long as its coins are there.
          const payment = chosen.coins.every((coin) => free.has(coinId(coin))) ? chosen : latest;
          if (!payment || payment.fee > chosen.fee) throw outdated(CHANGED);
          return sign(payment, findSecret);
        },
      };
    },

    async send(bytes): Promise<Submission> {
      const { isTaken, message } = await link.send(bytes);
      if (!isTaken) return judgeError.bitcoin(message);
      return judgeAnswer(message.trim(), Transaction.fromRaw(hexToU8a(bytes), readAnything).id);
    },

    isWaiting: async (trace) => (await readTransaction(trace)) !== null,

    async look(trace) {
      const height = Number(await link.get('/blocks/tip/height'));
      const found = await readTransaction(trace);
      const status = isRecord(found?.['status']) ? found['status'] : {};
      if (!found || status['confirmed'] !== true) return { status: 'nowhere' };
      const blockNumber = Number(status['block_height']);
      return {
        status: 'inBlock',
        blockNumber,
        blockHash: typeof status['block_hash'] === 'string' ? status['block_hash'] : '',
        isFinal: height - blockNumber + 1 >= FINAL_DEPTH,
        isSuccess: true,
        fee: BigInt(Number(found['fee']) || 0),
      };
    },
  };
}
