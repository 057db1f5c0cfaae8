/*
 * Renders the fee row of a history entry, or nothing when there is no fee to show.
 */
import { ExtrinsicType } from '@/base/enums/transaction';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { i18n } from '@/i18n/i18n';
import { isAbleToShowFee } from '../isAbleToShowFee';
import type { ShownItem } from '../shownItems';

export function HistoryDetailFee({ data }: { data: ShownItem }) {
  if (!isAbleToShowFee(data)) return null;
  const { type, fee, additionalInfo } = data;
  const { originChainFee, networkFee } = i18n.historyScreen.label;
  // An XCM transfer without additional info counts as an ordinary one here and gets the network
  // fee label.
  const isCrossChain = type === ExtrinsicType.TRANSFER_XCM && additionalInfo !== undefined;
  return (
    <MetaInfo.Number
      label={isCrossChain ? originChainFee : networkFee}
      value={fee?.value || '0'}
      decimals={fee?.decimals}
      suffix={fee?.symbol}
    />
  );
}
