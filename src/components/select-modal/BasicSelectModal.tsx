import { ActionSelectItem, type ActionRow } from './ActionSelectItem';
import { FilterSelectItem, type FilterOption } from './FilterSelectItem';
import { SelectSheet, type SelectSheetProps } from './SelectSheet';

/** The built-in rows are there for items that have their fields. */
export type BasicSelectModalProps<Item> =
  | (SelectSheetProps<Item> & { selectModalItemType?: undefined })
  | (SelectSheetProps<Item & ActionRow> & { selectModalItemType: 'select' })
  | (SelectSheetProps<Item & FilterOption> & { selectModalItemType: 'filter' });

/** The small chooser: a bottom sheet of a few rows. */
export function BasicSelectModal<Item>(props: BasicSelectModalProps<Item>) {
  switch (props.selectModalItemType) {
    case 'select':
      return <SelectSheet<Item & ActionRow> {...props} Row={ActionSelectItem} />;
    case 'filter':
      return <SelectSheet<Item & FilterOption> {...props} Row={FilterSelectItem} />;
    default:
      return <SelectSheet {...props} />;
  }
}
