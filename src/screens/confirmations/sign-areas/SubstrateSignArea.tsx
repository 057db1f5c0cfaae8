import { wait } from '@/base/wait';
import { accountCanSign, getSignMode } from '@/core/accounts/signMode';
import { isRawPayload } from '@/core/confirmations/isRawPayload';
import type { SigningRequest } from '@/core/messages/records/confirmations';
import { approveSignPasswordV2, cancelSignRequest } from '@/core/messages/requests';
import type { PopupNavigation } from '../ConfirmationBody';
import { APPROVAL_DELAY } from './approvalDelay';
import { SignArea } from './SignArea';

export interface SubstrateSignAreaProps {
  request: SigningRequest;
  txExpirationTime?: number;
  navigation: PopupNavigation;
}

export function SubstrateSignArea({ request: { id, account, request }, ...area }: SubstrateSignAreaProps) {
  return (
    <SignArea
      {...area}
      account={account}
      canApprove={!isRawPayload(request.payload) || accountCanSign(getSignMode(account))}
      approve={async () => {
        await wait(APPROVAL_DELAY);
        await approveSignPasswordV2({ id });
      }}
      cancel={() => cancelSignRequest(id)}
    />
  );
}
