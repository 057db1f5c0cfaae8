import { requestCameraPermission } from './requestCameraPermission';

/** Wraps actions that need the camera: without the user's permission they don't run. */
export const useCheckCamera = () => (action: () => void) => async (): Promise<void> => {
  if ((await requestCameraPermission()) === 'granted') action();
};
