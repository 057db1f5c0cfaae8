/*
 * Shows what an EVM transaction moves, from whom and to whom, with its estimated fee, a warning
 * about a high fee, and the details in a modal. Amount and fee share one unit, taken from the
 * chain that the payload's chainId names. The warning has two sources: a flag kept in the store
 * under the request's id, and a comparison of fee and amount.
 */
import { AlertBox } from '@/components/alert-box/AlertBox';
import { ExactNumber } from '@/components/rows/ExactNumber';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';
import { isBridge } from '@/core/accounts/isBridge';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useGetChainInfoByChainId } from '@/core/chains/useGetChainInfoByChainId';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import type { BodyProps } from '../ConfirmationBody';
import { BaseDetailModal } from '../details/BaseDetailModal';
import { EvmTransactionDetail } from '../details/EvmTransactionDetail';
import { hasAmount } from '../details/hasAmount';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { getHighFeeNotice } from '../parts/getHighFeeNotice';
import { RequestTitle } from '../parts/RequestTitle';
import { EvmSignArea } from '../sign-areas/EvmSignArea';

/** A site has an EVM account pay, or call a contract. */
export function EvmTransactionConfirmation({ request, ...area }: BodyProps<'evmSendTransactionRequest'>) {
  const { payload } = request;
  // A request can leave out its recipient and its value; the defaults keep both usable as strings
  // below, and a missing value counts as '0'.
  const { account, chainId, to = '', value = '0', isToContract, estimateGas } = payload;
  const chain = useGetChainInfoByChainId(chainId);
  // For an unknown chain the numbers are shown with 0 decimals and no symbol.
  const unit = { decimals: chain?.evmInfo?.decimals ?? 0, suffix: chain?.evmInfo?.symbol };
  // With no entry or no fee estimate for this request the flag is undefined, and that reason for a
  // warning falls away.
  const tooHigh = useAppSelector(
    ({ requestState }) => requestState.transactionRequest[request.id]?.estimateFee?.tooHigh,
  );
  // A plain transfer of 200 with a fee of 300 brings a notice even without the flag; for a
  // contract call only the flag can.
  const feeNotice = getHighFeeNotice({
    fee: { value: estimateGas, tooHigh },
    // What a contract gives for the coins may be worth any fee.
    amount: isToContract ? undefined : value,
    chainName: chain?.name,
  });
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle title={i18n.confirmation.approveRequest} />
        <MetaInfo hasBackgroundWrapper>
          {hasAmount(payload) && <ExactNumber label={i18n.common.amount} value={value} {...unit} />}
          <MetaInfo.Account label={i18n.confirmation.fromAccount} address={account.address} name={account.name} />
          <Recipient address={to} chain={chain?.slug} isContract={isToContract} />
          {!!estimateGas && <MetaInfo.Number label={i18n.inputLabel.estimatedFee} value={estimateGas} {...unit} />}
        </MetaInfo>
        {feeNotice && <AlertBox {...feeNotice} />}
        <BaseDetailModal title={i18n.confirmation.messageDetail}>
          <EvmTransactionDetail account={account} request={payload} />
        </BaseDetailModal>
      </ConfirmationContent>
      <EvmSignArea request={request} {...area} />
    </>
  );
}

interface RecipientProps {
  address: string;
  chain?: string;
  isContract: boolean;
}

function Recipient({ address, chain, isContract }: RecipientProps) {
  // Hooks have to run in the same order on each render, so this one comes before the early return.
  // For an address that is not found, the row below shows it as it came, without a name.
  const account = useGetAccountByAddress(address);
  if (isBridge(address, chain)) return <MetaInfo.Default label="Send to">{HALVERN_ACCOUNT_NAME}</MetaInfo.Default>;
  return (
    <MetaInfo.Account
      label={isContract ? i18n.confirmation.toContract : i18n.confirmation.toAccount}
      address={account?.address ?? address}
      name={account?.name}
    />
  );
}
