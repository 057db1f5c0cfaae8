import type { ChainInfo } from '@/chain-registry/types';
import { checkSwapRecipient, needsRecipient } from './checkSwapRecipient';

const ethereum = { slug: 'ethereum', name: 'Ethereum', substrateInfo: null, evmInfo: {} } as unknown as ChainInfo;
const polkadot = {
  slug: 'polkadot',
  name: 'Polkadot',
  substrateInfo: { addressPrefix: 0, genesisHash: '0x91b1' },
  evmInfo: null,
} as unknown as ChainInfo;

const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const aliceOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const bobOnPolkadot = '14E5nqKAp3oAJcmzgZhUD2RcptBeUBScxKHgJKU4HPNcKVf3';
const bitcoin = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';
const accounts = [
  { address: '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty', isHardware: true, availableGenesisHashes: ['0xb0a8'] },
  { address: evm, isHardware: true },
];

test.each([
  ['', ethereum, 'Recipient address is required'],
  ['0xabc', ethereum, 'Invalid recipient address'],
  [aliceOnPolkadot, ethereum, 'Recipient should be a valid Ethereum address'],
  [alice, ethereum, 'Invalid swap recipient account'],
  [bitcoin, ethereum, 'Invalid swap recipient account'],
  [evm, ethereum, undefined],
  [evm, polkadot, 'Invalid swap recipient account'],
  [bitcoin, polkadot, 'Invalid swap recipient account'],
  [alice, polkadot, 'Recipient should be a valid Polkadot address'],
  [aliceOnPolkadot, polkadot, undefined],
  [
    bobOnPolkadot,
    polkadot,
    'Wrong network. Your Ledger account is not supported by Polkadot. Please choose another receiving account and try again.',
  ],
])('%p on a chain: %#', (to, target, trouble) => expect(checkSwapRecipient(to, target, accounts)).toBe(trouble));

test.each([
  [alice, ethereum, true],
  [evm, polkadot, true],
  [evm, ethereum, false],
  ['', ethereum, false],
  [alice, undefined, false],
])('%p needs a recipient: %#', (from, target, isNeeded) => expect(needsRecipient(from, target)).toBe(isNeeded));
