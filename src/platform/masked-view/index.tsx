import NativeMaskedView from '@react-native-masked-view/masked-view';
import type { ComponentType } from 'react';
import type { MaskedViewProps } from './types';

// The library's own types name a class that React Native no longer has.
export const MaskedView = NativeMaskedView as ComponentType<MaskedViewProps>;
