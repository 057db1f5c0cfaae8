import { WarningIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '@/assets/Images';
import { Button, Image, PageIcon, Typography } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { ColorMap } from '@/theme/colorMap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const STORE_PAGE = 'market://details?id=com.google.android.webview';

/** The system's web view is too old for the engine: nothing works until it is updated. */
export function OutdatedWebViewPanel() {
  const { qlThemes } = useQuilletTheme();
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <Image src={Images.backgroundImg} shape="square" style={styles.background} containerStyle={styles.background} />
      <View style={[styles.brand, { backgroundColor: qlThemes.colorBgSecondary }]}>
        <Image src={Images.QuilletLogoGradient} style={styles.logo} />
        <Typography.Title superLevel={2} style={styles.title}>
          Quillet
        </Typography.Title>
        <Typography.Text style={styles.text}>{i18n.title.slogan}</Typography.Text>
      </View>
      <View style={[styles.sheet, { backgroundColor: qlThemes.colorBgDefault, paddingBottom: bottom + 16 }]}>
        <View style={styles.handle} />
        <Typography.Title level={4} style={styles.title}>
          Outdated Webview
        </Typography.Title>
        <PageIcon icon={WarningIcon} color={qlThemes.colorWarning} />
        <Typography.Text style={styles.text}>
          Your Webview version is outdated and doesn't support Quillet. Update to a new version and try again.
        </Typography.Text>
        <Button style={styles.button} onPress={() => void openLink(STORE_PAGE)}>
          Update Webview
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  background: { position: 'absolute', width: '100%', height: '100%' },
  title: { color: ColorMap.light },
  brand: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16, opacity: 0.8 },
  logo: { width: 66, height: 100 },
  text: { textAlign: 'center', color: 'rgba(255, 255, 255, 0.65)' },
  sheet: {
    maxHeight: '60%',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
  },
  handle: { width: 70, height: 5, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  button: { alignSelf: 'stretch' },
});
