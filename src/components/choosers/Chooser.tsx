/*
 * Shows a field or a custom button and the full-screen sheet that it opens, with a searchable list
 * inside. The kind supplies the key, search, row and row height; props can replace the last three.
 * Opening sets isOpen, which starts a timer, and the list takes the place of the loading state
 * when it fires. A press on a built-in row goes through select to the owner, who keeps the
 * selection and passes it back as selectedValueMap.
 */
import { MagnifyingGlassIcon } from 'phosphor-react-native';
import { useEffect, useImperativeHandle, useRef, useState, type ReactElement, type ReactNode, type Ref } from 'react';
import { QlFullSizeModal } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { FlatListScreen, type FlatListScreenProps } from '@/components/lists/FlatListScreen';
import type { RowRecord } from '@/components/lists/listProps';
import type { SelectionMap } from '@/components/select-modal/selectionMap';
import { SelectModalField } from '@/components/select-modal/SelectModalField';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { platformName } from '@/platform/platform-name';
import { ChooserFooter, type ChooserFooterProps } from './ChooserFooter';
import type { ItemKind } from './itemKinds';
import { useDefaultPick } from './useDefaultPick';

/** The sheet comes in first, without waiting for its list to be built. */
const LIST_DELAY = platformName === 'ios' ? 20 : 100;

export interface ChooserHandle {
  onOpenModal: () => void;
  /** Closes as a cancel. */
  onCloseModal: () => void;
  /** Closes after a choice that the owner has handled. */
  closeModal: () => void;
  /**
   * The state at the last render, so it doesn't change within the call that opens or closes the
   * chooser.
   */
  isModalOpen: boolean;
}

type ListScreenProps<Item> = Pick<
  FlatListScreenProps<Item>,
  | 'title'
  | 'placeholder'
  | 'isShowFilterBtn'
  | 'filterFunction'
  | 'filterOptions'
  | 'loading'
  | 'withSearchInput'
  | 'isShowListWrapper'
  | 'rightIconOption'
  | 'grouping'
>;

export interface ChooserProps<Item> extends ListScreenProps<Item>, ChooserFooterProps {
  ref?: Ref<ChooserHandle>;
  items: Item[];
  /** "multi" draws the buttons below the list. */
  selectModalType?: 'single' | 'multi';
  /**
   * Handed on to the built-in rows; the chooser never changes it.
   */
  selectedValueMap: SelectionMap;
  onSelectItem?: (item: Item) => void;
  /**
   * True by default. Concerns the built-in rows; custom ones close through the handle.
   */
  closeModalAfterSelect?: boolean;
  /** The content of the field that opens the chooser. */
  renderSelected?: () => ReactElement | null;
  /** In place of that field. */
  renderSelectModalBtn?: (setOpen: (isOpen: boolean) => void) => ReactNode;
  /**
   * Without effect when renderSelectModalBtn is given.
   */
  isShowInput?: boolean;
  /**
   * Reaches the built-in field only; the handle can still open the sheet.
   */
  disabled?: boolean;
  /** False: no sheet, only what opens it and the children. */
  isShowContent?: boolean;
  /**
   * Drawn inside the sheet after the list, or alone when isShowContent is false.
   */
  children?: ReactNode;
  /** Such rows handle their presses themselves and close the chooser through its handle. */
  renderCustomItem?: (row: RowRecord<Item>) => ReactElement | null;
  /** Height of such rows with the space below, if all are equally high and none has a state: speeds up long lists. */
  rowHeight?: number;
  searchFunc?: (items: Item[], searchText: string) => Item[];
  renderListEmptyComponent?: (searchText: string) => ReactElement | null;
  defaultValue?: string;
  acceptDefaultValue?: boolean;
  /**
   * Left out for "multi", where the footer takes this place.
   */
  renderAfterListItem?: () => ReactElement | null;
  onBackButtonPress?: () => void;
  /**
   * Runs on a cancel, through the handle or the list's back press, but not on the handle's
   * closeModal.
   */
  onCloseModal?: () => void;
  /**
   * Runs when the sheet is opened through the handle, not by a press on the field.
   */
  onModalOpened?: () => void;
}

const renderNoResults = () => (
  <EmptyList
    icon={MagnifyingGlassIcon}
    title={i18n.emptyScreen.selectorEmptyTitle}
    message={i18n.emptyScreen.selectorEmptyMessage}
  />
);

/** A searchable list over the whole screen, with what opens it. */
export function Chooser<Item>({
  ref,
  kind: { getKey, search, Row, rowHeight: builtInRowHeight },
  items,
  selectModalType,
  selectedValueMap,
  onSelectItem,
  closeModalAfterSelect = true,
  renderSelected,
  renderSelectModalBtn,
  isShowInput = true,
  disabled,
  isShowContent = true,
  children,
  renderCustomItem,
  rowHeight = renderCustomItem ? undefined : builtInRowHeight,
  searchFunc = search,
  renderListEmptyComponent = renderNoResults,
  defaultValue,
  acceptDefaultValue,
  applyBtn,
  customBtn,
  renderAfterListItem,
  onBackButtonPress,
  onCloseModal,
  onModalOpened,
  ...listScreenProps
}: ChooserProps<Item> & { kind: ItemKind<Item> }) {
  const [isOpen, setIsOpen] = useState(false);
  const [isLoadingData, setIsLoadingData] = useState(true);
  const sheet = useRef<SheetHandle>(null);

  useEffect(() => {
    if (isOpen) {
      const showingList = setTimeout(() => setIsLoadingData(false), LIST_DELAY);
      // Closing before the delay is over stops the timer, which would otherwise end the loading
      // state of a closed sheet.
      return () => clearTimeout(showingList);
    }
    return undefined;
  }, [isOpen]);
  // Receives the owner's onSelectItem directly, so a default pick doesn't pass through select.
  useDefaultPick({ items, getKey, defaultValue, acceptDefaultValue, onSelectItem });

  const closeModal = () => {
    setIsOpen(false);
    // Makes the next opening start with the loading state again.
    setIsLoadingData(true);
  };
  const cancel = () => {
    closeModal();
    onCloseModal?.();
  };
  // Has no dependency list, so the handle is rebuilt on each render and carries the current isOpen
  // and callbacks.
  useImperativeHandle(ref, () => ({
    onOpenModal: () => {
      setIsOpen(true);
      onModalOpened?.();
    },
    onCloseModal: cancel,
    closeModal,
    isModalOpen: isOpen,
  }));

  // Doesn't close anything: the row gets closeAfterSelect as a separate callback.
  const select = (item: Item) => {
    if (selectModalType === 'single') dismissKeyboard();
    onSelectItem?.(item);
  };
  const closeAfterSelect = () => {
    // Closes through the sheet's own handle instead of setting isOpen here.
    if (closeModalAfterSelect) sheet.current?.close();
  };
  // Lets the list jump to a row without measuring: at a height of 60, row 3 starts at 180. With
  // grouping, this sum would leave out the section headers, so the list has to measure.
  const getItemLayout =
    rowHeight && !listScreenProps.grouping
      ? (_: unknown, index: number) => ({ length: rowHeight, offset: rowHeight * index, index })
      : undefined;
  // A kind without a Row draws nothing here and needs renderCustomItem.
  const renderItem = ({ item }: RowRecord<Item>) =>
    Row ? (
      <Row item={item} selectedValueMap={selectedValueMap} onSelectItem={select} onCloseModal={closeAfterSelect} />
    ) : null;

  return (
    <>
      {renderSelectModalBtn
        ? renderSelectModalBtn(setIsOpen)
        : isShowInput && (
            <SelectModalField
              onPressField={() => setIsOpen(true)}
              renderSelected={renderSelected}
              disabled={disabled}
            />
          )}
      {isShowContent ? (
        <QlFullSizeModal
          isUseModalV2
          modalVisible={isOpen}
          setVisible={setIsOpen}
          modalBaseV2Ref={sheet}
          onBackButtonPress={onBackButtonPress}
        >
          <FlatListScreen
            {...listScreenProps}
            items={items}
            renderItem={renderCustomItem ?? renderItem}
            searchFunction={searchFunc}
            renderListEmptyComponent={renderListEmptyComponent}
            getItemLayout={getItemLayout}
            reusesRows={!renderCustomItem || rowHeight !== undefined}
            isLoadingData={isLoadingData}
            onPressBack={cancel}
            afterListItem={
              selectModalType === 'multi' ? (
                <ChooserFooter applyBtn={applyBtn} customBtn={customBtn} />
              ) : (
                renderAfterListItem?.()
              )
            }
          />
          {children}
        </QlFullSizeModal>
      ) : (
        children
      )}
    </>
  );
}
