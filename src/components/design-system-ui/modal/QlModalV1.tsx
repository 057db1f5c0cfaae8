import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ColorMap } from '@/theme/colorMap';
import { ModalTitle } from './ModalTitle';
import type { QlModalV1Props } from './QlModalProps';
import { SlidingModal } from './SlidingModal';

export function QlModalV1({
  modalVisible,
  children,
  footer,
  onChangeModalVisible,
  onBackdropPress,
  onBackButtonPress,
  onModalHide,
  isFullHeight = false,
  modalStyle,
  contentContainerStyle,
  renderHeader,
  ...titleProps
}: QlModalV1Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <SlidingModal
      isVisible={modalVisible}
      backdropColor={ColorMap.backgroundSecondary}
      backdropOpacity={0.8}
      avoidKeyboard
      onModalHide={onModalHide}
      onSwipeComplete={onChangeModalVisible}
      onBackdropPress={onBackdropPress ?? onChangeModalVisible}
      onBackButtonPress={onBackButtonPress}
      style={[styles.sheet, isFullHeight && styles.fullHeight, modalStyle]}
    >
      <View
        style={[
          styles.content,
          { paddingBottom: 16 + bottom },
          isFullHeight && styles.fullHeight,
          contentContainerStyle,
        ]}
      >
        <View style={styles.dragHandle} />
        {renderHeader ?? <ModalTitle {...titleProps} />}
        {children}
      </View>
      {footer}
      {!!footer && <View style={{ height: bottom }} />}
    </SlidingModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    backgroundColor: ColorMap.backgroundDefault,
    alignItems: 'center',
    borderTopLeftRadius: 34,
    borderTopRightRadius: 34,
    paddingTop: 8,
    flexShrink: 1,
  },
  fullHeight: { flex: 1 },
  content: { width: '100%', paddingHorizontal: 16, alignItems: 'center', flexShrink: 1 },
  dragHandle: {
    width: 70,
    height: 5,
    borderRadius: 100,
    marginBottom: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
});
