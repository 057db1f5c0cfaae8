/*
 * Values are read once, as the module loads, and a null from the native side becomes an empty
 * text.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { brand, modelName, osVersion } from 'expo-device';

export const appVersion: string = nativeApplicationVersion ?? '';
export const buildNumber: string = nativeBuildVersion ?? '';
export const systemVersion: string = osVersion ?? '';
export const deviceName: string = modelName ?? '';
export const deviceBrand: string = brand ?? '';
