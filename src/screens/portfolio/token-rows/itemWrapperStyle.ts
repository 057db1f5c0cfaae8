import type { ViewStyle } from 'react-native';
import { tokenItemMarginBottom } from '@/components/listSizes';

/** The box around a token row. */
export const itemWrapperStyle: ViewStyle = {
  width: '100%',
  position: 'relative',
  borderRadius: 8,
  marginBottom: tokenItemMarginBottom,
};
