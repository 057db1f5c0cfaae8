import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { ColorMap } from '@/theme/colorMap';
import { ModalBaseV2, type SheetHandle } from './ModalBaseV2';
import { SlidingModal, type SlidingModalProps } from './SlidingModal';

interface CommonProps {
  modalVisible: boolean;
  children?: ReactNode;
  modalStyle?: StyleProp<ViewStyle>;
  onBackButtonPress?: () => void;
}

type FirstGenerationProps = Pick<SlidingModalProps, 'animationIn' | 'animationOut' | 'backdropColor'>;

interface SecondGenerationProps {
  setVisible: (isVisible: boolean) => void;
  modalBaseV2Ref?: Ref<SheetHandle>;
  onChangeModalVisible?: () => void;
}

/** Each generation ignores the settings of the other. */
export type QlFullSizeModalProps = CommonProps &
  FirstGenerationProps &
  (({ isUseModalV2: true } & SecondGenerationProps) | ({ isUseModalV2?: false } & Partial<SecondGenerationProps>));

export function QlFullSizeModal(props: QlFullSizeModalProps) {
  const { modalVisible, modalStyle, children, onBackButtonPress } = props;
  const { height } = useSafeAreaFrame();
  const contentStyle = [styles.content, modalStyle];
  if (props.isUseModalV2) {
    return (
      <ModalBaseV2
        ref={props.modalBaseV2Ref}
        isVisible={modalVisible}
        setVisible={props.setVisible}
        height={height}
        isFullHeight
        onChangeModalVisible={props.onChangeModalVisible}
        onBackButtonPress={onBackButtonPress}
      >
        <View style={contentStyle}>{children}</View>
      </ModalBaseV2>
    );
  }
  return (
    <SlidingModal
      isVisible={modalVisible}
      animationIn={props.animationIn}
      animationOut={props.animationOut}
      backdropColor={props.backdropColor}
      onBackButtonPress={onBackButtonPress}
      style={contentStyle}
    >
      {children}
    </SlidingModal>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, backgroundColor: ColorMap.dark1, alignItems: 'center' },
});
