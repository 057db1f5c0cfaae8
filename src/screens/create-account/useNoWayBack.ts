import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import type { RootStackParamList } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';

/** Neither a button nor a swipe leads back while an account is being made: starting again would make a second one. */
export function useNoWayBack(isBusy: boolean): void {
  const navigation = useNavigation<NativeStackNavigationProp<RootStackParamList>>();
  useHandlerHardwareBackPress(isBusy);
  useEffect(() => navigation.setOptions({ gestureEnabled: !isBusy }), [navigation, isBusy]);
}
