/*
 * Runs the three signing contexts inside their own providers and checks what their setters and
 * clean-up calls change and what they leave alone. Each test reads `result.current` afresh after
 * `act`, since a context value from before the update would be out of date.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useContext } from 'react';
import { ExternalRequestContext, ExternalRequestContextProvider } from './ExternalRequestContext';
import { QrSignerContext, QrSignerContextProvider, QrStep } from './QrSignerContext';
import { SigningContext, SigningContextProvider } from './SigningContext';

test('a signing is under way while one of its steps is', async () => {
  const { result } = await renderHook(() => useContext(SigningContext), { wrapper: SigningContextProvider });
  // `isLoading` is never set here: it follows from `isScanning`.
  await act(async () => {
    result.current.setPasswordError(true);
    result.current.setIsScanning(true);
  });
  expect(result.current.signingState).toMatchObject({ isLoading: true, passwordError: true });
  // Ending the loading keeps the password error; only the full clean-up takes it away.
  await act(async () => result.current.clearLoading());
  expect(result.current.signingState).toMatchObject({ isLoading: false, passwordError: true });
  await act(async () => result.current.cleanSigningState());
  expect(result.current.signingState.passwordError).toBe(false);
});

test('the next step of a QR signer keeps its payload', async () => {
  const { result } = await renderHook(() => useContext(QrSignerContext), { wrapper: QrSignerContextProvider });
  await act(async () => result.current.updateQrState({ qrPayload: '0x01' }));
  // The update names the step alone, so the payload must be merged in from the state before.
  await act(async () => result.current.updateQrState({ step: QrStep.SCAN_QR }));
  expect(result.current.qrState).toMatchObject({ qrPayload: '0x01', step: 2 });
  await act(async () => result.current.cleanQrState());
  expect(result.current.qrState).toMatchObject({ qrPayload: '0x', step: 0 });
});

test('no two answers of an outside signer have one number', async () => {
  const { result } = await renderHook(() => useContext(ExternalRequestContext), {
    wrapper: ExternalRequestContextProvider,
  });
  const answer = () => result.current.createResolveExternalRequestData({ signature: '0x' }).id;
  expect(answer()).toBe(1);
  // The clean-up must not reset the counter, or a new answer could be taken for an old one.
  await act(async () => result.current.cleanExternalState());
  expect(answer()).toBe(2);
});
