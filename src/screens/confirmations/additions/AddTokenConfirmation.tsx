import { CopyIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { toShort } from '@/base/toShort';
import { Icon, Logo, Typography } from '@/components/design-system-ui';
import { completeConfirmation } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { BodyProps } from '../ConfirmationBody';
import { ApproveFooter } from '../parts/ApproveFooter';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { RequestField } from '../parts/RequestField';
import { RequestTitle } from '../parts/RequestTitle';

/** A site offers a token. What is shown is the contract's own word. */
export function AddTokenConfirmation({ type: kind, request }: BodyProps<'addTokenRequest'>) {
  const { contractAddress, originChain, type, symbol, decimals, slug } = request.payload;
  const chain = useAppSelector(({ chainStore }) => ownValue(chainStore.chainInfoMap, originChain));
  const { colorWarning, colorTextLight4 } = useQuilletTheme().qlThemes;
  const isKnown = slug !== '';
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle title={i18n.confirmation.addTokenRequest} />
        <RequestField
          picture={<Logo network={originChain} size={24} shape="circle" />}
          value={chain?.name}
          placeholder={i18n.common.network}
        />
        <RequestField value={type} placeholder={i18n.confirmation.tokenType} />
        <RequestField
          value={toShort(contractAddress)}
          placeholder={i18n.confirmation.contractAddress}
          status={<Icon phosphorIcon={CopyIcon} size="sm" iconColor={colorTextLight4} />}
        />
        <View style={styles.pair}>
          <RequestField value={symbol} placeholder={i18n.common.symbol} style={styles.half} />
          <RequestField value={decimals} placeholder={i18n.common.decimals} style={styles.half} />
        </View>
        {isKnown && (
          <Typography.Text style={{ color: colorWarning }}>{i18n.warningMessage.tokenExists}</Typography.Text>
        )}
      </ConfirmationContent>
      <ApproveFooter
        canApprove={!isKnown}
        send={(isApproved) => completeConfirmation(kind, { id: request.id, isApproved })}
      />
    </>
  );
}

const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: 12 }, half: { flex: 1 } });
