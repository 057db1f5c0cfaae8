/*
 * Answers account queries in the form of a block explorer, asking the local EVM node afresh at
 * each request. evmHistory chooses by action: token transfers are gathered from event logs,
 * anything else from the node's own transaction search. Both lists give their numbers as decimal
 * strings, and nothing is kept between requests.
 */
import { createPublicClient, http, parseAbiItem, type Address, type Hash, type Hex } from 'viem';
import { sepolia } from 'viem/chains';
import { ok, type Answer, type Request } from '../http.ts';
import { localWorld } from '../settings.ts';

const client = createPublicClient({ chain: sepolia, transport: http(`http://127.0.0.1:${localWorld.evmPort}`) });
const transferEvent = parseAbiItem('event Transfer(address indexed from, address indexed to, uint256 value)');

/** What the chain's program finds for an address, the newest first. */
interface Found {
  txs: { hash: Hash; blockNumber: Hex; from: Address; to: Address | null; value: Hex; input: Hex }[];
  receipts: { transactionHash: Hash; gasUsed: Hex; effectiveGasPrice: Hex; status: Hex; timestamp: Hex | number }[];
}

/**
 * BigInt reads hex strings too, so '0x10' becomes '16'.
 */
const number = (value: Hex | bigint | number) => BigInt(value).toString();

async function listTransactions(address: Address) {
  // For this Otterscan method block 0 means to start from the newest. The 1000 is a page size, and
  // evmHistory pages only within what this one call returns.
  const request = { method: 'ots_searchTransactionsBefore', params: [address, 0, 1000] };
  const { txs, receipts } = await client.request<{ Method: string; Parameters: unknown[]; ReturnType: Found }>(request);
  return txs.flatMap(({ hash, blockNumber, from, to, value, input }) => {
    const receipt = receipts.find(({ transactionHash }) => transactionHash === hash);
    // It also finds those that only touch the address on their way.
    if (!receipt || ![from, to].some((party) => party?.toLowerCase() === address)) return [];
    return {
      blockNumber: number(blockNumber),
      timeStamp: number(receipt.timestamp),
      hash,
      from,
      to: to ?? '',
      value: number(value),
      gasUsed: number(receipt.gasUsed),
      gasPrice: number(receipt.effectiveGasPrice),
      isError: receipt.status === '0x1' ? '0' : '1',
      input,
    };
  });
}

async function listTokenTransfers(address: Address, first: number, count: number) {
  // With strict, viem drops logs that do not fit the event's full signature, so the three args are
  // present below.
  const range = { event: transferEvent, fromBlock: 0n, strict: true } as const;
  const logs = await Promise.all([
    client.getLogs({ ...range, args: { from: address } }),
    client.getLogs({ ...range, args: { to: address } }),
  ]);
  // A transfer from an address to itself is found by both queries; the key of hash and log index
  // keeps it once.
  const byPlace = new Map(logs.flat().map((log) => [`${log.transactionHash}-${log.logIndex}`, log]));
  // Within one block the first difference is 0, so the log index decides.
  const sorted = [...byPlace.values()].sort((a, b) => Number(b.blockNumber - a.blockNumber) || b.logIndex - a.logIndex);
  return Promise.all(
    sorted.slice(first, first + count).map(async ({ transactionHash: hash, blockNumber, address: contract, args }) => {
      // Logs do not carry the gas used or its price. Only rows of the requested page get here,
      // which spares these requests for the others.
      const [receipt, block] = await Promise.all([
        client.getTransactionReceipt({ hash }),
        client.getBlock({ blockNumber }),
      ]);
      return {
        blockNumber: number(blockNumber),
        timeStamp: number(block.timestamp),
        hash,
        from: args.from.toLowerCase(),
        to: args.to.toLowerCase(),
        value: number(args.value),
        contractAddress: contract,
        gasUsed: number(receipt.gasUsed),
        gasPrice: number(receipt.effectiveGasPrice),
      };
    }),
  );
}

/** An index of the EVM chain in the form that its explorers share. */
export async function evmHistory({ path, query }: Request): Promise<Answer> {
  if (path !== '/evm-index') return null;
  const { module, action, address = '', page = '1', offset = '100' } = Object.fromEntries(new URLSearchParams(query));
  if (module !== 'account')
    return ok({ status: '0', message: 'NOTOK', result: 'Error! Missing Or invalid Module name' });
  // listTransactions compares this with lower-cased parties, so a mixed-case address would match
  // nothing.
  const account = address.toLowerCase() as Address;
  // Pages count from 1: page 3 with offset 100 starts at row 200.
  const first = (Number(page) - 1) * Number(offset);
  const result =
    action === 'tokentx'
      ? await listTokenTransfers(account, first, Number(offset))
      : (await listTransactions(account)).slice(first, first + Number(offset));
  return ok(
    result.length ? { status: '1', message: 'OK', result } : { status: '0', message: 'No transactions found', result },
  );
}
