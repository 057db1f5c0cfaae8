import { CheckCircleIcon } from 'phosphor-react-native';
import { StyleSheet } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Icon } from '../icon/Icon';
import { AccountItem, type AccountItemProps } from '../web3-block/AccountItem';
import { useAccountAvatarInfo } from './useAccountAvatarInfo';

export interface AccountItemBaseProps extends AccountItemProps {
  /** The chain to write the address for. */
  genesisHash?: string | null;
  /** Shows the address as it is, unless the account belongs to one chain. */
  preventPrefix?: boolean;
  /** Shows a grey check mark while the row is not selected. */
  showUnselectIcon?: boolean;
}

/** An account row with the address as a chain writes it. */
export function AccountItemBase({
  address,
  genesisHash,
  preventPrefix,
  isSelected = false,
  showUnselectIcon = false,
  rightItem,
  customStyle,
  ...itemProps
}: AccountItemBaseProps) {
  const theme = useQuilletTheme().qlThemes;
  const { address: shownAddress } = useAccountAvatarInfo(address, preventPrefix, genesisHash);
  const checkMark = (isSelected || showUnselectIcon) && (
    <Icon
      phosphorIcon={CheckCircleIcon}
      size="sm"
      weight="fill"
      iconColor={isSelected ? theme.colorSuccess : theme.colorTextLight4}
    />
  );
  return (
    <AccountItem
      {...itemProps}
      address={shownAddress}
      rightItem={rightItem ?? (checkMark || undefined)}
      customStyle={{
        ...customStyle,
        container: [styles.container, customStyle?.container],
        middle: [styles.middle, customStyle?.middle],
        right: [{ marginRight: theme.marginXXS - 2 }, customStyle?.right],
      }}
    />
  );
}

const styles = StyleSheet.create({
  container: { minHeight: 52, paddingVertical: 0, alignItems: 'center' },
  middle: { flexDirection: 'row', justifyContent: 'space-between', overflow: 'hidden' },
});
