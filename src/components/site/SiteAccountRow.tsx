import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SiteAccountRowProps {
  address: string;
  name?: string;
  isSelected: boolean;
  onPress?: () => void;
  /** It can't do what it is asked for. */
  isFaded?: boolean;
}

/** An account that a request is about. */
export function SiteAccountRow({ address, name, isSelected, onPress, isFaded = false }: SiteAccountRowProps) {
  const { colorBgSecondary, borderRadiusLG } = useQuilletTheme().qlThemes;
  const container = { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG, opacity: isFaded ? 0.4 : 1 };
  return (
    <AccountItemWithName
      accountName={name}
      address={address}
      avatarSize={24}
      isSelected={isSelected}
      showUnselectIcon
      onPress={onPress}
      customStyle={{ container }}
    />
  );
}
