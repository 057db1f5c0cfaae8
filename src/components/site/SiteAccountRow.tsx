import { AccountItemWithName } from '@/components/design-system-ui/account-item/AccountItemWithName';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SiteAccountRowProps {
  address: string;
  name?: string;
  /** Whom the row stands for, when it is several accounts. */
  members?: string[];
  isSelected: boolean;
  onPress?: () => void;
  /** It can't do what it is asked for. */
  isFaded?: boolean;
}

const AVATAR = 24;

/** An account that a request is about. */
export function SiteAccountRow({ address, name, members, isSelected, onPress, isFaded = false }: SiteAccountRowProps) {
  const { colorBgSecondary, borderRadiusLG } = useQuilletTheme().qlThemes;
  const container = { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG, opacity: isFaded ? 0.4 : 1 };
  return (
    <AccountItemWithName
      accountName={name}
      address={address}
      avatarSize={AVATAR}
      leftItem={members && <AvatarGroup addresses={members} avatarSize={AVATAR} />}
      isSelected={isSelected}
      showUnselectIcon
      onPress={onPress}
      customStyle={{ container }}
    />
  );
}
