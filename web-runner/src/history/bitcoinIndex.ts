import { ExtrinsicStatus, ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import { isRecord } from '@/base/isRecord';
import { amountOf } from '../transactions/exactAmount';
import type { IndexEntry, IndexQuestion, ReadIndex } from './IndexEntry';
import { readAmountField, readCount, readRows, readTextField, type IndexRow } from './readRows';

/** This many mined transactions come at a time. */
const PAGE = 25;

const TXID = /^[\da-f]{64}$/;

interface Coin {
  address: string;
  value: bigint;
}

const readCoin = (place: unknown): Coin[] => {
  if (!isRecord(place)) return [];
  const value = readAmountField(place['value']);
  const address = readTextField(place['scriptpubkey_address'], /^[\da-z]{14,90}$/i);
  return value === null ? [] : [{ address, value }];
};

const sum = (coins: Coin[]) => coins.reduce((total, { value }) => total + value, 0n);

/** What the account gave away or got. What comes back to it is neither. */
export function readBitcoinTransaction(
  { chain, coin, address, addresses }: IndexQuestion,
  row: IndexRow,
): IndexEntry[] {
  const txid = readTextField(row['txid'], TXID);
  const isOwn = (each: Coin) => addresses.includes(each.address);
  const spent = readRows(row['vin']).flatMap(({ prevout }) => readCoin(prevout));
  const made = readRows(row['vout']).flatMap(readCoin);
  const own = sum(spent.filter(isOwn));
  // Others may have paid a part.
  const fee = own > 0n && spent.every(isOwn) ? (readAmountField(row['fee']) ?? 0n) : 0n;
  const gain = sum(made.filter(isOwn)) - own + fee;
  if (!txid || gain === 0n) return [];

  const status = isRecord(row['status']) ? row['status'] : {};
  const isMined = status['confirmed'] === true;
  const isSent = gain < 0n;
  const stranger = (coins: Coin[]) => coins.find((each) => !isOwn(each))?.address ?? '';
  return [
    {
      type: ExtrinsicType.TRANSFER_BALANCE,
      chain: chain.slug,
      address,
      direction: isSent ? TransactionDirection.SEND : TransactionDirection.RECEIVED,
      status: isMined ? ExtrinsicStatus.SUCCESS : ExtrinsicStatus.PROCESSING,
      from: isSent ? address : stranger(spent),
      to: isSent ? stranger(made) : address,
      extrinsicHash: txid,
      origin: 'subscan',
      amount: amountOf(coin, isSent ? -gain : gain),
      ...(isMined && { time: readCount(status['block_time']) * 1000, blockNumber: readCount(status['block_height']) }),
      ...(fee > 0n && { fee: amountOf(coin, fee) }),
    },
  ];
}

/** The chain's own service. An account has several addresses, and a transaction may touch more than one of them. */
export function createBitcoinIndex(ask: (path: string) => Promise<unknown>, most: number): ReadIndex {
  return async (question, isKnown) => {
    const entries = new Map<string, IndexEntry>();
    for (const address of question.addresses) {
      let path = `/address/${address}/txs`;
      for (let count = 0; count < most; count += PAGE) {
        const rows = readRows(await ask(path));
        const found = rows.flatMap((row) => readBitcoinTransaction(question, row));
        const last = found.at(-1);
        const isOver = rows.length < PAGE || (last !== undefined && isKnown(last));
        for (const entry of found) entries.set(entry.extrinsicHash!, entry);
        if (isOver) break;
        path = `/address/${address}/txs/chain/${readTextField(rows.at(-1)?.['txid'], TXID)}`;
      }
    }
    return [...entries.values()];
  };
}
