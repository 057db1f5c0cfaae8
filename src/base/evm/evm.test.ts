import { serializeTransaction, type TransactionSerializable } from 'viem';
import { createTransactionFromRLP } from './createTransactionFromRLP';
import { signatureToHex } from './signatureToHex';

const to = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';
const common = { nonce: 7, gas: 21_000n, to, value: 10n ** 24n, data: '0xabcd' } as const;
const decoded = { nonce: '7', gas: '21000', to, value: `1${'0'.repeat(24)}`, data: '0xabcd', isSafe: true };
const signature = { r: `0x${'11'.repeat(32)}`, s: `0x${'22'.repeat(32)}`, yParity: 1, v: 28n } as const;

test.each<[TransactionSerializable, object]>([
  [
    { ...common, type: 'legacy', chainId: 1284, gasPrice: 5n },
    { ...decoded, gasPrice: '5', ethereumChainId: '1284' },
  ],
  [
    { ...common, type: 'legacy', gasPrice: 5n },
    { ...decoded, gasPrice: '5', ethereumChainId: '0' },
  ],
  [
    { ...common, type: 'eip2930', chainId: 1, gasPrice: 5n },
    { ...decoded, gasPrice: '5', ethereumChainId: '1' },
  ],
  [
    { ...common, type: 'eip1559', chainId: 1, maxFeePerGas: 9n },
    { ...decoded, gasPrice: '0', ethereumChainId: '1' },
  ],
  [
    { type: 'eip1559', chainId: 1, maxFeePerGas: 9n, data: '0xabcd' },
    { ...decoded, nonce: '0', gasPrice: '0', gas: '0', to: '', value: '0', ethereumChainId: '1' },
  ],
])('transaction %#, unsigned and signed', (transaction, expected) => {
  expect(createTransactionFromRLP(serializeTransaction(transaction))).toEqual(expected);
  expect(createTransactionFromRLP(serializeTransaction(transaction, signature))).toEqual(expected);
});

test.each([
  '',
  '0x',
  'nonsense',
  '0x02',
  '0xc0',
  '0x05c0',
  '0xc6808080808080ff',
  `0xc6${'c0'.repeat(6)}`,
  // Chain 1284 with zero bytes in place of an empty signature: it would pass for a signed one of chain 624.
  '0xcb8080808080808205040000',
])('"%s" is no transaction', (text) => {
  expect(createTransactionFromRLP(text)).toBeNull();
});

test.each([
  [{ r: '0x1', s: '0xab', v: 27 }, '01ab1b'],
  [{ r: '01', s: '02', v: '0' }, '010200'],
])('signature %#', (parts, expected) => {
  expect(signatureToHex(parts)).toBe(expected);
});
