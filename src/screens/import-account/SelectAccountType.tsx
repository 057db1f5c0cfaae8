/*
 * Lists the account types as items that can be switched on and off, each on its own. The selection
 * belongs to the parent: a press hands it a function that turns the old list into the new one.
 */
import { View } from 'react-native';
import type { KeyType } from '@/base/records/accounts';
import { AccountTypeItem, listAccountTypes } from '@/components/accounts/AccountTypeItem';
import { Typography } from '@/components/design-system-ui';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SelectAccountTypeProps {
  title?: string;
  selectedItems: KeyType[];
  /**
   * Takes a change instead of a finished list, so a `useState` setter fits and two quick presses
   * build on each other.
   */
  setSelectedItems: (change: (selected: KeyType[]) => KeyType[]) => void;
  disabled?: boolean;
}

/**
 * Returns a new array, which React needs to notice the change. With sr25519 and ethereum selected,
 * toggling sr25519 leaves ethereum, and toggling it again puts it at the end.
 */
const toggle = (key: KeyType) => (selected: KeyType[]) =>
  selected.includes(key) ? selected.filter((other) => other !== key) : [...selected, key];

/** The kinds of accounts that a phrase is to make. */
export function SelectAccountType({ title, selectedItems, setSelectedItems, disabled }: SelectAccountTypeProps) {
  const { colorTextLight1, fontSize, sizeXS } = useQuilletTheme().qlThemes;
  return (
    <View style={{ gap: sizeXS }}>
      {!!title && (
        <Typography.Text style={[FontSemiBold, { fontSize, color: colorTextLight1 }]}>{title}</Typography.Text>
      )}
      {listAccountTypes().map((type) => (
        <AccountTypeItem
          key={type.key}
          type={type}
          isSelected={selectedItems.includes(type.key)}
          disabled={disabled}
          onPress={() => setSelectedItems(toggle(type.key))}
        />
      ))}
    </View>
  );
}
