import { ArrowsClockwiseIcon, SortAscendingIcon, SortDescendingIcon } from 'phosphor-react-native';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SortOption<Key extends string = string> {
  /** Shown with the icon of a descending order, else with that of an ascending one. */
  desc: boolean;
  label: string;
  value: Key;
}

export interface SortingSheetProps<Key extends string> {
  sheetRef: RefObject<SelectModalHandle | null>;
  options: SortOption<Key>[];
  sortKey: Key;
  defaultKey: Key;
  onChange: (key: Key) => void;
}

/** How the list beneath is to be sorted. */
export function SortingSheet<Key extends string>({
  sheetRef,
  options,
  sortKey,
  defaultKey,
  onChange,
}: SortingSheetProps<Key>) {
  const { colorPrimary, padding } = useQuilletTheme().qlThemes;
  const close = () => sheetRef.current?.onCloseModal();
  const choose = (key: Key) => {
    onChange(key);
    close();
  };
  return (
    <BasicSelectModal
      ref={sheetRef}
      title={i18n.header.sorting}
      selectModalItemType="select"
      items={options.map(({ desc, label, value }) => ({
        key: value,
        label,
        icon: desc ? SortDescendingIcon : SortAscendingIcon,
        backgroundColor: colorPrimary,
      }))}
      selectedValueMap={{ [sortKey]: true }}
      onSelectItem={({ key }) => choose(key)}
      onBackButtonPress={close}
    >
      <View style={[styles.footer, { paddingTop: padding }]}>
        <Button block icon={getButtonIcon(ArrowsClockwiseIcon)} onPress={() => choose(defaultKey)}>
          {i18n.buttonTitles.resetSorting}
        </Button>
      </View>
    </BasicSelectModal>
  );
}

const styles = StyleSheet.create({ footer: { flexDirection: 'row' } });
