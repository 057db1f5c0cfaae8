import { isSameAddress } from '@/base/addresses/isSameAddress';
import type { NominatorMetadata } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';

/** What an account, or without an address anybody, stakes on a chain in one way. */
export function useGetNominatorInfo(chain: string, stakingType: string, address?: string): NominatorMetadata[] {
  const records = useAppSelector(({ staking }) => staking.nominatorMetadataList);
  return records.filter(
    (record) =>
      record.chain === chain && record.type === stakingType && (!address || isSameAddress(record.address, address)),
  );
}
