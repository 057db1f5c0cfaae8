import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MaskedViewProps {
  /** The children show only where this element is drawn. */
  maskElement: ReactElement;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}
