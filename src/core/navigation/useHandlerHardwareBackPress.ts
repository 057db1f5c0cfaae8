import { useIsFocused } from '@react-navigation/native';
import { useBackButton } from '@/platform/back-button/useBackButton';

/** While the calling screen is in front and the flag is set, the device's back button does nothing. */
export function useHandlerHardwareBackPress(isSwallowed: boolean): void {
  useBackButton(useIsFocused(), () => isSwallowed);
}
