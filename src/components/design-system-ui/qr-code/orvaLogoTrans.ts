import { packagedPicture } from '@/assets/packagedPicture';
import picture from './orvaLogoTrans.png';

/** The brand's mark on a transparent background. */
export const orvaLogoTrans = packagedPicture(picture);
