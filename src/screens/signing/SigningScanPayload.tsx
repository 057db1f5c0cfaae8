import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { InFrontContext } from '@/components/design-system-ui/portal/InFrontContext';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { ScannerFrame } from '@/components/scanner/ScannerFrame';
import { useOverlay } from '@/components/scanner/useOverlay';
import { countFrames } from '@/core/signing/codes/collectFrames';
import { ScannerContext } from '@/core/signing/ScannerContext';
import { SCANNER_QR_STEP } from '@/core/signing/scannerStep';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** The camera that looks at the other wallet's code. */
export function SigningScanPayload() {
  const { state, readCode, cleanup } = useContext(ScannerContext);
  const navigation = useNavigation();
  // The camera rests under other screens, too.
  const isFocused = useIsFocused();
  if (state.step !== SCANNER_QR_STEP.SCAN_STEP) return null;
  const { multipartData, message } = state;
  return (
    <InFrontContext value={isFocused}>
      <ScannerFrame
        title={i18n.title.scanPayload}
        subTitle={i18n.common.scanQrPayload}
        onPressBack={() => navigation.goBack()}
        onCode={(data, rawData) => readCode({ data, rawData })}
      >
        <View style={styles.column}>
          {multipartData.length > 1 && (
            <FrameProgress completed={countFrames(multipartData)} total={multipartData.length} onStartOver={cleanup} />
          )}
          {!!message && <Warning isDanger message={message} style={styles.message} />}
        </View>
      </ScannerFrame>
    </InFrontContext>
  );
}

interface FrameProgressProps {
  completed: number;
  total: number;
  onStartOver: () => void;
}

function FrameProgress({ completed, total, onStartOver }: FrameProgressProps) {
  const { colorSuccess, colorWhite } = useQuilletTheme().qlThemes;
  const { rectDimensions: width } = useOverlay();
  return (
    <View style={styles.progress}>
      <View accessibilityRole="progressbar" style={[styles.bar, { width }]}>
        <View style={[styles.filled, { backgroundColor: colorSuccess, width: `${(100 * completed) / total}%` }]} />
      </View>
      <View style={[styles.row, { width }]}>
        <Typography.Text style={{ color: colorWhite }}>{`${completed}/${total}`}</Typography.Text>
        <Button type="secondary" size="xs" onPress={onStartOver}>
          {i18n.common.startOver}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', paddingHorizontal: 16, paddingTop: 12, gap: 8 },
  progress: { alignItems: 'center', gap: 8 },
  // Side by side: on small phones the message needs the room.
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  message: { paddingTop: 8, paddingBottom: 8 },
  bar: {
    height: 6,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  filled: { height: '100%' },
});
