import { ownValue } from '@/base/ownValue';

/** Which rows are ticked, by key. An unticked row may stay in the map with false. */
export type SelectionMap = Readonly<Record<string, boolean>>;

export const isSelected = (map: SelectionMap, key: string): boolean => ownValue(map, key) === true;

export const getSelectedKeys = (map: SelectionMap): string[] => Object.keys(map).filter((key) => map[key]);
