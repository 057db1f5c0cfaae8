import { GlobeIcon, ShareNetworkIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { ProviderCheckMark } from '@/components/provider-check/ProviderCheckMark';
import { completeConfirmation } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import type { BodyProps } from '../ConfirmationBody';
import { ApproveFooter } from '../parts/ApproveFooter';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { RequestField } from '../parts/RequestField';
import { RequestTitle } from '../parts/RequestTitle';
import { useProviderCheck } from './useProviderCheck';

/** A site offers a network; only a new one whose provider answers can be taken. */
export function AddNetworkConfirmation({ type, request }: BodyProps<'addNetworkRequest'>) {
  const { mode, chainEditInfo, chainSpec } = request.payload;
  const provider = chainEditInfo.providers[chainEditInfo.currentProvider];
  const check = useProviderCheck(provider);
  const message = 'message' in check ? check.message : undefined;
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle title={i18n.confirmation.addNetworkRequest} />
        <RequestField
          icon={ShareNetworkIcon}
          value={provider}
          placeholder={i18n.confirmation.providerUrl}
          isWrong={!!message}
          status={<ProviderCheckMark status={check.status} />}
        />
        {!!message && <Warning isDanger message={message} />}
        <View style={styles.pair}>
          <RequestField
            icon={GlobeIcon}
            value={chainEditInfo.name}
            placeholder={i18n.common.network}
            style={styles.name}
          />
          <RequestField value={chainEditInfo.symbol} placeholder={i18n.common.symbol} style={styles.half} />
        </View>
        <View style={styles.pair}>
          <RequestField value={chainSpec?.decimals} placeholder={i18n.common.decimals} style={styles.half} />
          <RequestField value={chainSpec?.evmChainId} placeholder={i18n.confirmation.chainId} style={styles.half} />
        </View>
        <RequestField value={chainEditInfo.chainType} placeholder={i18n.confirmation.chainType} />
        <RequestField value={chainEditInfo.blockExplorer} placeholder={i18n.confirmation.blockExplorer} />
        <RequestField value={chainEditInfo.crowdloanUrl} placeholder={i18n.confirmation.crowdloanURL} />
      </ConfirmationContent>
      <ApproveFooter
        canApprove={mode !== 'update' && check.status === 'success'}
        send={(isApproved) => completeConfirmation(type, { id: request.id, isApproved })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  name: { flex: 2 },
  half: { flex: 1 },
});
