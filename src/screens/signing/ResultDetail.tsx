/*
 * Opens a sheet that shows who signed and what was signed, for messages as well as transactions.
 * The account and network are looked up from the request, and the shape of the request and of the
 * parsed transaction selects the detail view. The sheet changes nothing; its back and close
 * buttons both call onClose.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { Button, QlModal } from '@/components/design-system-ui';
import type { QrRequest } from '@/core/signing/codes/readPayload';
import type { SignedRequest } from '@/core/signing/scannerState';
import { i18n } from '@/i18n/i18n';
import { SheetScrollView } from '@/platform/sheet-scroll-view';
import { STATUS_BAR_HEIGHT } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountInfoField } from './AccountInfoField';
import { EvmTransactionDetail } from './EvmTransactionDetail';
import { isMessage } from './getRequestTitle';
import { MessageDetail } from './MessageDetail';
import { SubstrateTransactionDetail } from './SubstrateTransactionDetail';
import { useGetAccountAndNetworkScanned } from './useGetAccountAndNetworkScanned';

export interface ResultDetailProps {
  signed: SignedRequest & { request: QrRequest };
  isVisible: boolean;
  onClose: () => void;
}

/** What has been signed, before the other wallet gets the signature. */
export function ResultDetail({ signed, isVisible, onClose }: ResultDetailProps) {
  const { request, signedData, parsedTx } = signed;
  // Either may be missing. The row then falls back to the request's sender address, an empty name
  // and an empty network key.
  const { account, network } = useGetAccountAndNetworkScanned(request);
  // Limits the sheet to the visible frame: with a height of 800 and a status bar of 24, it gets at
  // most 800 - 24 - 20 = 756.
  const { height } = useSafeAreaFrame();
  const theme = useQuilletTheme().qlThemes;
  // A "to" field marks a parsed EVM transaction and an "era" field a Substrate one. The further
  // tests on the request narrow its type so that rawPayload can be read. A transaction that could
  // not be parsed shows the account row without details.
  return (
    <QlModal
      modalVisible={isVisible}
      modalTitle={isMessage(request) ? i18n.title.authorizeMessage : i18n.title.authorizeTransaction}
      titleTextAlign="center"
      onBackButtonPress={onClose}
      modalStyle={{ maxHeight: height - STATUS_BAR_HEIGHT - 20 }}
    >
      <View style={[styles.block, { gap: theme.size, paddingTop: theme.padding }]}>
        <AccountInfoField
          address={account?.address ?? request.senderAddress}
          name={account?.name ?? ''}
          networkKey={network?.slug ?? ''}
          networkPrefix={network?.substrateInfo?.addressPrefix}
        />
        <SheetScrollView style={styles.shrinking}>
          {request.type === 'message' && <MessageDetail request={request} signedData={signedData} />}
          {parsedTx && 'to' in parsedTx && (
            <EvmTransactionDetail transaction={parsedTx} network={network} signedData={signedData} />
          )}
          {request.type === 'transaction' && parsedTx && 'era' in parsedTx && !request.isEthereumStructure && (
            <SubstrateTransactionDetail
              transaction={parsedTx}
              rawPayload={request.rawPayload}
              signedData={signedData}
            />
          )}
        </SheetScrollView>
        <Button onPress={onClose}>{i18n.common.close}</Button>
      </View>
    </QlModal>
  );
}

/**
 * Both the block and the scroll view may shrink, so long details scroll inside the limited height
 * and the close button stays in view.
 */
const styles = StyleSheet.create({
  block: { width: '100%', flexShrink: 1 },
  shrinking: { flexShrink: 1 },
});
