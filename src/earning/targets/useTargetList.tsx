import { MagnifyingGlassIcon, SortAscendingIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { getTargetWord } from '@/earning/rules/targets';
import { i18n } from '@/i18n/i18n';
import { EmptyValidator } from './EmptyValidator';
import { TARGET_ROW_HEIGHT } from './TargetRow';

interface TargetListOptions<SortKey> {
  chain: string;
  defaultKey: SortKey;
  /** Nothing was fetched, or nothing is there. */
  isEmpty: boolean;
  onReload: (isForced: true) => void;
}

/** What the lists of pools and of validators have in common: how they are sorted, and what they show when empty. */
export function useTargetList<SortKey extends string>({
  chain,
  defaultKey,
  isEmpty,
  onReload,
}: TargetListOptions<SortKey>) {
  const [sortKey, setSortKey] = useState<SortKey>(defaultKey);
  const chooserRef = useRef<ChooserHandle>(null);
  const sheetRef = useRef<SelectModalHandle>(null);
  return {
    chooserRef,
    sortKey,
    resetSorting: () => setSortKey(defaultKey),
    sortingProps: { sheetRef, sortKey, defaultKey, onChange: setSortKey },
    listProps: {
      rowHeight: TARGET_ROW_HEIGHT,
      onBackButtonPress: () => chooserRef.current?.onCloseModal(),
      rightIconOption: {
        icon: SortAscendingIcon,
        label: i18n.header.sorting,
        onPress: () => sheetRef.current?.onOpenModal(),
      },
      renderListEmptyComponent: () => (
        <EmptyValidator
          icon={MagnifyingGlassIcon}
          title={i18n.emptyScreen.selectorEmptyTitle}
          message={i18n.emptyScreen.selectorEmptyMessage}
          isDataEmpty={isEmpty}
          validatorTitle={getTargetWord(chain)}
          onClickReload={onReload}
        />
      ),
    },
  };
}
