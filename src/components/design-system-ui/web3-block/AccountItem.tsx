/*
 * Fills the slots of a `Web3Block` with an account's avatar, shortened address and check mark. A
 * node from the caller replaces the default of its slot; undefined and null fall back to it, while
 * `false` passes through and leaves the slot out. The remaining props, such as the press and the
 * render functions, go on to the block.
 */
import { CheckCircleIcon } from 'phosphor-react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { toShort } from '@/base/toShort';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Avatar } from '../avatar/Avatar';
import { Icon } from '../icon/Icon';
import { Typography } from '../typography/Typography';
import { Web3Block, type Web3BlockProps, type Web3BlockStyles } from './Web3Block';

export interface AccountItemStyles extends Web3BlockStyles {
  address?: StyleProp<TextStyle>;
}

export interface AccountItemProps extends Omit<Web3BlockProps, 'customStyle'> {
  address?: string;
  avatarSize?: number;
  addressPreLength?: number;
  addressSufLength?: number;
  isSelected?: boolean;
  customStyle?: AccountItemStyles;
}

/** An account's avatar, its shortened address and a mark for the selected one; each item may be replaced. */
export function AccountItem({
  address = '',
  avatarSize = 24,
  addressPreLength,
  addressSufLength,
  isSelected = false,
  leftItem,
  middleItem,
  rightItem,
  customStyle,
  ...blockProps
}: AccountItemProps) {
  const theme = useQuilletTheme().qlThemes;
  const container = {
    borderRadius: theme.borderRadiusLG,
    backgroundColor: isSelected ? theme.colorBgInput : theme.colorBgSecondary,
  };
  const checkMark = isSelected ? (
    <Icon phosphorIcon={CheckCircleIcon} size="sm" weight="fill" iconColor={theme.colorSecondary} />
  ) : (
    // The slot stays, so that an owner's `renderRightItem` is asked for each row.
    <></>
  );
  // `customStyle` is spread first, and `container` is then replaced by a merged list. The other
  // way round, a caller's container style would drop the radius and the selected background
  // instead of adding to them.
  return (
    <Web3Block
      {...blockProps}
      leftItem={leftItem ?? <Avatar value={address} size={avatarSize} />}
      middleItem={
        middleItem ?? (
          <Typography.Text style={[{ color: theme.colorTextBase }, customStyle?.address]}>
            {toShort(address, addressPreLength, addressSufLength)}
          </Typography.Text>
        )
      }
      rightItem={rightItem ?? checkMark}
      customStyle={{ ...customStyle, container: [container, customStyle?.container] }}
    />
  );
}
