/*
 * Lays out the popup for an EVM message signature: who asks, the title, the account that is to
 * sign, and the message itself in a detail modal. The sign area is a sibling of the content and
 * not a child, so it does not scroll away with a long request. It gets the request and, unchanged,
 * the other props of the body.
 */
import { SiteAccountRow } from '@/components/site/SiteAccountRow';
import { i18n } from '@/i18n/i18n';
import type { BodyProps } from '../ConfirmationBody';
import { BaseDetailModal } from '../details/BaseDetailModal';
import { EvmMessageDetail } from '../details/EvmMessageDetail';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { RequestTitle } from '../parts/RequestTitle';
import { EvmSignArea } from '../sign-areas/EvmSignArea';

/** A site has an EVM account sign a message. */
export function EvmSignatureConfirmation({ request, ...area }: BodyProps<'evmSignatureRequest'>) {
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle title={i18n.confirmation.signatureRequest} description={i18n.confirmation.requestWithAccount} />
        <SiteAccountRow address={request.payload.account.address} name={request.payload.account.name} isSelected />
        <BaseDetailModal title={i18n.confirmation.messageDetail}>
          <EvmMessageDetail payload={request.payload} />
        </BaseDetailModal>
      </ConfirmationContent>
      <EvmSignArea request={request} {...area} />
    </>
  );
}
