import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onBackButton } from '@/platform/back-button';

/** While the calling screen is in front and the flag is set, the device's back button does nothing. */
export function useHandlerHardwareBackPress(isSwallowed: boolean): void {
  const isFocused = useIsFocused();
  const answer = useEffectEvent(() => isSwallowed);
  useEffect(() => (isFocused ? onBackButton(() => answer()) : undefined), [isFocused]);
}
