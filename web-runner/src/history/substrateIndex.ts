/*
 * Reads an account's transfers, and on request its bridge receipts, page by page from an explorer
 * and turns the rows into history entries. Each row passes through a reader that gives one entry
 * or an empty list, so rows that are malformed or of unknown assets vanish without an error. A
 * refused request, by contrast, fails the whole reading, since no partial history is returned.
 */
import { ExtrinsicStatus, ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import { _AssetType, type ChainAsset } from '@/chain-registry/types';
import { readAddress } from '../keyring/addresses';
import { amountOf } from '../transactions/exactAmount';
import { type IndexEntry, type IndexQuestion, type ReadIndex, tellApart } from './IndexEntry';
import { HASH, readAmountField, readCount, readRows, readTextField, type IndexRow } from './readRows';

/** The most that one answer holds. */
const PAGE = 100;

/** Indexes write addresses with the chain's own prefix. */
const readParty = (value: unknown): string => (typeof value === 'string' ? (readAddress(value) ?? '') : '');

/** Tokens count by their id alone: anybody can give one a known name. */
function findAsset(
  { coin, assets }: IndexQuestion,
  { asset_type: type, asset_unique_id: id }: IndexRow,
): ChainAsset | undefined {
  if (type === 'native') return coin;
  // The number is compared as text: "standard_assets/42" finds the local asset whose assetId is
  // "42".
  const number = /^standard_assets\/(\d+)$/.exec(typeof id === 'string' ? id : '')?.[1];
  return number === undefined
    ? undefined
    : assets.find(({ assetType, metadata }) => assetType === _AssetType.LOCAL && metadata?.assetId === number);
}

const placeOf = (row: IndexRow) => ({
  time: readCount(row['block_timestamp']) * 1000,
  blockNumber: readCount(row['block_num']),
  origin: 'subscan' as const,
});

export function readTransfer(question: IndexQuestion, row: IndexRow): IndexEntry[] {
  const { chain, coin, address } = question;
  const asset = findAsset(question, row);
  const [from, to, hash] = [readParty(row['from']), readParty(row['to']), readTextField(row['hash'], HASH)];
  const value = readAmountField(row['amount_v2']);
  const isSent = from === address;
  // Only an explicit false counts as a failure; a row without the field passes as a success.
  const hasFailed = row['success'] === false;
  // An amount of 0n is dropped along with an unreadable one. A failed transfer stays for its
  // sender, who sees the attempt, but not for the recipient, who got nothing. A transfer to
  // oneself counts as sent.
  if (!asset || !value || !hash || (!isSent && (to !== address || hasFailed))) return [];
  return [
    {
      ...placeOf(row),
      type: asset === coin ? ExtrinsicType.TRANSFER_BALANCE : ExtrinsicType.TRANSFER_TOKEN,
      chain: chain.slug,
      address,
      direction: isSent ? TransactionDirection.SEND : TransactionDirection.RECEIVED,
      status: hasFailed ? ExtrinsicStatus.FAIL : ExtrinsicStatus.SUCCESS,
      from,
      to,
      extrinsicHash: hash,
      amount: amountOf(asset, value),
      ...(isSent && { fee: amountOf(coin, readAmountField(row['fee']) ?? 0n) }),
    },
  ];
}

/** What the bridge issued to the account. These rows have no hash. */
export function readReceipt(question: IndexQuestion, row: IndexRow): IndexEntry[] {
  const asset = findAsset(question, row);
  const value = readAmountField(row['amount']);
  // The event's place, such as "1234-5", stands in for the missing hash as the entry's id.
  const id = readTextField(row['event_index'], /^\d{1,20}-\d{1,10}$/);
  if (row['event_id'] !== 'Issued' || !asset || !value || !id) return [];
  return [
    {
      ...placeOf(row),
      type: ExtrinsicType.BRIDGE_RECEIVE,
      chain: question.chain.slug,
      address: question.address,
      direction: TransactionDirection.RECEIVED,
      status: ExtrinsicStatus.SUCCESS,
      from: '',
      to: question.address,
      transactionId: id,
      amount: amountOf(asset, value),
    },
  ];
}

/** An explorer in the form of Subscan. `hasBridge`: what it issues came over the bridge. */
export function createSubstrateIndex(
  index: string,
  ask: (url: string, body: object) => Promise<unknown>,
  most: number,
  hasBridge: boolean,
): ReadIndex {
  return async (question, isKnown) => {
    async function list(path: string, name: string, read: (question: IndexQuestion, row: IndexRow) => IndexEntry[]) {
      const entries: IndexEntry[] = [];
      // The limit is checked before a page, not within it: with 250 as the most, pages 0, 1 and 2
      // are asked for, which can bring 300 rows.
      for (let page = 0; page * PAGE < most; page += 1) {
        const answer = (await ask(index + path, { address: question.address, row: PAGE, page })) as IndexRow;
        if (answer['code'] !== 0) throw new Error('The index refused');
        // No data or no list under the name means no rows; a value that is not a list throws in
        // readRows.
        const rows = readRows((answer['data'] as IndexRow | null)?.[name] ?? []);
        const found = rows.flatMap((row) => read(question, row));
        entries.push(...found);
        const last = found.at(-1);
        // A short page is the last one. This counts rows, not entries, since a full page may hold
        // many rows that were dropped. Stopping at a known entry relies on newer rows coming
        // first; the page's entries are already added by then, known ones included.
        if (rows.length < PAGE || (last && isKnown(last))) break;
      }
      return entries;
    }
    const transfers = await list('/api/v2/scan/transfers', 'transfers', readTransfer);
    const receipts = hasBridge ? await list('/api/scan/account/assets_changed', 'list', readReceipt) : [];
    // Receipts stay out of tellApart, as each carries an id from its own event.
    return [...tellApart(transfers), ...receipts];
  };
}
