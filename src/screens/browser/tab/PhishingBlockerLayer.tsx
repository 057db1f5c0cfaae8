import { StyleSheet, View } from 'react-native';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';

/** Shown in place of a page that is known for phishing. */
export const PhishingBlockerLayer = () => (
  <View style={styles.layer}>
    <Warning isDanger title={i18n.title.phishingDetected} message={i18n.warningMessage.phishingMessage} />
  </View>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    padding: 16,
    backgroundColor: ColorMap.backgroundDefault,
  },
});
