import {
  type Hex,
  hexToBytes,
  parseTransaction,
  recoverTransactionAddress,
  verifyMessage,
  verifyTypedData,
} from 'viem';
import { privateKeyToAddress } from 'viem/accounts';
import type { EvmSignatureMethod } from '@/core/messages/records/confirmations';
import {
  checkEvmSignature,
  joinEvmSignature,
  qrEvmPayload,
  readEvmMessage,
  signEvmMessage,
  signEvmTransaction,
} from './evmSigning';

const SECRET: Hex = '0xac0974bec39a17e36ba4a6b4d238ff944bacb478cbed5efcae784d7bf4f2ff80';
const secretKey = hexToBytes(SECRET);
const address = privateKeyToAddress(SECRET);

const types: Record<string, { name: string; type: string }[]> = {
  EIP712Domain: [
    { name: 'name', type: 'string' },
    { name: 'chainId', type: 'uint256' },
  ],
  Person: [{ name: 'name', type: 'string' }],
  Order: [
    { name: 'item', type: 'string' },
    { name: 'pieces', type: 'uint256' },
    { name: 'codes', type: 'bytes2[]' },
    { name: 'buyers', type: 'Person[]' },
  ],
};
const order = { item: '0x4c616d70', pieces: '3', codes: ['0x3130'], buyers: [{ name: 'Bo' }] };
const typed = { types, primaryType: 'Order', domain: { name: 'Shop', chainId: 1337 }, message: order };

test.each([
  ['personal_sign', 'Log in\nwith ✓', { message: 'Log in\nwith ✓' }],
  ['eth_sign', '0xc0ffee', { message: { raw: '0xc0ffee' } }],
  ['personal_sign', '0xc0ffe', { message: '0xc0ffe' }],
] as const)('%s of %p verifies', async (method, data, asked) => {
  const message = readEvmMessage(method, data);
  const signature = await signEvmMessage(message, secretKey);
  expect(await verifyMessage({ address, signature, ...asked })).toBe(true);
  expect(message.hashPayload === '').toBe(method === 'eth_sign');
  // As other devices write v.
  for (const v of [`${Number(`0x${signature.slice(-2)}`) - 27}`.padStart(2, '0'), '0a96'])
    expect(await checkEvmSignature(message, signature.slice(0, -2) + v, address)).toBe(signature);
  await expect(checkEvmSignature(readEvmMessage(method, 'Pay'), signature, address)).rejects.toThrow('does not fit');
});

test('of typed data the user reads exactly what the types name', async () => {
  const padded = {
    ...typed,
    domain: { ...typed.domain, free: 'of charge' },
    message: { ...order, pieces: '0x3', free: 'of charge', buyers: [{ name: 'Bo', free: 'of charge' }] },
  };
  for (const data of [padded, JSON.stringify(padded)]) {
    const message = readEvmMessage('eth_signTypedData_v4', data);
    expect(message.payload).toEqual({ ...typed, domain: { name: 'Shop', chainId: '1337' } });
    const signature = await signEvmMessage(message, secretKey);
    const asked = { ...typed, message: { ...order, pieces: 3n } };
    expect(await verifyTypedData({ ...asked, address, signature })).toBe(true);
  }
});

test('the oldest form is hashed as all wallets do', () => {
  const { payload, digest } = readEvmMessage('eth_signTypedData', [
    { type: 'string', name: 'message', value: 'Hi, Alice!', free: 'of charge' },
  ]);
  expect(payload).toEqual([{ type: 'string', name: 'message', value: 'Hi, Alice!' }]);
  expect(digest).toBe('0x14b9f24872e28cc49e72dc104d7380d8e0ba84a3fe2e712704bcac66a5702bd5');
});

test.each<[string, EvmSignatureMethod, unknown]>([
  ['no message', 'personal_sign', ''],
  ['no list', 'eth_signTypedData', typed],
  ['an empty list', 'eth_signTypedData_v1', []],
  ['bytes that are none', 'eth_signTypedData_v1', [{ type: 'bytes', name: 'a', value: 'abc' }]],
  ['broken text', 'eth_signTypedData_v4', '{'],
  ['a message of the domain alone', 'eth_signTypedData_v4', { ...typed, primaryType: 'EIP712Domain' }],
  ['a type that is not described', 'eth_signTypedData_v4', { ...typed, primaryType: 'constructor' }],
  ['an endless description', 'eth_signTypedData_v4', { ...typed, types: { ...types, ['A'.repeat(20_000)]: [] } }],
  ['a missing value', 'eth_signTypedData_v4', { ...typed, message: { ...order, item: undefined } }],
  ['a number in the place of a text', 'eth_signTypedData_v4', { ...typed, message: { ...order, item: 100 } }],
  ['a fraction', 'eth_signTypedData_v3', { ...typed, message: { ...order, pieces: 1.5 } }],
  ['an empty number', 'eth_signTypedData_v3', { ...typed, message: { ...order, pieces: '' } }],
  ['too short bytes', 'eth_signTypedData_v4', { ...typed, message: { ...order, codes: ['0x31'] } }],
])('%s is refused', (_name, method, data) => {
  expect(() => readEvmMessage(method, data)).toThrow(/^The message (is empty|cannot be signed: .+)$/);
});

test('a transaction is known by its hash before it is sent, whoever signs it', async () => {
  const transaction = { chainId: 1337, nonce: 7, gas: 21_000n, to: address, value: 12_500_000_000_000_000n } as const;
  const signed = await signEvmTransaction(
    { ...transaction, type: 'eip1559', maxFeePerGas: 9n, maxPriorityFeePerGas: 1n },
    secretKey,
  );
  expect(parseTransaction(signed.bytes)).toMatchObject({ ...transaction, to: address.toLowerCase() });
  expect(await recoverTransactionAddress({ serializedTransaction: signed.bytes as `0x02${string}` })).toBe(address);

  const qr = { ...transaction, type: 'legacy', gasPrice: 9n } as const;
  const own = await signEvmTransaction(qr, secretKey);
  const { r, s, v } = parseTransaction(own.bytes);
  const signature = `${r}${s?.slice(2)}${v?.toString(16).padStart(4, '0')}`;
  expect(await joinEvmSignature(qr, signature, address)).toEqual(own);
  await expect(joinEvmSignature({ ...qr, nonce: 8 }, signature, address)).rejects.toThrow('does not fit');
  expect(own.bytes).not.toContain(qrEvmPayload(qr).slice(2));
});
