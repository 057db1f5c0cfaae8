import type { Icon as PhosphorIcon, IconWeight } from 'phosphor-react-native';
import type { ReactElement } from 'react';
import type { IconSize } from '@/components/design-system-ui/icon/Icon';
import { Icon } from './design-system-ui';

/** For the `icon` of a button, which calls the result with the colour of its own label. */
export function getButtonIcon(
  icon: PhosphorIcon,
  weight: IconWeight = 'fill',
  size: IconSize = 'lg',
): (color: string) => ReactElement {
  return (color) => <Icon phosphorIcon={icon} weight={weight} size={size} iconColor={color} />;
}
