import { useIsFocused } from '@react-navigation/native';
import { useBackButton } from '@/platform/back-button/useBackButton';

/**
 * While the calling screen is in front and the flag is set, the device's back button does nothing. Otherwise it leaves the
 * screen as the navigator does, or as the screen itself says.
 */
export function useHandlerHardwareBackPress(isSwallowed: boolean, leave?: () => void): void {
  useBackButton(useIsFocused(), () => {
    if (!isSwallowed) leave?.();
    return isSwallowed || leave !== undefined;
  });
}
