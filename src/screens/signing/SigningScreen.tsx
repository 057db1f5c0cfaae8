import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useContext, useEffect } from 'react';
import type { SigningStackParamList } from '@/core/navigation/routes';
import { ScannerContext } from '@/core/signing/ScannerContext';
import { SCANNER_QR_STEP } from '@/core/signing/scannerStep';
import { SigningConfirm } from './SigningConfirm';
import { SigningResult } from './SigningResult';
import { SigningScanPayload } from './SigningScanPayload';

const Stack = createNativeStackNavigator<SigningStackParamList>();

/** Signs what another wallet shows as a code. The step decides which screen there is, so none is without its request. */
export function SigningScreen() {
  const { state, cleanup } = useContext(ScannerContext);
  const { step } = state;
  // Half a request that stayed behind would be joined with half of the next one.
  useEffect(() => cleanup, [cleanup]);
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
      {step === SCANNER_QR_STEP.SCAN_STEP && <Stack.Screen name="SigningScanPayload" component={SigningScanPayload} />}
      {step === SCANNER_QR_STEP.CONFIRM_STEP && <Stack.Screen name="SigningConfirm" component={SigningConfirm} />}
      {step === SCANNER_QR_STEP.FINAL_STEP && <Stack.Screen name="SigningResult" component={SigningResult} />}
    </Stack.Navigator>
  );
}
