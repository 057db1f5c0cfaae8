import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPoolInfo } from '@/core/messages/records/earning';

const pool = (type: YieldPoolType, rate?: number) =>
  ({
    slug: type,
    chain: 'bifrost_dot',
    type,
    metadata: { inputAsset: 'polkadot-NATIVE-DOT', derivativeAssets: ['bifrost_dot-LOCAL-vDOT'] },
    statistic: { assetEarning: [{ slug: 'polkadot-NATIVE-DOT', exchangeRate: rate }] },
  }) as unknown as YieldPoolInfo;

export const samplePools: Record<string, YieldPoolInfo> = {
  liquid: pool(YieldPoolType.LIQUID_STAKING, 1.4),
  lending: pool(YieldPoolType.LENDING),
};
