import {
  CaretLeftIcon,
  CaretRightIcon,
  DotsThreeIcon,
  HouseSimpleIcon,
  type Icon as PhosphorIcon,
} from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useGoHome } from '@/core/navigation/useGoHome';
import { i18n } from '@/i18n/i18n';
import { DisabledStyle } from '@/theme/sharedStyles';
import { TabIcon } from './TabIcon';

interface TabToolbarProps {
  /** Absent while there is nothing to go back to; the same with the others. */
  onGoBack?: () => void;
  onGoForward?: () => void;
  onOpenTabs: () => void;
  /** Absent while there is no page. */
  onOpenOptions?: () => void;
}

/** Below the page. */
export function TabToolbar({ onGoBack, onGoForward, onOpenTabs, onOpenOptions }: TabToolbarProps) {
  const goHome = useGoHome();
  const button = (label: string, icon: PhosphorIcon, onPress?: () => void) => (
    <Button
      type="ghost"
      size="xs"
      accessibilityLabel={label}
      icon={getButtonIcon(icon, 'bold', 'md')}
      disabled={!onPress}
      style={!onPress && DisabledStyle}
      onPress={onPress}
    />
  );
  return (
    <View style={styles.row}>
      {button(i18n.common.back, CaretLeftIcon, onGoBack)}
      {button('Forward', CaretRightIcon, onGoForward)}
      {button(i18n.common.backToHome, HouseSimpleIcon, goHome)}
      <TabIcon onPress={onOpenTabs} />
      {button(i18n.title.moreOptions, DotsThreeIcon, onOpenOptions)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
});
