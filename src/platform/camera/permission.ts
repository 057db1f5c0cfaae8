/*
 * Turns the camera permission of Android and iOS into the app's own four answers. Before any
 * request the two differ: Android's check can say no more than 'denied', while iOS reports
 * 'undetermined'.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import { VisionCamera } from 'react-native-vision-camera';
import type { CameraPermission } from './types';

const { CAMERA } = PermissionsAndroid.PERMISSIONS;

const ANDROID_ANSWERS = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

const IOS_STATES = {
  authorized: 'granted',
  'not-determined': 'undetermined',
  // iOS asks only once.
  denied: 'blocked',
  restricted: 'blocked',
} as const;

export async function getCameraPermission(): Promise<CameraPermission> {
  if (Platform.OS === 'ios') return IOS_STATES[VisionCamera.cameraPermissionStatus];
  // Whether Android would still ask is known only by asking.
  return (await PermissionsAndroid.check(CAMERA)) ? 'granted' : 'denied';
}

export async function askForCamera(): Promise<CameraPermission> {
  if (Platform.OS !== 'ios') return ANDROID_ANSWERS[await PermissionsAndroid.request(CAMERA)];
  await VisionCamera.requestCameraPermission();
  // The status is read again rather than taken from the request, so a refusal passes through
  // `IOS_STATES` and becomes 'blocked'.
  return getCameraPermission();
}
