/*
 * Shows a site's signing request: the site, the account that is to sign, a modal with the details,
 * and the area that signs. The kind of payload decides which detail view is built, while the sign
 * area gets the whole request either way.
 */
import { SiteAccountRow } from '@/components/site/SiteAccountRow';
import { isRawPayload } from '@/core/confirmations/isRawPayload';
import { i18n } from '@/i18n/i18n';
import type { BodyProps } from '../ConfirmationBody';
import { BaseDetailModal } from '../details/BaseDetailModal';
import { SubstrateMessageDetail } from '../details/SubstrateMessageDetail';
import { SubstrateTransactionDetail } from '../details/SubstrateTransactionDetail';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { RequestTitle } from '../parts/RequestTitle';
import { SubstrateSignArea } from '../sign-areas/SubstrateSignArea';

/** A site has a Substrate account sign a message or a transaction. */
export function SignConfirmation({ request, navigation }: BodyProps<'signingRequest'>) {
  // The account comes from the outer record, the payload from the request inside it.
  const { account } = request;
  // `isRawPayload` also narrows the type: `payload.data` can be read only in the message branch,
  // and the transaction view gets the other kind, along with the account.
  const { payload } = request.request;
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle title={i18n.confirmation.signatureRequest} description={i18n.confirmation.requestWithAccount} />
        <SiteAccountRow address={account.address} name={account.name} isSelected />
        {isRawPayload(payload) ? (
          <BaseDetailModal title={i18n.confirmation.messageDetail}>
            <SubstrateMessageDetail bytes={payload.data} />
          </BaseDetailModal>
        ) : (
          <BaseDetailModal title={i18n.confirmation.transactionDetail}>
            <SubstrateTransactionDetail account={account} payload={payload} />
          </BaseDetailModal>
        )}
      </ConfirmationContent>
      <SubstrateSignArea request={request} navigation={navigation} />
    </>
  );
}
