import { createElement } from 'react';
import { ownValue } from '@/base/ownValue';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import type {
  BitcoinConfirmationRequest,
  ConfirmationRequest,
  EvmSendTransactionRequest,
  SigningRequest,
} from '@/core/messages/records/confirmations';
import { useAppSelector } from '@/core/store/store';
import type { BodyProps } from '../ConfirmationBody';
import { NoBodyConfirmation } from '../NoBodyConfirmation';
import { BitcoinSignArea } from '../sign-areas/BitcoinSignArea';
import { EvmSignArea } from '../sign-areas/EvmSignArea';
import { SubstrateSignArea } from '../sign-areas/SubstrateSignArea';
import { getTransactionComponent } from './getTransactionComponent';

/** One of the wallet's own transactions: what it does, and below that the buttons of its kind of request. */
export function TransactionConfirmation(props: BodyProps) {
  const { request } = props;
  const transaction = useAppSelector(({ requestState }) => ownValue(requestState.transactionRequest, request.id));
  // The request and its record arrive separately, in any order. Nobody should approve what they can't read.
  if (!transaction) {
    return (
      <>
        <CenteredSpinner />
        <NoBodyConfirmation {...props} />
      </>
    );
  }
  const txExpirationTime = transaction.extrinsicType === 'swap' ? transaction.data.quote.aliveUntil : undefined;
  return (
    <>
      {createElement(getTransactionComponent(transaction.extrinsicType), { transaction })}
      <TransactionSignArea {...props} txExpirationTime={txExpirationTime} />
    </>
  );
}

function TransactionSignArea({ type, request, ...area }: BodyProps & { txExpirationTime?: number }) {
  switch (type) {
    case 'signingRequest':
      return <SubstrateSignArea request={request as SigningRequest} {...area} />;
    case 'evmSendTransactionRequest':
      return <EvmSignArea type={type} request={request as ConfirmationRequest<EvmSendTransactionRequest>} {...area} />;
    case 'bitcoinSendTransactionRequest':
      return <BitcoinSignArea request={request as BitcoinConfirmationRequest} {...area} />;
    default:
      // The engine signs the wallet's own transactions in no other way; such a request can only be refused.
      return <NoBodyConfirmation type={type} request={request} navigation={area.navigation} />;
  }
}
