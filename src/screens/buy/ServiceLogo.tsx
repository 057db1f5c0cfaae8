/*
 * Draws the packaged picture of a service, looked up by the key of that service, 24 points square.
 */
import { packagedLogos } from '@/assets/packagedLogos';
import { ownValue } from '@/base/ownValue';
import { Image } from '@/components/design-system-ui';
import type { PictureSource } from '@/components/design-system-ui/image/Image';

export const ServiceLogo = ({ service }: { service: string }) => (
  <Image src={ownValue<PictureSource>(packagedLogos, service)} style={{ width: 24, height: 24 }} />
);
