/*
 * Renders who took part in an entry and on which chain. A cross-chain transfer returns early with
 * both chains in one block; the rest gets one network row and then whatever `renderParties` picks.
 * That choice goes by the entry's type first and by the recipient's address after, and the first
 * match wins.
 */
import { ExtrinsicType } from '@/base/enums/transaction';
import { ownValue } from '@/base/ownValue';
import { _getChainSubstrateAddressPrefix } from '@/chain-registry/chains';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';
import { isBridge } from '@/core/accounts/isBridge';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { isTypeStaking } from '../kinds';
import type { ShownItem } from '../shownItems';

/** Who gave to whom, and where. */
export function HistoryDetailHeader({ data }: { data: ShownItem }) {
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const { chain, from, fromName, to, toName } = data;
  const parties = { senderAddress: from, senderName: fromName, recipientAddress: to, recipientName: toName };

  // Without additional info the destination chain isn't known, so such a transfer falls through to
  // the one-chain rows.
  if (data.type === ExtrinsicType.TRANSFER_XCM && data.additionalInfo) {
    const { originalChain, destinationChain } = data.additionalInfo;
    // A chain that is missing from the map still shows, under its slug.
    const describe = (slug: string) => ({ slug, name: ownValue(chainInfoMap, slug)?.name ?? slug });
    return (
      <MetaInfo.Transfer
        {...parties}
        originChain={describe(originalChain || chain)}
        destinationChain={describe(destinationChain)}
      />
    );
  }

  const prefix = _getChainSubstrateAddressPrefix(ownValue(chainInfoMap, chain));
  const renderParties = () => {
    // Staking rows name just the account that acts; `to` is left out.
    if (isTypeStaking(data.type)) {
      return (
        <MetaInfo.Account
          label={i18n.historyScreen.label.fromAccount}
          address={from}
          name={fromName}
          networkPrefix={prefix}
        />
      );
    }
    // The sender can be blank here. `||` lets an empty name or address fall through to the plain
    // word 'Bridge'.
    if (data.type === ExtrinsicType.BRIDGE_RECEIVE) {
      return (
        <>
          <MetaInfo.Default label="From">{fromName || from || 'Bridge'}</MetaInfo.Default>
          <MetaInfo.Account label="Received by" address={to} name={toName} networkPrefix={prefix} />
        </>
      );
    }
    // Reached by the types not handled above. The recipient's name is a constant here, not
    // `toName`.
    if (isBridge(to, chain)) {
      return (
        <>
          <MetaInfo.Account label={i18n.common.sender} address={from} name={fromName} />
          <MetaInfo.Default label="Send to">{HALVERN_ACCOUNT_NAME}</MetaInfo.Default>
        </>
      );
    }
    return <MetaInfo.Transfer {...parties} />;
  };
  return (
    <>
      <MetaInfo.Chain label={i18n.historyScreen.label.network} chain={chain} />
      {renderParties()}
    </>
  );
}
