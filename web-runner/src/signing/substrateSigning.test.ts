import { Metadata, TypeRegistry } from '@polkadot/types';
import polkadot from '@polkadot/types-support/metadata/static-polkadot';
import { hexToU8a, u8aToHex } from '@polkadot/util';
import { cryptoWaitReady, encodeAddress, secp256k1Verify, signatureVerify } from '@polkadot/util-crypto';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import { addressFromPublicKey, keyPairFromPhrase } from '../keyring/keyPairs';
import {
  checkSubstrateSignature,
  readSubstrateMessage,
  readSubstratePayload,
  signBytes,
  signSubstrate,
} from './substrateSigning';

const PHRASE = 'bottom drive obey lake curtain smoke basket hold race lonely fit walk';
const accounts = (['sr25519', 'ed25519', 'ecdsa'] as const).map((type) => {
  const pair = keyPairFromPhrase(type, { phrase: PHRASE, path: '' });
  return { type, pair, address: addressFromPublicKey(type, pair.publicKey) };
});

const metadataOf = new TypeRegistry();
metadataOf.setMetadata(new Metadata(metadataOf, polkadot));

const payload: SignerPayloadJSON = {
  address: encodeAddress(accounts[0]!.address, 0),
  blockHash: `0x${'b1'.repeat(32)}`,
  blockNumber: '0x00000c00',
  era: '0x0500',
  genesisHash: `0x${'9e'.repeat(32)}`,
  method: '0x00000c616263',
  nonce: '0x0000002a',
  signedExtensions: metadataOf.signedExtensions,
  specVersion: '0x000f4240',
  tip: '0x0000000000000000000000000000007b',
  transactionVersion: '0x0000001a',
  version: 4,
};
const long = { ...payload, method: `0x00009104${'2a'.repeat(292)}` };

beforeAll(() => cryptoWaitReady());

test.each([
  ['short', payload],
  ['beyond 256 bytes', long],
  ['with the hash of the metadata', { ...payload, mode: 1, metadataHash: `0x${'77'.repeat(32)}` }],
])('a %s transaction is signed as the chain’s own metadata say, by all kinds of keys', (_name, asked) => {
  const read = readSubstratePayload(asked);
  const reference = metadataOf.createType('ExtrinsicPayload', asked, { version: 4 });
  expect(read.hashPayload).toBe(reference.toHex());
  expect(u8aToHex(read.bytes)).toBe(u8aToHex(reference.toU8a(true)));
  for (const { type, pair, address } of accounts) {
    const signature = signSubstrate(read, type, pair);
    expect(hexToU8a(signature)).toHaveLength(type === 'ecdsa' ? 66 : 65);
    expect(checkSubstrateSignature(read, signature, address)).toBe(signature);
    expect(checkSubstrateSignature(read, `0x${signature.slice(4)}`, address)).toBe(signature);
    const other = readSubstratePayload({ ...asked, tip: '0x00' });
    expect(() => checkSubstrateSignature(other, signature, address)).toThrow('does not fit');
  }
});

test('on chains with EVM accounts a transaction is signed in their way', () => {
  const pair = keyPairFromPhrase('ethereum', { phrase: PHRASE, path: '' });
  const read = readSubstratePayload(payload);
  const signature = signSubstrate(read, 'ethereum', pair);
  expect(hexToU8a(signature)).toHaveLength(65);
  const account = hexToU8a(addressFromPublicKey('ethereum', pair.publicKey));
  expect(secp256k1Verify(read.bytes, signature, account, 'keccak')).toBe(true);
  const other = signBytes(u8aToHex(read.bytes), 'ethereum', pair);
  expect(checkSubstrateSignature(read, other, u8aToHex(account))).toBe(signature);
});

test('the user reads what has been encoded, however the site wrote it', () => {
  const asked = { ...payload, nonce: '42', tip: 123 as unknown as string, data: 'Log in', blockNumber: '3072' };
  const { payload: shown } = readSubstratePayload(asked);
  expect(shown).toEqual(payload);
});

test.each([
  ['without the chain’s hash', { signedExtensions: ['CheckSpecVersion', 'CheckMortality', 'CheckNonce'] }],
  [
    'in an order of its own',
    { signedExtensions: ['CheckGenesis', 'CheckSpecVersion', 'CheckMortality', 'CheckNonce'] },
  ],
  ['whose tip comes first', { signedExtensions: ['ChargeTransactionPayment', ...payload.signedExtensions] }],
  ['without a call', { method: '0x' }],
  ['of a form to come', { version: 5 }],
  ['with a broken hash', { blockHash: '0x12' }],
  ['with a number that is none', { nonce: 'many' }],
  ['with an endless number', { nonce: `0x${'0'.repeat(10_000)}` }],
  ['without a nonce', { signedExtensions: payload.signedExtensions.filter((name) => name !== 'CheckNonce') }],
])('a transaction %s is refused', (_name, change) => {
  expect(() => readSubstratePayload({ ...payload, ...change })).toThrow(/transaction/);
});

test('a message is signed in its wrapper only', () => {
  const message = readSubstrateMessage('Log in\n✓');
  expect(readSubstrateMessage('<Bytes>Log in\n✓</Bytes>').bytes).toEqual(message.bytes);
  expect(new TextDecoder().decode(readSubstrateMessage('0x616263').bytes)).toBe('<Bytes>abc</Bytes>');
  expect(new TextDecoder().decode(readSubstrateMessage('0x61626').bytes)).toBe('<Bytes>0x61626</Bytes>');
  // Ethereum's prefix is no wrapper.
  expect(new TextDecoder().decode(readSubstrateMessage('\u0019Ethereum Signed Message:\n1').bytes)).toMatch(/^<Bytes>/);
  for (const { type, pair, address } of accounts) {
    const signature = signSubstrate(message, type, pair);
    expect(signatureVerify('Log in\n✓', signature, address)).toMatchObject({ isValid: true, isWrapped: false });
    expect(checkSubstrateSignature(message, signature, address)).toBe(signature);
    const bare = { ...message, bytes: new TextEncoder().encode('Log in\n✓') };
    expect(() => checkSubstrateSignature(message, signSubstrate(bare, type, pair), address)).toThrow('does not fit');
  }
  expect(() => readSubstrateMessage('0x')).toThrow('empty');
});
