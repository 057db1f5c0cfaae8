import { isSameAddress } from '@/base/addresses/isSameAddress';

/** Both are usually written alike, and decoding the addresses of a whole list takes time. */
export const findTarget = <Target extends { address: string }>(
  targets: readonly Target[],
  address: string,
): Target | undefined =>
  targets.find((target) => target.address === address) ??
  targets.find((target) => isSameAddress(target.address, address));
