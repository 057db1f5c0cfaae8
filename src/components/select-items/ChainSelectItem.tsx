/*
 * Fits a chain record to the network row. The slug is both the logo's key and the key looked up in
 * the selection map, and a press reports the chain before closing.
 */
import { isSelected } from '@/components/select-modal/selectionMap';
import { pressRow, type ChainRecord, type ChooserRowProps } from './chooserRows';
import { NetworkSelectItem } from './NetworkSelectItem';

export function ChainSelectItem<Chain extends ChainRecord>(props: ChooserRowProps<Chain>) {
  const { item, selectedValueMap } = props;
  return (
    <NetworkSelectItem
      itemName={item.name}
      itemKey={item.slug}
      iconSize={28}
      showSeparator={false}
      isSelected={isSelected(selectedValueMap, item.slug)}
      onSelectNetwork={() => pressRow(props)}
    />
  );
}
