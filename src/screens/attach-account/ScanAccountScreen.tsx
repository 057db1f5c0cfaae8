import { useNavigation } from '@react-navigation/native';
import { QrCodeIcon } from 'phosphor-react-native';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { wait } from '@/base/wait';
import { Button, Typography } from '@/components/design-system-ui';
import { DualLogo } from '@/components/dual-logo/DualLogo';
import { getButtonIcon } from '@/components/getButtonIcon';
import { AddressScanner } from '@/components/scanner/AddressScanner';
import {
  ContainerWithSubHeader,
  type ContainerWithSubHeaderProps,
} from '@/components/screen-frame/ContainerWithSubHeader';
import type { QrScanResult, ScanType } from '@/core/accounts/accountCodes';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import { useGoHome } from '@/core/navigation/useGoHome';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { Picture } from '@/platform/picture';
import type { PictureProps } from '@/platform/picture/types';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { useModalScanner } from './useModalScanner';

/** In ms: the scanner has left the screen by then. */
const SCANNER_DELAY = 300;

export interface ScanAccountScreenProps extends Pick<
  ContainerWithSubHeaderProps,
  'title' | 'rightIcon' | 'rightIconLabel' | 'onPressRightIcon'
> {
  subTitle: string;
  description: ReactNode;
  /** Where the account comes from. */
  logoUrl: PictureProps['source'];
  linkIcon?: ReactNode;
  type: ScanType;
  /** Rejects with what the user is told. */
  addAccount: (scan: QrScanResult, name: string) => Promise<void>;
}

/** Adds an account that a QR code names. */
export function ScanAccountScreen({
  subTitle,
  description,
  logoUrl,
  linkIcon,
  type,
  addAccount,
  ...headerProps
}: ScanAccountScreenProps) {
  const theme = useQuilletTheme().qlThemes;
  const navigation = useNavigation();
  const goHome = useGoHome();
  const name = useGetDefaultAccountName();
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  const [isBusy, setIsBusy] = useState(false);

  const add = async (scan: QrScanResult) => {
    setIsBusy(true);
    await wait(SCANNER_DELAY);
    try {
      await addAccount(scan, name);
      goHome();
    } catch (error) {
      toast.show(explainError(error as Error), { type: 'danger' });
    }
    setIsBusy(false);
  };
  const { onOpenModal, scannerProps } = useModalScanner(type, (scan) => void add(scan));

  const textStyle = [styles.text, { color: theme.colorTextTertiary }];
  return (
    <ContainerWithSubHeader {...headerProps} onPressBack={() => navigation.goBack()}>
      <ScrollView contentContainerStyle={[styles.content, { padding: theme.padding, gap: theme.sizeXL }]}>
        <Typography.Text style={textStyle}>{subTitle}</Typography.Text>
        <DualLogo
          leftLogo={<Picture source={ImageLogosMap.quillet} contentFit="contain" style={styles.logo} />}
          rightLogo={<Picture source={logoUrl} contentFit="contain" style={styles.logo} />}
          linkIcon={linkIcon}
        />
        <Typography.Text style={textStyle}>{description}</Typography.Text>
      </ScrollView>
      <View style={[styles.footer, { padding: theme.padding }]}>
        <Button
          block
          icon={getButtonIcon(QrCodeIcon)}
          loading={isBusy}
          disabled={isBusy}
          onPress={() => void afterUnlock(onOpenModal)()?.catch(() => undefined)}
        >
          {isBusy ? i18n.buttonTitles.creating : i18n.buttonTitles.scanQrCode}
        </Button>
      </View>
      <AddressScanner {...scannerProps} />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center' },
  text: { textAlign: 'center' },
  logo: { width: 56, height: 56 },
  footer: { flexDirection: 'row' },
});
