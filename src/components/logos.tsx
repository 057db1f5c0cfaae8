import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import type { ReactElement } from 'react';
import type { SvgProps } from 'react-native-svg';
import { SVGImages } from '@/assets/SVGImages';
import { ColorMap } from '@/theme/colorMap';
import { Logo } from './design-system-ui';

export const getNetworkLogo = (networkKey: string, size?: number, defaultLogoKey = 'default'): ReactElement => (
  <Logo network={networkKey} size={size} defaultLogoKey={defaultLogoKey} />
);

/** The token's logo; with a chain, that chain's small logo in the corner. */
export const getTokenLogo = (
  tokenKey: string,
  subNetworkKey?: string,
  size = 40,
  defaultLogoKey = 'default',
): ReactElement => (
  <Logo
    token={tokenKey.toLowerCase()}
    subNetwork={subNetworkKey}
    isShowSubLogo={Boolean(subNetworkKey)}
    size={size}
    defaultLogoKey={defaultLogoKey}
  />
);

export const getLeftSelectItemIcon = (SelectIcon: PhosphorIcon): ReactElement => (
  <SelectIcon size={20} color={ColorMap.disabled} weight="bold" />
);

/** A vector picture in a square; the square is empty until the picture is loaded. */
export function getIcon(
  name: keyof typeof SVGImages,
  width: number,
  color?: string,
  style?: SvgProps['style'],
): ReactElement {
  const Picture = SVGImages[name];
  return <Picture width={width} height={width} color={color} style={style} />;
}
