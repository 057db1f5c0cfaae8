import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfo } from '@/chain-registry/types';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import type { QrRequest } from '@/core/signing/codes/readPayload';
import { getNetworkJsonByInfo } from '@/core/signing/signRequest';
import { useAppSelector } from '@/core/store/store';

/** Who signs a request, and for which network; null for what the wallet no longer has. */
export function useGetAccountAndNetworkScanned(request: QrRequest): {
  account: WalletAccount | null;
  network: ChainInfo | null;
} {
  return {
    account: useGetAccountByAddress(request.senderAddress),
    network: getNetworkJsonByInfo(
      useAppSelector(({ chainStore }) => chainStore),
      request,
    ),
  };
}
