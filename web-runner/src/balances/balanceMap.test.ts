/*
 * Tests how holdings become the app's balance map, with its sums under "ALL", and which addresses
 * of an account a chain is asked about. Both are plain functions, so bare objects with just the
 * needed fields stand for assets, chains and accounts.
 */
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { makeBalanceMap } from './balanceMap';
import { addressesOn, type Holding } from './holdings';

const holding = (account: string, slug: string): Holding => ({
  account,
  asset: { slug } as ChainAsset,
  addresses: [account],
});

test('each account has its tokens, and "ALL" the sums: as well known as their least known part', () => {
  // ETH is found ready for "b" first and pending for "a" after it, so the sum has to step down to
  // pending while it keeps the amount of "b".
  const holdings = [holding('a', 'DOT'), holding('b', 'DOT'), holding('b', 'ETH'), holding('a', 'ETH')];
  const parts = { reserved: 1n, miscFrozen: 0n, feeFrozen: 0n };
  // Each amount is 2 to the power of 70, beyond what a number holds exactly. Two of them must add
  // up to 2361183241434822606848, to the last digit.
  const map = makeBalanceMap(holdings, ({ account, asset }) =>
    account === 'a' && asset.slug === 'ETH'
      ? 'pending'
      : { state: 'ready', amounts: { free: 2n ** 70n, locked: 1n, ...(asset.slug === 'DOT' && { parts }) } },
  );
  expect(map['a']?.['DOT']).toEqual({
    address: 'a',
    tokenSlug: 'DOT',
    state: 'ready',
    free: '1180591620717411303424',
    locked: '1',
    substrateInfo: { reserved: '1', miscFrozen: '0', feeFrozen: '0' },
  });
  expect(map['ALL']).toMatchObject({
    DOT: {
      address: 'ALL',
      state: 'ready',
      free: '2361183241434822606848',
      locked: '2',
      substrateInfo: { reserved: '2' },
    },
    ETH: { state: 'pending', free: '1180591620717411303424' },
  });
  expect(makeBalanceMap([], () => 'pending')).toEqual({});
});

const substrate = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY' };
const evm = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' };
/**
 * The digit marks the kind of address and the word its network, so the expected lists show both
 * the choice and the order.
 */
const of = (network: string) => ({ legacy: `${network}1`, segwit: `${network}2`, taproot: `${network}3` });
const bitcoin = { address: 'main2', bitcoin: { mainnet: of('main'), testnet: of('test') } };
/**
 * Empty objects will do, as the presence of the field tells a chain's kind.
 */
const [evmInfo, substrateInfo, bitcoinInfo] = [{}, {}, {}];

// The three inner lists belong to the Substrate, the EVM and the Bitcoin account, in this order.
test.each<[string, object, unknown[]]>([
  ['a Substrate chain', { substrateInfo }, [[substrate.address], [], []]],
  ['an EVM chain', { evmInfo }, [[], [evm.address], []]],
  ['a Substrate chain with EVM addresses', { substrateInfo, evmInfo }, [[], [evm.address], []]],
  ['Bitcoin', { bitcoinInfo }, [[], [], ['main1', 'main2', 'main3']]],
  ["Bitcoin's test network", { bitcoinInfo, isTestnet: true }, [[], [], ['test1', 'test2', 'test3']]],
])('%s knows the accounts of its own kind only', (_, chain, addresses) => {
  expect([substrate, evm, bitcoin].map((account) => addressesOn(chain as ChainInfo, account))).toEqual(addresses);
});
