import { ExtrinsicStatus, ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import { _AssetType, type ChainAsset } from '@/chain-registry/types';
import { canonicalAddress, isEvmForm } from '../keyring/addresses';
import { amountOf } from '../transactions/exactAmount';
import { type IndexEntry, type IndexQuestion, tellApart } from './IndexEntry';
import { HASH, readAmountField, readCount, readRows, readTextField, type IndexRow } from './readRows';

type MovementKind = 'transfer.balance' | 'transfer.token' | 'evm.execute';

const readParty = (value: unknown): string =>
  typeof value === 'string' && isEvmForm(value) ? canonicalAddress(value) : '';

/**
 * One entry for each movement. Tokens count by their contract alone, and not without an amount: anybody can write a
 * transfer of nothing in the user's name into the chain, or give a token a known name.
 */
export function readEvmHistory(
  { chain, coin, address, assets }: IndexQuestion,
  transactions: IndexRow[],
  transfers: IndexRow[],
): IndexEntry[] {
  const tokens = new Map(
    assets.flatMap((asset) => {
      const contract = asset.assetType === _AssetType.ERC20 && asset.metadata?.contractAddress;
      return contract ? [[contract.toLowerCase(), asset] as const] : [];
    }),
  );
  const costOf = (row: IndexRow) => (readAmountField(row['gasUsed']) ?? 0n) * (readAmountField(row['gasPrice']) ?? 0n);
  /** What the account has paid itself. */
  const fees = new Map(
    transactions.flatMap((row) => (readParty(row['from']) === address ? [[row['hash'], costOf(row)] as const] : [])),
  );

  function read(row: IndexRow, asset: ChainAsset | undefined, type: MovementKind): IndexEntry[] {
    const [from, to, hash] = [readParty(row['from']), readParty(row['to']), readTextField(row['hash'], HASH)];
    const value = readAmountField(row['value']);
    const isSent = from === address;
    const hasFailed = row['isError'] === '1';
    if (!asset || !value || !hash || (!isSent && (to !== address || hasFailed))) return [];
    const fee = isSent ? fees.get(hash) : undefined;
    return [
      {
        type,
        chain: chain.slug,
        address,
        direction: isSent ? TransactionDirection.SEND : TransactionDirection.RECEIVED,
        status: hasFailed ? ExtrinsicStatus.FAIL : ExtrinsicStatus.SUCCESS,
        time: readCount(row['timeStamp']) * 1000,
        from,
        to,
        extrinsicHash: hash,
        blockNumber: readCount(row['blockNumber']),
        origin: 'subscan',
        amount: amountOf(asset, value),
        ...(fee !== undefined && { fee: amountOf(coin, fee) }),
      },
    ];
  }

  const isCall = ({ input }: IndexRow) => typeof input === 'string' && input.length > 2;
  return tellApart([
    ...transactions.flatMap((row) =>
      read(row, coin, isCall(row) ? ExtrinsicType.EVM_EXECUTE : ExtrinsicType.TRANSFER_BALANCE),
    ),
    ...transfers.flatMap((row) =>
      read(row, tokens.get(String(row['contractAddress']).toLowerCase()), ExtrinsicType.TRANSFER_TOKEN),
    ),
  ]);
}

/** An explorer of the common form. Its address holds chain id and key. */
export function createEvmIndex(index: string, ask: (url: string) => Promise<unknown>, most: number) {
  async function list(action: string, address: string): Promise<IndexRow[]> {
    const url = new URL(index);
    const query = { module: 'account', action, address, sort: 'desc', page: '1', offset: String(most) };
    for (const [name, value] of Object.entries(query)) url.searchParams.set(name, value);
    const { status, message, result } = (await ask(url.href)) as IndexRow;
    // Without rows the status is that of a failure.
    if (status !== '1' && !/^No (transactions|records) found/i.test(String(message)))
      throw new Error('The index refused');
    return readRows(result);
  }
  return async (question: IndexQuestion): Promise<IndexEntry[]> =>
    readEvmHistory(question, await list('txlist', question.address), await list('tokentx', question.address));
}
