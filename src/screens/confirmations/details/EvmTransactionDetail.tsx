import { StyleSheet, View } from 'react-native';
import { cutLongText } from '@/base/cutLongText';
import type { WalletAccount } from '@/base/records/accounts';
import { ExactNumber } from '@/components/rows/ExactNumber';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';
import { isBridge } from '@/core/accounts/isBridge';
import { useGetChainInfoByChainId } from '@/core/chains/useGetChainInfoByChainId';
import { flattenArguments } from '@/core/confirmations/flattenArguments';
import type { EvmSendTransactionRequest } from '@/core/messages/records/confirmations';
import { i18n } from '@/i18n/i18n';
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
  const unit = { decimals: chain?.evmInfo?.decimals ?? 0, suffix: chain?.evmInfo?.symbol };
  return (
    <MetaInfo>
      {chain ? (
        <MetaInfo.Chain label={i18n.inputLabel.network} chain={chain.slug} />
      ) : (
        <MetaInfo.Default label={i18n.inputLabel.chainId}>{String(chainId)}</MetaInfo.Default>
      )}
      <MetaInfo.Account label={i18n.inputLabel.from} address={account.address} name={account.name} isWhole />
      <MetaInfo.Account
        label={i18n.inputLabel.to}
        address={to}
        name={isBridge(to, chain?.slug) ? HALVERN_ACCOUNT_NAME : undefined}
        isWhole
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
                  {cutLongText(argument.value)}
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
