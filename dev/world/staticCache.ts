import { ok, type Answer, type Request } from './http.ts';
import { validators } from './settings.ts';

const can = { join: true, defaultUnstake: true, fastUnstake: false, withdraw: true };

/** What the maker knew of a pool when the file was written: for those who only look around. */
const figures = (totalApy: number, join: string, tvl: string, days: number) => ({
  assetEarning: [],
  maxWithdrawalRequestPerFarmer: 32,
  earningThreshold: { join, defaultUnstake: '0', fastUnstake: '0' },
  farmerCount: 0,
  era: 0,
  eraTime: 24,
  tvl,
  totalApy,
  unstakingPeriod: days * 24,
});

/** A way to earn, as the maker's file lists it; the engine has the chain's own figures. */
function pool(
  symbol: string,
  name: string,
  chain: string,
  type: 'NATIVE_STAKING' | 'NOMINATION_POOL',
  maintainBalance: string,
  statistic: ReturnType<typeof figures>,
) {
  const isPool = type === 'NOMINATION_POOL';
  const asset = `${chain}-NATIVE-${symbol}`;
  const slug = `${symbol}___${type.toLowerCase()}___${chain}`;
  const metadata = {
    name: `${name} ${isPool ? 'nomination pools' : 'native staking'}`,
    shortName: name,
    description: isPool ? `Stake ${symbol} together with others` : `Stake ${symbol} with validators of your choice`,
    logo: chain,
    inputAsset: asset,
    isAvailable: true,
    maintainAsset: asset,
    maintainBalance,
    availableMethod: { ...can, cancelUnstake: !isPool, claimReward: isPool },
  };
  return [slug, { slug, chain, group: `${symbol}-${name}`, type, metadata, statistic }] as const;
}

const pools = Object.fromEntries([
  pool(
    'DOT',
    'Polkadot',
    'polkadot',
    'NATIVE_STAKING',
    '15000000000',
    figures(12.4, '25000000000', '8034500000000000000', 28),
  ),
  pool(
    'KSM',
    'Kusama',
    'kusama',
    'NOMINATION_POOL',
    '1000000000000',
    figures(14.1, '1000000000', '210000000000000000', 7),
  ),
  pool(
    'KSM',
    'Kusama',
    'kusama',
    'NATIVE_STAKING',
    '1000000000000',
    figures(15.6, '100000000000', '7900000000000000000', 7),
  ),
]);

/** Names that the chains themselves don't have. */
const names = ['Ada, Nodes', 'Bela Stakes', 'Cleo'];
const targets: Record<string, object[]> = {
  DOT___native_staking___polkadot: validators.map((address, index) => ({ address, identity: names[index] })),
};

/** The maker's cache of slow-moving data about earning. */
export function staticCache({ path }: Request): Answer {
  if (path === '/static-cache/earning/yield-pools.json') return ok({ data: pools });
  const slug = /^\/static-cache\/earning\/targets\/(\w+)\.json$/.exec(path)?.[1] ?? '';
  return targets[slug] ? ok(targets[slug]) : null;
}
