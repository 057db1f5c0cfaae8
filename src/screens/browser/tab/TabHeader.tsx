import { useNavigation } from '@react-navigation/native';
import { ArrowClockwiseIcon, XIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { getHost } from '@/base/links/getHost';
import { Typography } from '@/components/design-system-ui';
import { IconButton } from '@/components/icon-button/IconButton';
import { useGoHome } from '@/core/navigation/useGoHome';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountSettingButton } from './AccountSettingButton';

interface TabHeaderProps {
  url: string;
  /** How the site is connected. */
  connectionTrigger: ReactNode;
  onReload: () => void;
}

/** Above the page: who the wallet is for sites, and whose page this is. */
export function TabHeader({ url, connectionTrigger, onReload }: TabHeaderProps) {
  const navigation = useNavigation();
  const goHome = useGoHome();
  const { colorBgSecondary, colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.row}>
      <AccountSettingButton navigation={navigation} />
      <View style={[styles.pill, { backgroundColor: colorBgSecondary }]}>
        {connectionTrigger}
        <TouchableOpacity
          accessibilityRole="button"
          style={styles.address}
          onPress={() => navigation.navigate('BrowserSearch')}
        >
          <Typography.Text ellipsis="start" style={{ color: colorTextLight1 }}>
            {getHost(url)}
          </Typography.Text>
        </TouchableOpacity>
        <IconButton icon={ArrowClockwiseIcon} accessibilityLabel={i18n.buttonTitles.reload} onPress={onReload} />
      </View>
      <IconButton icon={XIcon} accessibilityLabel={i18n.common.close} onPress={goHome} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16, paddingRight: 4, paddingVertical: 4 },
  pill: { flex: 1, height: 40, flexDirection: 'row', alignItems: 'center', borderRadius: 20, overflow: 'hidden' },
  address: { flex: 1, height: 40, justifyContent: 'center' },
});
