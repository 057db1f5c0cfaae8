/*
 * Wraps the small chooser with a fixed title, a single choice and a search field, and draws every
 * option with the same coin icon. It sets no `selectModalItemType`, so the rows come from
 * `renderCustomItem`. Opening and closing run through the ref that the owner passes in.
 */
import { CoinIcon } from 'phosphor-react-native';
import type { ReactElement, RefObject } from 'react';
import { SelectItem } from '@/components/design-system-ui';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import type { FilterOption } from '@/components/select-modal/FilterSelectItem';
import { isSelected, type SelectionMap } from '@/components/select-modal/selectionMap';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface TokenTypeSelectorProps<Option extends FilterOption> {
  items: Option[];
  /**
   * Looked up by an option's `value`, so its keys have to be those values.
   */
  selectedValueMap: SelectionMap;
  /** The owner closes the sheet. */
  onSelectItem?: (item: Option) => void;
  disabled?: boolean;
  /**
   * Draws what stands for the current choice, and is passed on to the chooser unchanged.
   */
  renderSelected?: () => ReactElement | null;
  /**
   * Held by the owner, which needs it to close the sheet after a choice. The back button closes
   * through it too, and does nothing while the ref is empty.
   */
  tokenTypeRef: RefObject<SelectModalHandle | null>;
}

/** Chooses the standard of a token that is to be imported. */
export function TokenTypeSelector<Option extends FilterOption>({
  items,
  selectedValueMap,
  onSelectItem,
  disabled,
  renderSelected,
  tokenTypeRef,
}: TokenTypeSelectorProps<Option>) {
  // Read here once for all rows, as `renderCustomItem` is a plain callback and not a component
  // with hooks of its own.
  const { qlThemes } = useQuilletTheme();
  return (
    <BasicSelectModal
      ref={tokenTypeRef}
      title={i18n.header.selectTokenType}
      items={items}
      selectModalType="single"
      isShowInput
      disabled={disabled}
      renderSelected={renderSelected}
      onBackButtonPress={() => tokenTypeRef.current?.onCloseModal()}
      renderCustomItem={(item) => (
        <SelectItem
          label={item.label}
          icon={CoinIcon}
          backgroundColor={qlThemes['orange-6']}
          isSelected={isSelected(selectedValueMap, item.value)}
          onPress={() => onSelectItem?.(item)}
        />
      )}
    />
  );
}
