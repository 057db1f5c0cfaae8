/*
 * Lists the fields of a Substrate signer payload as rows, from the network and the sender down to
 * the lifetime. The chain and the metadata are both looked up by the payload's genesis hash, and
 * as either can be missing, the rows that use them have fallbacks. The numbers and the block range
 * come ready to show from readSignerPayload.
 */
import { cutLongText } from '@/base/cutLongText';
import { groupDigits } from '@/base/numbers/groupDigits';
import type { WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import { ExactNumber } from '@/components/rows/ExactNumber';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetChainInfoByGenesisHash } from '@/core/chains/useGetChainInfoByGenesisHash';
import { useMetadata } from '@/core/chains/useMetadata';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import { i18n } from '@/i18n/i18n';
import { readSignerPayload } from './readSignerPayload';

export interface SubstrateTransactionDetailProps {
  account: WalletAccount;
  payload: SignerPayloadJSON;
}

/** All of a transaction that a site asks a Substrate account for. */
export function SubstrateTransactionDetail({ account, payload }: SubstrateTransactionDetailProps) {
  const { genesisHash, method } = payload;
  // Without a chain the first row shows the shortened genesis hash, and a tip is given with 0
  // decimals and no symbol.
  const chain = useGetChainInfoByGenesisHash(genesisHash);
  // Its ss58Format goes before the chain's addressPrefix for the sender's address. The ?? there
  // lets a prefix of 0 count, which || would skip.
  const metadata = useMetadata(genesisHash);
  // A tip of 0x0 becomes '0' here, the very text that the tip row is checked against, so the row
  // is left out.
  const { lifetime, nonce, tip, specVersion } = readSignerPayload(payload);
  return (
    <MetaInfo>
      {chain ? (
        <MetaInfo.Chain label={i18n.common.network} chain={chain.slug} />
      ) : (
        <MetaInfo.Default label={i18n.common.genesis}>{toShort(genesisHash, 10, 10)}</MetaInfo.Default>
      )}
      <MetaInfo.Account
        label={i18n.common.from}
        address={account.address}
        name={account.name}
        networkPrefix={metadata?.ss58Format ?? chain?.substrateInfo?.addressPrefix}
        isWhole
      />
      <ExactNumber label={i18n.common.version} value={specVersion} />
      <ExactNumber label={i18n.common.nonce} value={nonce} />
      {tip !== '0' && (
        <ExactNumber
          label={i18n.common.tip}
          value={tip}
          decimals={chain?.substrateInfo?.decimals ?? 0}
          suffix={chain?.substrateInfo?.symbol}
        />
      )}
      <MetaInfo.Data label={i18n.inputLabel.methodData}>{cutLongText(method)}</MetaInfo.Data>
      <MetaInfo.Data label={i18n.common.lifetime}>
        {lifetime
          ? i18n.formatString(
              i18n.confirmation.lifeTimeContent,
              groupDigits(String(lifetime.from), ','),
              groupDigits(String(lifetime.to), ','),
            )
          : 'immortal'}
      </MetaInfo.Data>
    </MetaInfo>
  );
}
