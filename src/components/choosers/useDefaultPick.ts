import { useEffect, useEffectEvent } from 'react';

export interface DefaultPick<Item> {
  items: Item[];
  getKey: (item: Item) => string | undefined;
  defaultValue?: string;
  acceptDefaultValue?: boolean;
  onSelectItem?: (item: Item) => void;
}

/**
 * Picks the default item, else the first one, at the start and whenever the default or the first item becomes another.
 * Lists that are rebuilt with the same first item pick nothing.
 */
export function useDefaultPick<Item>({
  items,
  getKey,
  defaultValue,
  acceptDefaultValue = false,
  onSelectItem,
}: DefaultPick<Item>): void {
  const [firstItem] = items;
  const firstKey = firstItem === undefined ? undefined : (getKey(firstItem) ?? '');
  const pick = useEffectEvent((key: string | undefined) => {
    const item = items.find((candidate) => getKey(candidate) === key) ?? items[0];
    if (acceptDefaultValue && item !== undefined) onSelectItem?.(item);
  });
  useEffect(() => {
    if (firstKey !== undefined) pick(defaultValue);
  }, [firstKey, defaultValue]);
}
