import { createClient, custom, type Hex, keccak256, parseTransaction } from 'viem';
import type { StoredAccount } from '../keyring/account';
import { type CallOf, noClaims, type Payer, type Trace } from '../transactions/family';
import { createEvmSide, isFeeTooHigh } from './evmTransactions';
import type { EvmLink } from './openEvm';

const ADA = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const FRIEND = '0x00000000000000000000000000000000deadbeef';
const secretKey = Uint8Array.from(
  Buffer.from('ac0974bec39a17e36ba4a6b4d238ff944bacb478cbed5efcae784d7bf4f2ff80', 'hex'),
);
const findSecret = () => ({ publicKey: new Uint8Array(), secretKey });

/** A node with the answers of a quiet chain, except for those that the test gives. */
function open(answers: Record<string, (params: unknown[]) => unknown> = {}) {
  const quiet: Record<string, (params: unknown[]) => unknown> = {
    eth_estimateGas: () => '0x5208',
    eth_getBlockByNumber: () => ({ baseFeePerGas: '0x64', number: '0x9', transactions: [] }),
    eth_maxPriorityFeePerGas: () => '0xa',
    eth_feeHistory: () => ({ baseFeePerGas: ['0x64', '0x64'], gasUsedRatio: [0.5], oldestBlock: '0x8' }),
    eth_getCode: () => '0x',
    eth_getTransactionCount: () => '0x5',
  };
  const request = async ({ method, params = [] }: { method: string; params?: unknown[] }): Promise<unknown> =>
    (answers[method] ?? quiet[method])?.(params);
  const client = createClient({ transport: custom({ request }, { retryCount: 0 }) });
  const side = createEvmSide({ client, batching: client } as EvmLink, 1);
  const payer: Payer = {
    account: { address: ADA } as StoredAccount,
    record: { address: ADA },
    replaced: [],
    claims: noClaims,
  };
  return {
    side,
    draft: (call: Partial<CallOf<'evm'>> = {}, ...replaced: Trace[]) =>
      side.draft({ ...payer, replaced }, { family: 'evm', to: FRIEND, value: 7n, ...call }),
  };
}

test('the fee that is shown is the most that the signed transaction can cost', async () => {
  const { fee, sign } = await open().draft();
  const { bytes, trace } = await sign(findSecret, noClaims);
  const signed = parseTransaction(bytes as Hex);
  expect(signed).toMatchObject({ to: FRIEND, value: 7n, nonce: 5, chainId: 1 });
  expect((signed.gas ?? 0n) * (signed.maxFeePerGas ?? 0n)).toBe(fee);
  expect(trace.nonce).toBe(5);
  expect((await sign(findSecret, { ...noClaims, nonces: [5] })).trace.nonce).toBe(6);
});

test('what takes the place of a lost transaction has its number and pays more, while the number is free', async () => {
  const lost = { hash: '0x1', nonce: 5, price: '1000' };
  const replacing = parseTransaction((await (await open().draft({}, lost)).sign(findSecret, noClaims)).bytes as Hex);
  expect(replacing.nonce).toBe(5);
  expect(replacing.maxFeePerGas).toBeGreaterThanOrEqual(1100n);
  // Where the tip is nearly the whole price, it must not outgrow it.
  const quiet = open({ eth_maxPriorityFeePerGas: () => '0x3e8' });
  await expect((await quiet.draft({}, { ...lost, price: '1' })).sign(findSecret, noClaims)).resolves.toBeDefined();
  const usedUp = open({ eth_getTransactionCount: () => '0x6' });
  expect((await (await usedUp.draft({}, lost)).sign(findSecret, noClaims)).trace.nonce).toBe(6);
});

test.each([
  ['has it', keccak256('0x01'), 'taken'],
  ['answers for another transaction', keccak256('0x02'), 'silent'],
  ['says no', { code: -32000, message: 'nonce too low' }, 'refused'],
  ['has it already, or its gateway has', { code: -32010, message: 'AlreadyKnown' }, 'unclear'],
  ['may have it behind its gateway', { code: -32011, message: 'no backends available for method' }, 'unclear'],
  ['is in trouble', { code: -32603, message: 'Internal error' }, 'unclear'],
  ['is not reached', { message: 'fetch failed' }, 'silent'],
])('a node that %s', async (_case, said, expected) => {
  const { side } = open({
    eth_sendRawTransaction: () => {
      if (typeof said === 'string') return said;
      throw Object.assign(new Error(), said);
    },
  });
  const answer = await side.send('0x01').catch(() => ({ status: 'silent' }));
  expect(answer.status).toBe(expected);
});

test('a call that needs a contract is refused where there is none, before coins are lost', async () => {
  await expect(open().draft({ data: '0xf6326fb3', needsContract: true })).rejects.toThrow('no such contract');
  const bridge = open({ eth_getCode: () => '0x60' });
  await expect(bridge.draft({ data: '0xf6326fb3', needsContract: true })).resolves.toBeDefined();
});

test('a token may answer nothing, but not "false"', async () => {
  const token = { data: '0xa9059cbb', isTokenMethod: true, value: 0n };
  const answering = (answer: string) => open({ eth_call: () => answer }).draft(token);
  await expect(answering(`0x${'0'.repeat(64)}`)).rejects.toThrow('refuses');
  await expect(answering('0x')).resolves.toBeDefined();
  await expect(answering(`0x${'1'.padStart(64, '0')}`)).resolves.toBeDefined();
});

test('the work of a repeat is estimated without the lost one, whose place it takes', async () => {
  const node = open({ eth_estimateGas: ([, block]) => (block === 'latest' ? '0xc9cf' : '0x8703') });
  const { sign } = await node.draft({}, { hash: '0x1', nonce: 5 });
  expect(parseTransaction((await sign(findSecret, noClaims)).bytes as Hex).gas).toBe(0xc9cfn);
});

test('a refusal to estimate keeps the message of the node', async () => {
  const failure = { code: 3, message: 'execution reverted: ERC20: insufficient allowance' };
  const refusing = open({
    eth_estimateGas: () => {
      throw failure;
    },
  });
  await expect(refusing.draft()).rejects.toThrow('execution reverted: ERC20: insufficient allowance');
});

const endless = `0x1${'0'.repeat(64)}`;

test.each([
  ['eth_estimateGas', endless],
  ['eth_gasPrice', endless],
  ['eth_getBlockByNumber', { baseFeePerGas: endless }],
  ['eth_getTransactionCount', endless],
])('an endless number of %s is refused before the engine writes it down', async (method, answer) => {
  const noTip = () => {
    throw new Error('the method does not exist');
  };
  const lying = open({ eth_maxPriorityFeePerGas: noTip, eth_gasPrice: () => '0x6e', [method]: () => answer });
  await expect(lying.draft().then(({ sign }) => sign(findSecret, noClaims))).rejects.toThrow('no sound number');
});

test('a payment is found in its block, with as much of the receipt as makes sense', async () => {
  const hash = keccak256('0x01');
  const receipt = { blockNumber: '0x7', blockHash: hash, status: '0x1', gasUsed: '0x5208', effectiveGasPrice: '0x64' };
  const look = (answer: object | null) =>
    open({ eth_getTransactionReceipt: () => answer, eth_blockNumber: () => '0x13' }).side.look({ hash });
  const seen = { status: 'inBlock', blockNumber: 7, blockHash: hash, isFinal: true, isSuccess: true };
  expect(await look(receipt)).toEqual({ ...seen, fee: 2_100_000n });
  // Older nodes don't tell the price.
  expect(await look({ ...receipt, effectiveGasPrice: undefined })).toEqual(seen);
  // A payment without a result has not failed: the user would pay again.
  expect(await look({ ...receipt, status: undefined })).toMatchObject({ isSuccess: null });
  expect(await look({ ...receipt, blockNumber: null })).toEqual({ status: 'nowhere' });
  await expect(look({ ...receipt, gasUsed: endless })).rejects.toThrow('no sound number');
});

test('fees are too high from twice the usual ones on', () => {
  expect(isFeeTooHigh({ baseFeePerGas: [10n, 90n, 10n, 11n, 22n] })).toBe(true);
  expect(isFeeTooHigh({ baseFeePerGas: [10n, 90n, 10n, 11n, 19n] })).toBe(false);
});
