import { GlobeHemisphereWestIcon } from 'phosphor-react-native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { SVGImages } from '@/assets/SVGImages';
import { Button } from '@/components/design-system-ui';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { connectScannedUri } from '@/components/header/connectScannedUri';
import { FlatListScreen } from '@/components/lists/FlatListScreen';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import { requestCameraPermission } from '@/components/scanner/requestCameraPermission';
import { useScanner } from '@/components/scanner/useScanner';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { deviceEvents } from '@/platform/device-events';
import { ColorMap } from '@/theme/colorMap';
import { ConnectionItem } from './ConnectionItem';
import { IS_DELETE_WC_EVENT } from './isDeleteWcEvent';
import { searchFunc } from './sessions';

/** The dApps that are connected by WalletConnect. Without any it opens with the scanner. */
export function ConnectionList({ navigation, route }: ScreenProps<'ConnectList'>) {
  const sessions = Object.values(useAppSelector(({ walletConnect }) => walletConnect.sessions));
  const hasList = sessions.length > 0 || route.params?.isDelete === true;
  const leave = () => navigation.goBack();

  const { open, scannerProps } = useScanner(async (text) => {
    const refusal = await connectScannedUri(text);
    if (refusal === undefined) leave();
    return refusal;
  });
  const scan = async (onRefused?: () => void) => {
    if ((await requestCameraPermission(onRefused)) === 'granted') open();
  };
  const cancelScan = () => {
    scannerProps.onPressCancel();
    if (!hasList) leave();
  };

  const scanFirst = () => {
    if (sessions.length === 0) void scan(leave);
  };
  const onOpen = useEffectEvent(() => {
    if (!hasList) scanFirst();
  });
  const onArrival = useEffectEvent((isDelete: boolean) => {
    if (!isDelete) scanFirst();
  });
  useEffect(() => {
    onOpen();
    return deviceEvents.on(IS_DELETE_WC_EVENT, (isDelete: boolean) => onArrival(isDelete));
  }, []);

  return (
    <View style={styles.page}>
      {hasList && (
        <FlatListScreen
          title={i18n.header.walletConnect}
          onPressBack={leave}
          autoFocus={false}
          items={sessions}
          searchFunction={searchFunc}
          flatListStyle={styles.rows}
          renderItem={({ item }) => (
            <ConnectionItem
              session={item}
              onPress={(topic) => navigation.navigate('ConnectDetail', { topic, isLastItem: sessions.length === 1 })}
            />
          )}
          renderListEmptyComponent={() => (
            <EmptyList
              icon={GlobeHemisphereWestIcon}
              title={i18n.emptyScreen.manageDAppEmptyTitle}
              message={i18n.emptyScreen.manageDAppEmptyMessage}
            />
          )}
          afterListItem={
            <View style={styles.footer}>
              <Button
                block
                icon={<SVGImages.WalletConnect width={24} height={24} color="white" />}
                onPress={() => void scan()}
              >
                {i18n.buttonTitles.newConnection}
              </Button>
            </View>
          }
        />
      )}
      <AddressScanner
        {...scannerProps}
        onPressCancel={cancelScan}
        // Also called while it is closed.
        setQrModalVisible={(isVisible) => scannerProps.qrModalVisible && !isVisible && cancelScan()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorMap.backgroundDefault },
  rows: { gap: 8 },
  footer: { flexDirection: 'row', padding: 16 },
});
