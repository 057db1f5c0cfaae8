import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export interface TurningProps {
  style: ViewStyle;
  children: ReactNode;
}
