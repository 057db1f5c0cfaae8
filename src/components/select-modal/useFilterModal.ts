import { useRef, useState, type RefObject } from 'react';
import { dismissKeyboard } from '@/platform/keyboard';
import { getSelectedKeys, type SelectionMap } from './selectionMap';
import type { SelectModalHandle } from './SelectSheet';

export interface FilterModalState {
  /** What is ticked, applied or not. */
  filterSelectionMap: SelectionMap;
  /** What was ticked when the filters were last applied. */
  selectedFilters: string[];
  filterModalRef: RefObject<SelectModalHandle | null>;
  openFilterModal: () => void;
  onChangeFilterOption: (value: string, isChecked: boolean) => void;
  onApplyFilter: () => void;
  /** Drops the ticks that were not applied. */
  onCloseFilterModal: () => void;
}

export function useFilterModal(defaultSelectionMap: SelectionMap = {}): FilterModalState {
  const [filterSelectionMap, setFilterSelectionMap] = useState(defaultSelectionMap);
  const [selectedFilters, setSelectedFilters] = useState(() => getSelectedKeys(defaultSelectionMap));
  const filterModalRef = useRef<SelectModalHandle>(null);
  const close = () => filterModalRef.current?.onCloseModal();
  return {
    filterSelectionMap,
    selectedFilters,
    filterModalRef,
    openFilterModal: () => {
      dismissKeyboard();
      setTimeout(() => filterModalRef.current?.onOpenModal(), 100);
    },
    onChangeFilterOption: (value, isChecked) => setFilterSelectionMap((map) => ({ ...map, [value]: isChecked })),
    onApplyFilter: () => {
      close();
      setSelectedFilters(getSelectedKeys(filterSelectionMap));
    },
    onCloseFilterModal: () => {
      setFilterSelectionMap(Object.fromEntries(selectedFilters.map((value) => [value, true])));
      close();
    },
  };
}
