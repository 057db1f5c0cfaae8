/*
 * Shows a signed message together with its signature.
 */
import { readMessage } from '@/base/messageText';
import type { QrRequest } from '@/core/signing/codes/readPayload';
import { i18n } from '@/i18n/i18n';
import { DetailGroup, DetailItem } from './DetailGroup';

export interface MessageDetailProps {
  request: Extract<QrRequest, { type: 'message' }>;
  signedData: string;
}

export function MessageDetail({ request, signedData }: MessageDetailProps) {
  const { dataToSign } = request;
  // The hash flag is read only for requests without the Ethereum structure. A hash is shown as it
  // stands, since it holds no readable text; other messages go through readMessage.
  const isHash = !request.isEthereumStructure && request.isHash;
  return (
    <DetailGroup title={i18n.signingAction.basic}>
      <DetailItem label={i18n.signingAction.message} value={isHash ? dataToSign : readMessage(dataToSign)} />
      <DetailItem label={i18n.signingAction.signature} value={signedData} />
    </DetailGroup>
  );
}
