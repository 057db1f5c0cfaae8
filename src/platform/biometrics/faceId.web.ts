/*
 * The browser's answer is fixed, since it consults no native module.
 */
import type { FaceIdPermission } from './types';

export const getFaceIdPermission = async (): Promise<FaceIdPermission> => 'unavailable';
