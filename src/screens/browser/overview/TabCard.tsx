import { XIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { getHost } from '@/base/links/getHost';
import { Typography } from '@/components/design-system-ui';
import { IconButton } from '@/components/icon-button/IconButton';
import type { BrowserTabEntry } from '@/core/store/records/browser';
import { closeTab } from '@/core/store/slices/browser';
import { dispatch } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { Picture } from '@/platform/picture';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

interface TabCardProps {
  tab: BrowserTabEntry;
  isActive: boolean;
  onPress: () => void;
}

/** A tab as it was last seen. */
export function TabCard({ tab: { id, url, screenshot }, isActive, onPress }: TabCardProps) {
  const { colorBgSecondary, colorPrimary, colorTextLight1, borderRadiusLG } = useQuilletTheme().qlThemes;
  const host = getHost(url);
  const frame = { borderRadius: borderRadiusLG, borderColor: isActive ? colorPrimary : colorBgSecondary };
  return (
    <View style={styles.cell}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ selected: isActive }}
        onPress={onPress}
        style={[styles.card, frame]}
      >
        <View style={[styles.head, { backgroundColor: colorBgSecondary }]}>
          <Typography.Text ellipsis="start" size="sm" style={{ color: colorTextLight1 }}>
            {host}
          </Typography.Text>
        </View>
        <View style={styles.body}>{screenshot && <Picture source={screenshot} style={styles.picture} />}</View>
      </TouchableOpacity>
      <IconButton
        icon={XIcon}
        size={14}
        accessibilityLabel={`${i18n.common.close} ${host}`}
        onPress={() => dispatch(closeTab(id))}
        style={styles.close}
      />
    </View>
  );
}

const HEAD = 32;

const styles = StyleSheet.create({
  cell: { width: '50%', padding: 8 },
  card: { borderWidth: 2, overflow: 'hidden' },
  head: { height: HEAD, justifyContent: 'center', paddingLeft: 8, paddingRight: HEAD },
  body: { aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
  close: { position: 'absolute', top: 10, right: 10, width: HEAD, height: HEAD },
});
