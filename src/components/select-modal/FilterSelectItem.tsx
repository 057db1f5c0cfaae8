import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { isSelected, type SelectionMap } from './selectionMap';

export interface FilterOption {
  label: string;
  value: string;
}

export interface FilterSelectItemProps<Option extends FilterOption> {
  item: Option;
  selectedValueMap: SelectionMap;
  onSelectItem?: (item: Option) => void;
}

export function FilterSelectItem<Option extends FilterOption>({
  item,
  selectedValueMap,
  onSelectItem,
}: FilterSelectItemProps<Option>) {
  return (
    <InputCheckBox
      label={item.label}
      checked={isSelected(selectedValueMap, item.value)}
      onPress={() => onSelectItem?.(item)}
    />
  );
}
