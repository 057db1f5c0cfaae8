/*
 * Asks the native `FaceIdModule` for the permission; where that module is absent, the answer is
 * 'unavailable'.
 */
import { requireOptionalNativeModule } from 'expo';
import type { FaceIdPermission } from './types';

const faceId = requireOptionalNativeModule<{ getPermission(): Promise<FaceIdPermission> }>('FaceIdModule');

/** iOS only. */
export const getFaceIdPermission = async (): Promise<FaceIdPermission> =>
  (await faceId?.getPermission()) ?? 'unavailable';
