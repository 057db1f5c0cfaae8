import type { TransactionKind } from './kinds';

/** A network that a Ledger device has an app for. */
export interface LedgerNetwork {
  accountName: string;
  appName: string;
  groupSymbol: string;
  /** "" for the EVM networks. */
  genesisHash: string;
  icon: 'substrate' | 'ethereum';
  network: string;
  /** Of the chain. */
  slug: string;
  isDevMode: boolean;
  isEthereum: boolean;
}

const substrateApp = (
  slug: string,
  accountName: string,
  genesisHash: string,
  { network = slug, isDevMode = false } = {},
): LedgerNetwork => ({
  accountName,
  appName: accountName,
  groupSymbol: `${accountName} network`,
  genesisHash,
  icon: 'substrate',
  network,
  slug,
  isDevMode,
  isEthereum: false,
});

export const PredefinedLedgerNetwork: readonly LedgerNetwork[] = [
  substrateApp('polkadot', 'Polkadot', '0x91b171bb158e2d3848fa23a9f1c25182fb8e20313b2c1eb49219da7a70ce90c3'),
  substrateApp('kusama', 'Kusama', '0xb0a8d493285c2df73290dfb7e61f870f17b41801197a149ca93654499ea3dafe'),
  substrateApp('acala', 'Acala', '0xfc41b9bd8ef8fe53d58c7ea67c794c7ec9a73daf05e6d54b14ff6342c99ba64c', {
    isDevMode: true,
  }),
  substrateApp('aleph', 'Aleph Zero', '0x70255b4d28de0fc4e1a193d7e175ad1ccef431598211c55538f1018651a0344e', {
    network: 'aleph-node',
    isDevMode: true,
  }),
  {
    accountName: 'EVM',
    appName: 'Ethereum',
    groupSymbol: 'EVM networks',
    genesisHash: '',
    icon: 'ethereum',
    network: 'ethereum',
    slug: 'ethereum',
    isDevMode: false,
    isEthereum: true,
  },
];

const STAKING = ['evm', 'aleph'];

/**
 * Where a Ledger account can't do something. "*" stands for all networks, "evm" and "substrate" for the accounts of that
 * kind, anything else for the chain that the account comes from.
 */
export const BLOCK_ACTION_LEDGER_NETWORKS: Partial<Record<TransactionKind, readonly string[]>> = {
  'transfer.balance': [],
  'transfer.token': ['aleph'],
  'transfer.xcm': ['*'],
  send_nft: ['aleph'],
  'staking.bond': STAKING,
  'staking.unbond': STAKING,
  'staking.withdraw': STAKING,
  'staking.join_pool': STAKING,
  'staking.leave_pool': STAKING,
  'staking.pool_withdraw': STAKING,
  'staking.cancel_unstake': STAKING,
  'staking.claim_reward': STAKING,
  'staking.compounding': ['*'],
  'staking.cancel_compounding': ['*'],
  crowdloan: ['*'],
  'evm.execute': ['*'],
  unknown: ['*'],
};
