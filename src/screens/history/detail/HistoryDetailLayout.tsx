/*
 * Lays out the details of one history entry as rows. A swap is handed over whole to `SwapLayout`;
 * for the other kinds the same entry goes on to the header, amount and fee parts, while kind,
 * status, hash and time are worked out here.
 */
import { ArrowUpRightIcon } from 'phosphor-react-native';
import { ExtrinsicStatus, ExtrinsicType } from '@/base/enums/transaction';
import { toShort } from '@/base/toShort';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { formatHistoryDate } from '../formatHistoryDate';
import { getKindName, getStatusBadge } from '../names';
import type { ShownItem } from '../shownItems';
import { HistoryDetailAmount } from './HistoryDetailAmount';
import { HistoryDetailFee } from './HistoryDetailFee';
import { HistoryDetailHeader } from './HistoryDetailHeader';
import { SwapLayout } from './SwapLayout';

/** All that is known of one entry. */
export function HistoryDetailLayout({ data }: { data: ShownItem }) {
  // Read before the return for swaps: React needs the same hooks in the same order on each render,
  // and the entry may change between renders.
  const language = useAppSelector(({ settings }) => settings.language);
  if (data.type === ExtrinsicType.SWAP) return <SwapLayout data={data} />;

  const texts = i18n.historyScreen.label;
  // The empty default lets `startsWith` below run on an entry without a hash, which then gets no
  // hash row.
  const { type, status, extrinsicHash = '', time } = data;
  // The badges have lower-case keys, so 'SUCCESS' must become 'success' to be found. A status
  // without a badge is shown as unknown.
  const badge = getStatusBadge(status?.toLowerCase()) ?? getStatusBadge(ExtrinsicStatus.UNKNOWN);
  return (
    <MetaInfo hasBackgroundWrapper>
      <MetaInfo.DisplayType label={texts.transactionType} typeName={getKindName(type)} />
      <HistoryDetailHeader data={data} />
      <MetaInfo.Status
        label={texts.transactionStatus}
        statusIcon={ArrowUpRightIcon}
        statusName={badge?.name}
        valueColorSchema={badge?.schema}
      />
      {extrinsicHash.startsWith('0x') && (
        <MetaInfo.Default label={texts.extrinsicHash}>{toShort(extrinsicHash, 8, 9)}</MetaInfo.Default>
      )}
      <MetaInfo.Default label={texts.transactionTime}>
        {formatHistoryDate(time, language, 'detail') || '--:--'}
      </MetaInfo.Default>
      <HistoryDetailAmount data={data} />
      <HistoryDetailFee data={data} />
    </MetaInfo>
  );
}
