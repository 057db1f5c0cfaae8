/*
 * Lists the fields of a parsed EVM transaction with its signature, followed by the decoded method
 * call if there is one. The network serves only to write amounts in its coin, so the details can
 * be shown without it.
 */
import type { ChainInfo } from '@/chain-registry/types';
import { convertToSimpleNumber } from '@/components/design-system-ui/number/convertToSimpleNumber';
import { flattenArguments } from '@/core/confirmations/flattenArguments';
import type { ParsedEvmTransaction } from '@/core/messages/records/qrSigner';
import { i18n } from '@/i18n/i18n';
import { DetailGroup, DetailItem, DetailRow } from './DetailGroup';

export interface EvmTransactionDetailProps {
  transaction: ParsedEvmTransaction;
  network: ChainInfo | null;
  signedData: string;
}

export function EvmTransactionDetail({ transaction, network, signedData }: EvmTransactionDetailProps) {
  // input is the raw call data, while data is either a string or the decoded call. Only a decoded
  // call gets the second group, with its method name and flattened arguments.
  const { to, input, nonce, value, gas, gasPrice, data } = transaction;
  // These defaults stand in when the network is null or has no EVM details, so amounts still get a
  // scale and a unit.
  const { decimals = 18, symbol = 'token' } = network?.evmInfo ?? {};
  // Used for both the value and the gas price; gas itself is a plain amount and is shown
  // unconverted.
  const inCoin = (amount: string | number) => convertToSimpleNumber(amount, decimals) + symbol;
  const { signingAction } = i18n;
  // An input of two characters or fewer, such as a bare "0x", carries no call data and is shown as
  // empty.
  return (
    <>
      <DetailGroup title={signingAction.basic}>
        <DetailItem label={signingAction.to} value={to} />
        <DetailItem label={signingAction.data} value={input.length > 2 ? input : ''} />
        <DetailRow>
          <DetailItem isHalf label={signingAction.nonce} value={nonce} />
          <DetailItem isHalf label={signingAction.value} value={inCoin(value)} />
        </DetailRow>
        <DetailRow>
          <DetailItem isHalf label={signingAction.gas} value={gas} />
          <DetailItem isHalf label={signingAction.gasPrice} value={inCoin(gasPrice)} />
        </DetailRow>
        <DetailItem label={signingAction.signature} value={signedData} />
      </DetailGroup>
      {typeof data !== 'string' && (
        <DetailGroup title={signingAction.detail}>
          <DetailItem label={signingAction.method} value={data.methodName} />
          {flattenArguments(data.args).map((argument, index) => (
            // oxlint-disable-next-line react/no-array-index-key -- two arguments may share a name
            <DetailItem key={index} {...argument} />
          ))}
        </DetailGroup>
      )}
    </>
  );
}
