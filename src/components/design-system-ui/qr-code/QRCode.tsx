import type { Ref } from 'react';
import { Image as NativeImage, StyleSheet, View } from 'react-native';
import Svg, { Image, Path, Rect } from 'react-native-svg';
import type { PackagedPicture } from '@/assets/packagedPicture';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ActivityIndicator } from '../activity-indicator/ActivityIndicator';
import { Typography } from '../typography/Typography';
import { orvaLogoTrans } from './orvaLogoTrans';
import { drawQrOutline } from './qrOutline';
import { createQrSymbol, fitLogoArea, type QrErrorLevel } from './qrSymbol';

const LOGO_MARGIN = 6;

interface QrDrawingProps {
  value: string;
  /** Side of one square of the code, in points. */
  QRSize?: number;
  /** In points: a larger code is drawn smaller. */
  maxSide?: number;
  pieceBorderRadius?: number;
  errorLevel?: QrErrorLevel;
  outerEyesRadius?: number;
  innerEyesRadius?: number;
  icon?: PackagedPicture;
  /** Receives the drawing; its `toDataURL` gives the picture as PNG data in Base64. */
  qrRef?: Ref<Svg>;
}

export interface QRCodeProps extends QrDrawingProps {
  status?: 'loading' | 'expired';
}

/** A text as a QR code on a white card, with a logo in its middle. */
export function QRCode({ status, ...drawing }: QRCodeProps) {
  const { borderRadiusLG, paddingSM } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.card, { borderRadius: borderRadiusLG, padding: paddingSM }]}>
      <QrDrawing {...drawing} />
      {(status === 'loading' || status === 'expired') && (
        <View style={[StyleSheet.absoluteFill, styles.overlay, { borderRadius: borderRadiusLG }]}>
          {status === 'loading' ? (
            <ActivityIndicator size={12} indicatorColor="black" />
          ) : (
            <Typography.Text size="sm" style={styles.expired}>
              QR code expired
            </Typography.Text>
          )}
        </View>
      )}
    </View>
  );
}

function QrDrawing({
  value,
  QRSize = 7,
  maxSide = Infinity,
  pieceBorderRadius = 3,
  errorLevel = 'Q',
  outerEyesRadius = 20,
  innerEyesRadius = 9,
  icon = orvaLogoTrans,
  qrRef,
}: QrDrawingProps) {
  const symbol = createQrSymbol(value, errorLevel);
  if (!symbol) return null;
  const iconSize = sizeOf(icon);
  const logo = fitLogoArea(symbol.side, errorLevel, {
    width: iconSize.width / QRSize,
    height: iconSize.height / QRSize,
  });
  const outline = drawQrOutline(symbol, logo, {
    squareSize: QRSize,
    squareRadius: pieceBorderRadius,
    outerEyeRadius: outerEyesRadius,
    innerEyeRadius: innerEyesRadius,
  });
  const side = symbol.side * QRSize;
  const shownSide = Math.min(side, maxSide);
  return (
    <Svg ref={qrRef} width={shownSide} height={shownSide} viewBox={`0 0 ${side} ${side}`}>
      {/* An exported picture must be readable on a dark background too. */}
      <Rect width={side} height={side} fill="white" />
      <Path d={outline} fill="#000" fillRule="evenodd" />
      <Image
        href={icon}
        x={logo.x * QRSize + LOGO_MARGIN}
        y={logo.y * QRSize + LOGO_MARGIN}
        width={Math.max(0, logo.width * QRSize - 2 * LOGO_MARGIN)}
        height={Math.max(0, logo.height * QRSize - 2 * LOGO_MARGIN)}
      />
    </Svg>
  );
}

function sizeOf(picture: PackagedPicture): { width: number; height: number } {
  const { width = 1, height = 1 } =
    typeof picture === 'number' ? (NativeImage.resolveAssetSource(picture) ?? {}) : picture;
  return { width, height };
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  overlay: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 255, 255, 0.96)' },
  expired: { fontWeight: '500', color: 'black' },
});
