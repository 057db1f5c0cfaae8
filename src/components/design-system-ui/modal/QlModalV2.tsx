import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { deviceEvents } from '@/platform/device-events';
import { platformName } from '@/platform/platform-name';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ModalBaseV2 } from './ModalBaseV2';
import { CLOSE_MODAL_EVENT } from './modalEvents';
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
  level,
  isAllowSwipeDown,
  disabledOnPressBackDrop,
  isUseSafeAreaView = true,
  ...titleProps
}: QlModalV2Props) {
  const { margin } = useQuilletTheme().qlThemes;
  const { bottom } = useSafeAreaInsets();
  const { isKeyboardVisible, keyboardHeight } = useKeyboardVisible();
  const [contentHeight, setContentHeight] = useState(0);
  // The content ends with room for the navigation bar, which Android leaves out of the keyboard's height.
  const lift = isAndroid ? keyboardHeight : keyboardHeight - bottom;
  const naturalHeight = contentHeight + (isKeyboardVisible ? lift : 0);

  // A height set from outside holds until the content or the keyboard changes.
  const [ownHeight, setOwnHeight] = useState({ height: 0, inPlaceOf: -1 });
  const height = ownHeight.inPlaceOf === naturalHeight ? ownHeight.height : naturalHeight;
  useImperativeHandle(ref, () => ({
    height: contentHeight,
    onChangeHeight: (newHeight) => setOwnHeight({ height: newHeight, inPlaceOf: naturalHeight }),
  }));

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > 0) setContentHeight(nativeEvent.layout.height + HANDLE_HEIGHT);
  };

  useBackButton(modalVisible, () => {
    if (onBackButtonPress) {
      onBackButtonPress();
    } else {
      deviceEvents.emit(CLOSE_MODAL_EVENT);
    }
    return true;
  });

  return (
    <ModalBaseV2
      ref={modalBaseV2Ref}
      isVisible={modalVisible}
      setVisible={setVisible}
      height={height}
      level={level}
      onChangeModalVisible={onChangeModalVisible}
      onBackButtonPress={onBackButtonPress}
      // On iOS the lock and confirmation screens lie above the sheets by themselves.
      isUseForceHidden={isAndroid}
      isAllowSwipeDown={isAllowSwipeDown}
      disabledOnPressBackDrop={disabledOnPressBackDrop}
    >
      <View style={styles.content} onLayout={measure}>
        <ModalTitle {...titleProps} />
        {children}
        {footer}
        {isUseSafeAreaView && <View style={{ height: bottom, marginBottom: margin }} />}
      </View>
    </ModalBaseV2>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingTop: 22 } });
