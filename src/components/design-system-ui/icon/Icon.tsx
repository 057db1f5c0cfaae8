import type { IconDefinition } from '@fortawesome/free-solid-svg-icons';
import type { Icon as PhosphorIcon, IconWeight } from 'phosphor-react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FontAwesomeGlyph } from './FontAwesomeGlyph';

/** Sizes: 12, 16, 20, 24, 28 and 32 points. */
export type IconSize = 'xxs' | 'xs' | 'sm' | 'md' | 'lg' | 'xl';

const sizes: Record<IconSize, number> = { xxs: 12, xs: 16, sm: 20, md: 24, lg: 28, xl: 32 };

export interface IconProps {
  type?: 'phosphor' | 'fontAwesome';
  phosphorIcon?: PhosphorIcon;
  fontawesomeIcon?: IconDefinition;
  size?: IconSize;
  /** In points; wins over `size` unless it is 0. */
  customSize?: number;
  iconColor?: string;
  weight?: IconWeight;
}

export function Icon({
  type = 'phosphor',
  phosphorIcon: Phosphor,
  fontawesomeIcon,
  size,
  customSize,
  iconColor,
  weight,
}: IconProps) {
  const { colorWhite } = useQuilletTheme().qlThemes;
  const points = customSize || (size && sizes[size]);
  const color = iconColor ?? colorWhite;
  if (type === 'fontAwesome') {
    return fontawesomeIcon && <FontAwesomeGlyph icon={fontawesomeIcon} size={points} color={color} />;
  }
  return Phosphor && <Phosphor size={points} color={color} weight={weight} />;
}
