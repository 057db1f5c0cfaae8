/*
 * Lists the account, its address and the network in one block. The account row gets the chain's
 * address prefix, while the address row shortens `address` just as it was passed in.
 */
import { toShort } from '@/base/toShort';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { i18n } from '@/i18n/i18n';
import { AccountOfChain } from './AccountOfChain';

/** Who signs, and on which chain. */
export function CommonTransactionInfo({ address, network }: { address: string; network: string }) {
  const { inputLabel } = i18n;
  return (
    <MetaInfo hasBackgroundWrapper>
      <AccountOfChain label={inputLabel.accountName} address={address} chain={network} />
      <MetaInfo.Default label={inputLabel.address}>{toShort(address)}</MetaInfo.Default>
      <MetaInfo.Chain label={inputLabel.network} chain={network} />
    </MetaInfo>
  );
}
