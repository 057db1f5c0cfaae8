import { hexToU8a } from '@polkadot/util';
import { p2pkh, p2tr, p2wpkh, Transaction } from '@scure/btc-signer';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { isRecord } from '@/base/isRecord';
import { within } from '@/base/within';
import type { BitcoinLink } from '../connections/esplora';
import type { AccountSecret } from '../keyring/keyring';
import type { CallOf, ChainSide, Claims, Draft, Payer, Signed, Submission, Trace } from '../transactions/family';
import { outdated } from '../transactions/outdated';
import { problem } from '../transactions/problems';
import { judgeAnswer, judgeError } from '../transactions/submissions';
import { type BitcoinAddresses, type BitcoinAddressesByNetwork, bitcoinKeys } from './addresses';
import { type Coin, coinId, type CoinKind, networkForms, selectCoins, type Selection } from './coins';

/** Satoshi for each byte. */
const LOWEST_RATE = 2;
/** Nodes refuse what pays more: such a rate is a mistake or a lie. */
const HIGHEST_RATE = 10_000;
/** The fee should get the payment into one of the next blocks, at most this many away. */
const WITHIN_BLOCKS = '3';
/** Tells nodes that another transaction may take this one's place. */
const REPLACEABLE = 0xfffffffd;
/** A transaction this many blocks deep is final. */
const FINAL_DEPTH = 3;
/** Hundreds of small coins may pay. With so few questions at a time others need not wait for all of them. */
const CHECKED_AT_ONCE = 4;
/** In ms: the user can't leave the question meanwhile. The next approval goes on where this one has ended. */
const CHECK_LIMIT = 60_000;

const TOO_LITTLE = 'Insufficient balance';
const CHANGED = 'Your coins have changed, and so has the fee. Please check it and approve again';
const FALSE_COINS = 'The Bitcoin service reports false amounts. Nothing was sent';

const kinds: readonly CoinKind[] = ['legacy', 'segwit', 'taproot'];

/** Other people's transactions may hold anything. */
const readAnything = {
  allowUnknownInputs: true,
  allowUnknownOutputs: true,
  allowUnknownVersion: true,
  disableScriptCheck: true,
};

interface Unspent {
  txid: string;
  vout: number;
  value: number;
}

/**
 * Whether a false amount makes the signatures void. That for a segwit coin covers its own amount only: of several coins
 * each signature might come from another try, with another lie. That for a taproot coin covers all amounts, but one such
 * coin among others does not help: its kind, too, is only what the service says.
 */
const areAmountsSigned = (coins: readonly Coin[]) =>
  coins.every(({ kind }) => kind === 'taproot' || (kind === 'segwit' && coins.length === 1));

export function createBitcoinSide(link: BitcoinLink, network: keyof BitcoinAddressesByNetwork): ChainSide {
  const form = networkForms[network];
  /** What the outputs of a transaction are worth, by its id. */
  const knownAmounts = new Map<string, Promise<readonly (bigint | undefined)[]>>();

  async function readCoins(own: BitcoinAddresses): Promise<Coin[]> {
    const lists = await Promise.all(
      kinds.map(async (kind) => {
        const unspent = (await link.get(`/address/${own[kind]}/utxo`)) as Unspent[];
        // To read a number without end, sent as a text, would freeze the engine.
        return unspent
          .filter(({ value }) => Number.isSafeInteger(value))
          .map(({ txid, vout, value }): Coin => ({ txid, index: vout, amount: BigInt(value), kind }));
      }),
    );
    return lists.flat();
  }

  async function readRate(): Promise<bigint> {
    const rates = await link.get('/fee-estimates');
    const rate = Number(isRecord(rates) ? rates[WITHIN_BLOCKS] : undefined);
    if (!(rate <= HIGHEST_RATE)) throw new Error('The network does not report its fees');
    return BigInt(Math.ceil(Math.max(rate, LOWEST_RATE)));
  }

  /** The service may tell anything about a transaction, but its id is the hash of its bytes. */
  async function readParent(txid: string): Promise<Transaction> {
    const bytes = await link.getTransaction(txid);
    try {
      const parent = Transaction.fromRaw(hexToU8a(bytes.trim()), readAnything);
      if (parent.id === txid) return parent;
    } catch {
      // These are the bytes of no transaction at all.
    }
    throw new Error(FALSE_COINS);
  }

  /** Asks once for each transaction; after a failure again. */
  function readAmounts(txid: string) {
    const amounts =
      knownAmounts.get(txid) ??
      readParent(txid).then((parent) =>
        Array.from({ length: parent.outputsLength }, (_, index) => parent.getOutput(index).amount),
      );
    knownAmounts.set(txid, amounts);
    amounts.catch(() => knownAmounts.delete(txid));
    return amounts;
  }

  /** What a coin holds beyond the amount that the service tells would be burnt as fee. */
  async function checkAmounts(coins: readonly Coin[]): Promise<void> {
    if (areAmountsSigned(coins)) return;
    for (let begin = 0; begin < coins.length; begin += CHECKED_AT_ONCE) {
      const checked = coins.slice(begin, begin + CHECKED_AT_ONCE);
      const amounts = await Promise.all(checked.map(async ({ txid, index }) => (await readAmounts(txid))[index]));
      if (checked.some(({ amount }, place) => amount !== amounts[place])) throw new Error(FALSE_COINS);
    }
  }

  /** A coin of a transaction whose place is to be taken: while that one waits, nobody lists what it spends. */
  async function readSpentCoin(own: BitcoinAddresses, id: string): Promise<Coin | undefined> {
    const [txid = '', place] = id.split(':');
    const parent = await readParent(txid);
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
    await within(CHECK_LIMIT, checkAmounts(coins));
    const keys = bitcoinKeys(findSecret().secretKey, network);
    const payments = {
      legacy: p2pkh(keys.legacy.publicKey!, form),
      segwit: p2wpkh(keys.segwit.publicKey!, form),
      taproot: p2tr(keys.taproot.publicKey!.slice(1), undefined, form),
    };
    // The library wants the parents of legacy coins to check their amounts, which has been done.
    const transaction = new Transaction({ allowLegacyWitnessUtxo: true });
    for (const { txid, index, amount, kind } of coins) {
      transaction.addInput({
        txid,
        index,
        sequence: REPLACEABLE,
        witnessUtxo: { script: payments[kind].script, amount },
        ...(kind === 'taproot' && { tapInternalKey: payments.taproot.tapInternalKey }),
      });
    }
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
      // The answers come while the user is reading; an error is met again when it comes to signing.
      if (value !== 'all') checkAmounts(chosen.coins).catch(() => undefined);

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
