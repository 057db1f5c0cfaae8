import { wait } from '@/base/wait';
import { accountCanSign, getSignMode } from '@/core/accounts/signMode';
import { isRawPayload } from '@/core/confirmations/isRawPayload';
import type { SigningRequest } from '@/core/messages/records/confirmations';
import { approveSignPasswordV2, approveSignSignature, cancelSignRequest } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import type { PopupNavigation } from '../ConfirmationBody';
import { SubstrateQr } from '../qr-signer/DisplayPayload';
import { APPROVAL_DELAY } from './approvalDelay';
import { SignArea } from './SignArea';

export interface SubstrateSignAreaProps {
  request: SigningRequest;
  txExpirationTime?: number;
  navigation: PopupNavigation;
}

export function SubstrateSignArea({
  request: { id, isInternal, account, hashPayload, request },
  ...area
}: SubstrateSignAreaProps) {
  const { payload } = request;
  const isMessage = isRawPayload(payload);
  // A message belongs to no network, but its code has to name one.
  const anyNetwork = useAppSelector(
    ({ chainStore }) => chainStore.chainInfoMap['polkadot']?.substrateInfo?.genesisHash,
  );
  return (
    <SignArea
      {...area}
      account={account}
      isTransaction={isInternal} // a site gets a signature, and sends it itself
      canApprove={!isMessage || accountCanSign(getSignMode(account))}
      approve={async (signature) => {
        if (signature) return approveSignSignature(id, signature);
        await wait(APPROVAL_DELAY);
        return approveSignPasswordV2({ id });
      }}
      cancel={() => cancelSignRequest(id)}
      code={
        <SubstrateQr
          address={account.address}
          hashPayload={hashPayload}
          isMessage={isMessage}
          genesisHash={isMessage ? anyNetwork : payload.genesisHash}
        />
      }
    />
  );
}
