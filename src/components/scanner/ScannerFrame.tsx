import { CaretLeftIcon } from 'phosphor-react-native';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InFrontContext } from '@/components/design-system-ui/portal/InFrontContext';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { IconButton } from '@/components/icon-button/IconButton';
import { i18n } from '@/i18n/i18n';
import { QrCamera } from '@/platform/camera';
import type { QrCameraProps } from '@/platform/camera/types';
import { BarcodeFinder } from './BarcodeFinder';
import { ScannerStyles } from './ScannerStyles';
import { useOverlay } from './useOverlay';

export interface ScannerFrameProps extends Pick<QrCameraProps, 'onCode'> {
  title: string;
  subTitle?: string;
  onPressBack: () => void;
  /** Below the finder. */
  children?: ReactNode;
}

/** The camera on the whole screen, with a finder in its middle. */
export function ScannerFrame({ title, subTitle, onPressBack, onCode, children }: ScannerFrameProps) {
  const { top } = useSafeAreaInsets();
  const isInFront = useContext(InFrontContext);
  const { rectDimensions, rectBorderWidth, topOverlayHeight } = useOverlay();
  return (
    <View style={[ScannerStyles.ContainerStyle, styles.screen]}>
      <QrCamera style={ScannerStyles.CameraStyle} isActive={isInFront} onCode={onCode} />
      <View style={ScannerStyles.RectangleContainerStyle}>
        <View style={[ScannerStyles.TopOverlayStyle, { height: topOverlayHeight }]}>
          <View style={{ height: top }} />
          <View style={ScannerStyles.HeaderStyle}>
            <TextComponent style={ScannerStyles.HeaderTitleTextStyle}>{title}</TextComponent>
            <IconButton
              icon={CaretLeftIcon}
              size={24}
              style={styles.backButton}
              onPress={onPressBack}
              accessibilityLabel={i18n.buttonTitles.cancel}
            />
          </View>
          {!!subTitle && (
            <TextComponent style={[ScannerStyles.HeaderSubTitleTextStyle, styles.subTitle]}>{subTitle}</TextComponent>
          )}
        </View>
        <View style={ScannerStyles.CenterOverlayStyle}>
          <View style={ScannerStyles.LeftAndRightOverlayStyle} />
          <View
            style={[
              ScannerStyles.RectangleStyle,
              { width: rectDimensions, height: rectDimensions, borderWidth: rectBorderWidth },
            ]}
          >
            <BarcodeFinder />
          </View>
          <View style={ScannerStyles.LeftAndRightOverlayStyle} />
        </View>
        <View style={ScannerStyles.BottomOverlayStyle}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignSelf: 'stretch' },
  // Two lines, also on a small phone.
  subTitle: { fontSize: 14, lineHeight: 20 },
  backButton: { position: 'absolute', left: 16, zIndex: 1 },
});
