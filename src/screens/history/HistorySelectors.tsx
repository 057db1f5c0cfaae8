/*
 * Provides the account and chain selectors at the top of the history. Both wrap a shared chooser,
 * mark the current value in its selection map and draw the closed state with the same Box. They
 * keep no selection of their own: the value comes from the parent, and a choice goes back through
 * onSelectItem.
 */
import { CaretDownIcon } from 'phosphor-react-native';
import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import type { ChainInfo } from '@/chain-registry/types';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import { ChainSelector } from '@/components/choosers/ChainSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { ActivityIndicator, Avatar, Icon, Logo, Typography } from '@/components/design-system-ui';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/**
 * Item is a whole account for one selector, but just name and slug for the other.
 */
interface SelectorProps<Item> {
  items: Item[];
  /**
   * An account's address or a chain's slug, which also serves as the key in the selection map.
   */
  value: string;
  onSelectItem: (item: Item) => void;
  disabled?: boolean;
  selectorRef: RefObject<ChooserHandle | null>;
}

export function HistoryAccountSelector({
  items,
  value,
  onSelectItem,
  disabled,
  selectorRef,
}: SelectorProps<WalletAccount>) {
  // Needs the exact address. If no item matches, or the account has no name, the box shows the
  // address shortened by toShort instead.
  const name = items.find(({ address }) => address === value)?.name;
  return (
    <AccountSelector
      items={items}
      selectedValueMap={{ [value]: true }}
      onSelectItem={onSelectItem}
      disabled={disabled}
      accountSelectorRef={selectorRef}
      renderSelected={() => <Box picture={<Avatar value={value} size={20} />} text={name || toShort(value, 7, 7)} />}
    />
  );
}

/**
 * While loading, the logo of the current chain stays, but the text and the arrow give way to a
 * loading text and a spinner. An empty value draws no logo and, once loaded, the prompt to select
 * a chain.
 */
export function HistoryChainSelector({
  items,
  value,
  onSelectItem,
  disabled,
  selectorRef,
  loading = false,
}: SelectorProps<Pick<ChainInfo, 'name' | 'slug'>> & { loading?: boolean }) {
  // Looked up in the store, not in items, because the current chain need not be among them:
  // chooseChain can return a Ledger chain that is not offered as an option.
  const name = useAppSelector(({ chainStore }) => ownValue(chainStore.chainInfoMap, value)?.name);
  return (
    <ChainSelector
      items={items}
      selectedValueMap={{ [value]: true }}
      onSelectItem={onSelectItem}
      disabled={disabled}
      chainSelectorRef={selectorRef}
      renderSelected={() => (
        <Box
          picture={value ? <Logo network={value} size={20} shape="circle" /> : undefined}
          text={loading ? 'Loading...' : name || i18n.placeholder.selectChain}
          end={loading && <ActivityIndicator size={16} />}
        />
      )}
    />
  );
}

/**
 * The arrow is the fallback for a missing end. The chain selector passes false when it is not
 * loading, which counts as missing too.
 */
function Box({ picture, text, end }: { picture?: ReactNode; text: string; end?: ReactNode }) {
  const { colorBgSecondary, colorTextLight1, colorTextLight4, borderRadiusLG } = useQuilletTheme().qlThemes;
  return (
    <View style={[styles.box, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}>
      {picture}
      <Typography.Text ellipsis style={[styles.text, { color: colorTextLight1 }]}>
        {text}
      </Typography.Text>
      {end || <Icon phosphorIcon={CaretDownIcon} size="xs" weight="bold" iconColor={colorTextLight4} />}
    </View>
  );
}

/**
 * The text takes the remaining width, which keeps the arrow or spinner at the right edge and lets
 * a long name be cut short.
 */
const styles = StyleSheet.create({
  box: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  text: { flex: 1 },
});
