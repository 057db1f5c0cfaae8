/*
 * Puts a searchable list into a frame with a header and joins the two through one ref to the
 * search box. The props of the header are picked out by name, and whatever remains goes on to the
 * list. Both header buttons deal with the keyboard first and then call the handler of the caller.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { useRef, type ReactElement } from 'react';
import type { StyleProp, TextInputInstance, ViewStyle } from 'react-native';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { dismissKeyboard } from '@/platform/keyboard';
import { SearchableList, type SearchableListProps } from './SearchableList';

/** The right button of the header: it shows when it has an icon or a title. */
export interface RightIconOption {
  icon?: PhosphorIcon;
  title?: string;
  /** What the button does, for those who don't see its icon. */
  label?: string;
  disabled?: boolean;
  color?: string;
  onPress?: () => void;
}

export interface FlatListScreenProps<Item> extends SearchableListProps<Item> {
  title?: string;
  titleTextAlign?: 'left' | 'center';
  onPressBack?: () => void;
  showLeftBtn?: boolean;
  leftButtonDisabled?: boolean;
  /** False: the content alone, without header and frame. */
  withSubHeader?: boolean;
  isShowMainHeader?: boolean;
  headerContent?: () => ReactElement;
  rightIconOption?: RightIconOption;
  style?: StyleProp<ViewStyle>;
  androidKeyboardVerticalOffset?: number;
}

/** A screen with a searchable list. */
export function FlatListScreen<Item>({
  title,
  titleTextAlign,
  onPressBack,
  showLeftBtn,
  leftButtonDisabled,
  withSubHeader = true,
  isShowMainHeader,
  headerContent,
  rightIconOption,
  style,
  androidKeyboardVerticalOffset,
  ...listProps
}: FlatListScreenProps<Item>) {
  // Made here rather than in the list, because the back button needs it too. It stays null when
  // `withSearchInput` is false, hence the `?.` below.
  const searchRef = useRef<TextInputInstance>(null);
  const list = <SearchableList {...listProps} searchRef={searchRef} />;
  // The header props and `style` have no effect on this path.
  if (!withSubHeader) return list;
  return (
    <ContainerWithSubHeader
      title={title}
      titleTextAlign={titleTextAlign}
      headerContent={headerContent}
      isShowMainHeader={isShowMainHeader}
      showLeftBtn={showLeftBtn}
      disabled={leftButtonDisabled}
      onPressBack={() => {
        searchRef.current?.blur();
        onPressBack?.();
      }}
      rightIcon={rightIconOption?.icon}
      rightIconLabel={rightIconOption?.label}
      rightButtonTitle={rightIconOption?.title}
      disableRightButton={rightIconOption?.disabled}
      rightIconColor={rightIconOption?.color}
      onPressRightIcon={() => {
        dismissKeyboard();
        // The handler runs 100 ms after the keyboard is told to close. It is the one from the
        // render in which the button was pressed, even if a newer one arrives meanwhile.
        setTimeout(() => rightIconOption?.onPress?.(), 100);
      }}
      androidKeyboardVerticalOffset={androidKeyboardVerticalOffset}
      style={[{ width: '100%' }, style]}
    >
      {list}
    </ContainerWithSubHeader>
  );
}
