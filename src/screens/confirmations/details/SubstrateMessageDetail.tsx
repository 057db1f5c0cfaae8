import { cutLongText } from '@/base/cutLongText';
import { readMessage } from '@/base/messageText';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { i18n } from '@/i18n/i18n';

/** A message that a Substrate account is to sign, as it came and as it reads. */
export const SubstrateMessageDetail = ({ bytes }: { bytes: string }) => (
  <MetaInfo>
    <MetaInfo.Data label={i18n.common.rawData}>{cutLongText(bytes)}</MetaInfo.Data>
    <MetaInfo.Data label={i18n.common.message}>{cutLongText(readMessage(bytes))}</MetaInfo.Data>
  </MetaInfo>
);
