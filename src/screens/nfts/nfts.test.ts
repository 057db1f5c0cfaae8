/*
 * Table tests for the two NFT helpers. nftParamsHandler is compared with the transfer parameters
 * expected for an item, and checkNftRecipient with the exact English message, or undefined when
 * the transfer may go on.
 */
import type { ChainInfo } from '@/chain-registry/types';
import type { NftItem, NftTransferParams } from '@/core/messages/records/nfts';
import { checkNftRecipient } from './checkNftRecipient';
import { nftParamsHandler } from './getNftParams';

/**
 * Both ids are whole numbers as text, so a bare piece passes the check on numbered chains.
 * Overrides are spread last and win, as '6-A' does for RMRK.
 */
const piece = (chain: string, more: Partial<NftItem> = {}): NftItem => ({
  id: '31',
  chain,
  collectionId: '7',
  owner: 'me',
  ...more,
});

// The ERC-721 row sits on acala, a numbered chain, and so also holds the order of the branches:
// the numbered one would refuse '0xabc' as a collection id and give null.
test.each<[string, NftItem, NftTransferParams | null]>([
  [
    'an ERC-721, wherever it is',
    piece('acala', { type: 'ERC721', collectionId: '0xabc' }),
    { contractAddress: '0xabc', tokenId: 31 },
  ],
  ['one with an id that is no number', piece('ethereum', { type: 'ERC721', id: '0x1f' }), null],
  [
    'a PSP-34',
    piece('aleph', { type: 'PSP34', onChainOption: { u8: 1 } }),
    { contractAddress: '7', onChainOption: { u8: 1 }, isPsp34: true, networkKey: 'aleph' },
  ],
  ['Acala', piece('acala'), { collectionId: 7, itemId: 31, networkKey: 'acala' }],
  [
    'Asset Hub',
    piece('statemint', { assetHubType: 'uniques' }),
    { collectionId: 7, itemId: 31, networkKey: 'statemint', assetHubType: 'uniques' },
  ],
  ['Unique with a text for an id', piece('quartz', { id: 'x31' }), null],
  [
    'RMRK',
    piece('kusama', { id: '6-A', rmrk_ver: '2.0.0' }),
    { remark: 'RMRK::SEND::2.0.0::6-A::', networkKey: 'kusama' },
  ],
  ['Kusama without RMRK', piece('kusama'), {}],
  ['Vara', piece('vara_network'), { contractAddress: '7', tokenId: '31', networkKey: 'vara_network' }],
  ['any other chain', piece('polkadot'), {}],
])('%s', (_, item, params) => expect(nftParamsHandler(item)).toEqual(params));

const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The casts allow for chains with just the name and the prefix, which is what checkNftRecipient
 * reads.
 */
const ethereum = { name: 'Ethereum', substrateInfo: null } as ChainInfo;
const polkadot = { name: 'Polkadot', substrateInfo: { addressPrefix: 0 } } as ChainInfo;

// Alice sending to her own address gets the Polkadot message, not the one about the same address,
// because the prefix is checked first.
test.each([
  ['', evm, ethereum, 'Invalid recipient address'],
  // Bitcoin has no such pieces.
  ['bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4', alice, polkadot, 'Invalid recipient address'],
  [alice, alice, polkadot, 'Recipient should be a valid Polkadot address'],
  [evm.toLowerCase(), evm, ethereum, 'The recipient address can not be the same as the sender address'],
  [alice, evm, ethereum, 'The recipient address must be evm type'],
  [evm, alice, polkadot, 'The recipient address must be substrate type'],
  ['0x70997970C51812dc3A010C7d01b50e0d17dc79C8', evm, ethereum, undefined],
])('a piece for %p from %p', (to, owner, chain, trouble) => {
  expect(checkNftRecipient(to, owner, chain)).toBe(trouble);
});
