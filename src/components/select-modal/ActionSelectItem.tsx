/*
 * Draws an action with its icon tile and, where there is a tooltip, a hint at the right. A press
 * only reports the row: unlike the chooser rows it doesn't ask for the sheet to close.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { SelectItem } from '@/components/design-system-ui';
import { isSelected, type SelectionMap } from './selectionMap';
import { Tooltip } from './Tooltip';

export interface ActionRow {
  /**
   * Identifies the action in the selection map.
   */
  key: string;
  label: string;
  icon: PhosphorIcon;
  /** Colour of the icon's tile. */
  backgroundColor: string;
  disabled?: boolean;
  /**
   * Without a text, or with an empty one, no hint is drawn.
   */
  tooltip?: string;
}

export interface ActionSelectItemProps<Row extends ActionRow> {
  item: Row;
  selectedValueMap: SelectionMap;
  onSelectItem?: (item: Row) => void;
}

export function ActionSelectItem<Row extends ActionRow>({
  item,
  selectedValueMap,
  onSelectItem,
}: ActionSelectItemProps<Row>) {
  const { key, label, icon, backgroundColor, disabled, tooltip } = item;
  return (
    <SelectItem
      label={label}
      icon={icon}
      backgroundColor={backgroundColor}
      isSelected={isSelected(selectedValueMap, key)}
      disabled={disabled}
      rightIcon={tooltip && <Tooltip text={tooltip} />}
      onPress={() => onSelectItem?.(item)}
    />
  );
}
