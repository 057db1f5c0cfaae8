import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import {
  useImperativeHandle,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, QlModal } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { getButtonIcon } from '@/components/getButtonIcon';
import { SheetScrollView } from '@/platform/sheet-scroll-view';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { SelectionMap } from './selectionMap';
import { SelectModalField } from './SelectModalField';

export interface SelectModalHandle {
  onOpenModal: () => void;
  onCloseModal: () => void;
  isModalOpen: boolean;
}

export interface ApplyButton {
  label: string;
  icon: PhosphorIcon;
  disabled?: boolean;
  onPressApplyBtn: () => void;
}

export interface SelectSheetProps<Item> {
  ref?: Ref<SelectModalHandle>;
  items: Item[];
  title?: string;
  titleTextAlign?: 'left' | 'center';
  /** "multi" adds the apply button. */
  selectModalType?: 'single' | 'multi';
  applyBtn?: ApplyButton;
  /** In place of the built-in rows. */
  renderCustomItem?: (item: Item) => ReactElement | null;
  selectedValueMap?: SelectionMap;
  /** The sheet stays open until its owner closes it. */
  onSelectItem?: (item: Item) => void;
  /** What opens the sheet; without it `isShowInput` draws a field around `renderSelected`. */
  renderSelectModalBtn?: (openModal: () => void) => ReactNode;
  isShowInput?: boolean;
  renderSelected?: () => ReactElement | null;
  disabled?: boolean;
  /** False: no sheet, only what opens it and the children. */
  isShowContent?: boolean;
  beforeListItem?: ReactNode;
  children?: ReactNode;
  /** The sheet was closed. */
  onChangeModalVisible?: () => void;
  onBackButtonPress?: () => void;
  /** False: the first generation of the sheet. */
  isUseModalV2?: boolean;
}

interface RowProps<Item> {
  item: Item;
  selectedValueMap: SelectionMap;
  onSelectItem?: (item: Item) => void;
}

const nothingSelected: SelectionMap = {};

/** A bottom sheet of a few rows, with what opens it. */
export function SelectSheet<Item>({
  ref,
  Row,
  items,
  title,
  titleTextAlign,
  selectModalType,
  applyBtn,
  renderCustomItem,
  selectedValueMap = nothingSelected,
  onSelectItem,
  renderSelectModalBtn,
  isShowInput = false,
  renderSelected,
  disabled,
  isShowContent = true,
  beforeListItem,
  children,
  onChangeModalVisible,
  onBackButtonPress,
  isUseModalV2 = true,
}: SelectSheetProps<Item> & { Row?: ComponentType<RowProps<Item>> }) {
  const { padding } = useQuilletTheme().qlThemes;
  const [isOpen, setIsOpen] = useState(false);
  const sheet = useRef<SheetHandle>(null);
  const open = () => setIsOpen(true);
  const close = () => {
    if (isUseModalV2) {
      sheet.current?.close();
    } else {
      setIsOpen(false);
    }
  };
  useImperativeHandle(ref, () => ({ onOpenModal: open, onCloseModal: close, isModalOpen: isOpen }));

  const renderRow = (item: Item) =>
    renderCustomItem
      ? renderCustomItem(item)
      : Row && <Row item={item} selectedValueMap={selectedValueMap} onSelectItem={onSelectItem} />;
  const content = (
    <View style={styles.content}>
      {beforeListItem}
      <SheetScrollView
        style={styles.list}
        contentContainerStyle={styles.rows}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        {items.map((item, index) => (
          // The rows of a sheet don't move while it is open.
          // oxlint-disable-next-line react/no-array-index-key
          <View key={index}>{renderRow(item)}</View>
        ))}
      </SheetScrollView>
      {selectModalType === 'multi' && applyBtn && (
        <View style={[styles.footer, { paddingHorizontal: padding, paddingTop: padding }]}>
          <Button
            block
            disabled={applyBtn.disabled}
            icon={getButtonIcon(applyBtn.icon)}
            onPress={() => applyBtn.onPressApplyBtn()}
          >
            {applyBtn.label}
          </Button>
        </View>
      )}
      {children}
    </View>
  );
  const commonProps = { modalVisible: isOpen, modalTitle: title, titleTextAlign, onBackButtonPress };
  const modal = isUseModalV2 ? (
    <QlModal
      {...commonProps}
      isUseModalV2
      setVisible={setIsOpen}
      modalBaseV2Ref={sheet}
      onChangeModalVisible={onChangeModalVisible}
    >
      {content}
    </QlModal>
  ) : (
    <QlModal
      {...commonProps}
      onBackdropPress={() => {
        setIsOpen(false);
        onChangeModalVisible?.();
      }}
    >
      {content}
    </QlModal>
  );

  return (
    <>
      {renderSelectModalBtn
        ? renderSelectModalBtn(open)
        : isShowInput && <SelectModalField onPressField={open} renderSelected={renderSelected} disabled={disabled} />}
      {isShowContent ? modal : children}
    </>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%' },
  list: { maxHeight: 400 },
  rows: { gap: 8 },
  footer: { flexDirection: 'row' },
});
