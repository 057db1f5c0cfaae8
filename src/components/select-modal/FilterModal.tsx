import { SlidersHorizontalIcon } from 'phosphor-react-native';
import type { RefObject } from 'react';
import { i18n } from '@/i18n/i18n';
import { BasicSelectModal } from './BasicSelectModal';
import type { FilterOption } from './FilterSelectItem';
import { isSelected, type SelectionMap } from './selectionMap';
import type { SelectModalHandle } from './SelectSheet';

export interface FilterModalProps {
  options: FilterOption[];
  modalTitle?: string;
  optionSelectionMap: SelectionMap;
  onChangeOption: (value: string, isChecked: boolean) => void;
  onApplyFilter?: () => void;
  filterModalRef: RefObject<SelectModalHandle | null>;
}

/** Ticks change nothing until they are applied. */
export function FilterModal({
  options,
  modalTitle = i18n.header.filter,
  optionSelectionMap,
  onChangeOption,
  onApplyFilter,
  filterModalRef,
}: FilterModalProps) {
  return (
    <BasicSelectModal
      ref={filterModalRef}
      title={modalTitle}
      items={options}
      selectModalType="multi"
      selectModalItemType="filter"
      selectedValueMap={optionSelectionMap}
      onSelectItem={({ value }) => onChangeOption(value, !isSelected(optionSelectionMap, value))}
      onBackButtonPress={() => filterModalRef.current?.onCloseModal()}
      applyBtn={{
        label: i18n.buttonTitles.applyFilter,
        icon: SlidersHorizontalIcon,
        onPressApplyBtn: () => onApplyFilter?.(),
      }}
    />
  );
}
