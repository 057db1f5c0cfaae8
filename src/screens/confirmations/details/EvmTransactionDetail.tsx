import { StyleSheet, View } from 'react-native';
import type { WalletAccount } from '@/base/records/accounts';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useGetChainInfoByChainId } from '@/core/chains/useGetChainInfoByChainId';
import { flattenArguments } from '@/core/confirmations/flattenArguments';
import type { EvmSendTransactionRequest } from '@/core/messages/records/confirmations';
import { i18n } from '@/i18n/i18n';
import { ExactNumber } from '../parts/ExactNumber';
import { FoldedData } from './FoldedData';
import { hasAmount } from './hasAmount';

export interface EvmTransactionDetailProps {
  account: WalletAccount;
  request: EvmSendTransactionRequest;
}

/** All of a transaction that a site asks an EVM account for. */
export function EvmTransactionDetail({ account, request }: EvmTransactionDetailProps) {
  const { chainId, to = '', value = '0', estimateGas, parseData, data = '0x' } = request;
  const chain = useGetChainInfoByChainId(chainId);
  const recipient = useGetAccountByAddress(to);
  const unit = { decimals: chain?.evmInfo?.decimals ?? 0, suffix: chain?.evmInfo?.symbol };
  return (
    <MetaInfo>
      {chain ? (
        <MetaInfo.Chain label={i18n.inputLabel.network} chain={chain.slug} />
      ) : (
        <MetaInfo.Default label={i18n.inputLabel.chainId}>{String(chainId)}</MetaInfo.Default>
      )}
      <MetaInfo.Transfer
        senderLabel={i18n.inputLabel.from}
        senderAddress={account.address}
        senderName={account.name}
        recipientLabel={i18n.inputLabel.to}
        recipientAddress={recipient?.address ?? to}
        recipientName={recipient?.name}
        isDappRequest
      />
      {hasAmount(request) && <ExactNumber label={i18n.inputLabel.amount} value={value} {...unit} />}
      <MetaInfo.Number label={i18n.inputLabel.estimatedFee} value={estimateGas || 0} {...unit} />
      {typeof parseData !== 'string' && (
        <>
          <MetaInfo.Default label={i18n.inputLabel.method} labelAlign="top">
            {parseData.methodName}
          </MetaInfo.Default>
          <MetaInfo.Data label={i18n.inputLabel.arguments}>
            <View style={styles.arguments}>
              {flattenArguments(parseData.args).map((argument, index) => (
                // oxlint-disable-next-line react/no-array-index-key -- two arguments may share a name
                <MetaInfo.Data key={index} label={argument.label}>
                  {argument.value}
                </MetaInfo.Data>
              ))}
            </View>
          </MetaInfo.Data>
        </>
      )}
      {data !== '0x' && data !== '' && (
        <MetaInfo.Data label={i18n.inputLabel.hexData}>
          <FoldedData text={data} />
        </MetaInfo.Data>
      )}
    </MetaInfo>
  );
}

const styles = StyleSheet.create({ arguments: { width: '100%', paddingLeft: 8, gap: 8 } });
