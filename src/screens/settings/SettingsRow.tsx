import { ArrowSquareOutIcon, CaretRightIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { Icon, SelectItem } from '@/components/design-system-ui';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SettingsRowProps {
  label: string;
  icon: PhosphorIcon;
  /** Of the circle behind the icon. */
  color: string;
  /** Stands before the arrow. */
  rightItem?: ReactNode;
  onPress: () => void;
}

/** A row that leads to a screen of the app. */
export function SettingsRow({ color, ...rowProps }: SettingsRowProps) {
  const { colorTextLight3 } = useQuilletTheme().qlThemes;
  return (
    <SelectItem
      {...rowProps}
      labelLines={2}
      backgroundColor={color}
      rightIcon={<Icon phosphorIcon={CaretRightIcon} size="sm" iconColor={colorTextLight3} />}
    />
  );
}

/** A row that leads out of the app. What can't be opened is dropped. */
export function OutsideRow({ color, url, ...rowProps }: Omit<SettingsRowProps, 'onPress'> & { url: string }) {
  const { colorTextLight3 } = useQuilletTheme().qlThemes;
  return (
    <SelectItem
      {...rowProps}
      labelLines={2}
      backgroundColor={color}
      rightIcon={<Icon phosphorIcon={ArrowSquareOutIcon} size="sm" iconColor={colorTextLight3} />}
      onPress={() => void openLink(url)}
    />
  );
}
