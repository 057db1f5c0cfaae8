import type { ChainStakingMetadata } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';

/** The figures of staking on a chain; the newest record counts. */
export const useGetChainStakingMetadata = (chain: string): ChainStakingMetadata | undefined =>
  useAppSelector(({ staking }) => staking.chainStakingMetadataList.findLast((record) => record.chain === chain));
