import type { ReactNode, Ref } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { SheetHandle } from './ModalBaseV2';

export interface QlModalHandle {
  /** The height of the sheet's content. */
  height: number;
  onChangeHeight: (height: number) => void;
}

interface CommonProps {
  modalVisible: boolean;
  children?: ReactNode;
  /** Below the content. */
  footer?: ReactNode;
  modalTitle?: string;
  titleTextAlign?: 'left' | 'center';
  titleStyle?: StyleProp<TextStyle>;
  /** Runs on every close by the sheet itself. */
  onChangeModalVisible?: () => void;
  onBackButtonPress?: () => void;
}

/** Settings of the first generation. */
export interface QlModalV1Props extends CommonProps {
  onBackdropPress?: () => void;
  onModalHide?: () => void;
  isFullHeight?: boolean;
  modalStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Takes the title's place. */
  renderHeader?: ReactNode;
}

/** Settings of the second generation. */
export interface QlModalV2Props extends CommonProps {
  ref?: Ref<QlModalHandle>;
  setVisible: (isVisible: boolean) => void;
  modalBaseV2Ref?: Ref<SheetHandle>;
  isAllowSwipeDown?: boolean;
  disabledOnPressBackDrop?: boolean;
  isUseSafeAreaView?: boolean;
}

/** Each generation ignores the settings of the other. */
export type QlModalProps =
  | ({ isUseModalV2: true } & QlModalV2Props & QlModalV1Props)
  | ({ isUseModalV2?: false } & Partial<QlModalV2Props> & QlModalV1Props);
