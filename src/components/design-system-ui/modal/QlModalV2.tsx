import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformName } from '@/platform/platform-name';
import { SheetScrollView } from '@/platform/sheet-scroll-view';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ModalBaseV2 } from './ModalBaseV2';
import { ModalTitle } from './ModalTitle';
import type { QlModalV2Props } from './QlModalProps';
import { useKeyboardVisible } from './useKeyboardVisible';

/** The drag handle with the space around it, above the content. */
const HANDLE_HEIGHT = 16;
const isAndroid = platformName === 'android';

export function QlModalV2({
  ref,
  modalVisible,
  setVisible,
  children,
  footer,
  onChangeModalVisible,
  onBackButtonPress,
  modalBaseV2Ref,
  isAllowSwipeDown,
  disabledOnPressBackDrop,
  isUseSafeAreaView = true,
  ...titleProps
}: QlModalV2Props) {
  const { margin } = useQuilletTheme().qlThemes;
  const { height: windowHeight } = useSafeAreaFrame();
  const { top, bottom } = useSafeAreaInsets();
  const { isKeyboardVisible, keyboardHeight } = useKeyboardVisible();
  // The content ends with room for the navigation bar, which Android leaves out of the keyboard's height.
  const lift = isAndroid ? keyboardHeight : keyboardHeight - bottom;
  const coveredHeight = isKeyboardVisible ? lift : 0;
  const maxHeight = windowHeight - top - HANDLE_HEIGHT - coveredHeight;
  const [contentHeight, setContentHeight] = useState(0);
  const naturalHeight = contentHeight + coveredHeight;

  // A height set from outside lasts until the content or the keyboard changes.
  const [ownHeight, setOwnHeight] = useState({ height: 0, inPlaceOf: -1 });
  const height = ownHeight.inPlaceOf === naturalHeight ? ownHeight.height : naturalHeight;
  useImperativeHandle(ref, () => ({
    height: contentHeight,
    onChangeHeight: (newHeight) => setOwnHeight({ height: newHeight, inPlaceOf: naturalHeight }),
  }));

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > 0) setContentHeight(nativeEvent.layout.height + HANDLE_HEIGHT);
  };

  return (
    <ModalBaseV2
      ref={modalBaseV2Ref}
      isVisible={modalVisible}
      setVisible={setVisible}
      height={height}
      onChangeModalVisible={onChangeModalVisible}
      onBackButtonPress={onBackButtonPress}
      isAllowSwipeDown={isAllowSwipeDown}
      disabledOnPressBackDrop={disabledOnPressBackDrop}
    >
      <View style={[styles.content, { maxHeight }]} onLayout={measure}>
        <ModalTitle {...titleProps} />
        <SheetScrollView
          style={styles.children}
          // A finger on children that all fit drags the sheet.
          scrollEnabled={contentHeight - HANDLE_HEIGHT > maxHeight - 1}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          {children}
        </SheetScrollView>
        {footer}
        {isUseSafeAreaView && <View style={{ height: bottom, marginBottom: margin }} />}
      </View>
    </ModalBaseV2>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 22 },
  children: { flexGrow: 0, flexShrink: 1 },
});
