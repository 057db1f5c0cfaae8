import type { Icon } from 'phosphor-react-native';
import Svg, { Path } from 'react-native-svg';
import { ownValue } from '@/base/ownValue';

const icons = new Map<string, Icon>();

function makeIcon(outline: string): Icon {
  return ({ size, color }) => (
    <Svg width={size} height={size} viewBox="0 0 256 256">
      <Path d={outline} fill={color} />
    </Svg>
  );
}

/**
 * The filled icon that texts of the service name, such as "Coins" or "CoinsIcon"; nothing for a name that the set
 * lacks. The outlines of the whole set are loaded with the first icon.
 */
export async function getBannerButtonIcon(name: string): Promise<Icon | undefined> {
  const { filledOutlines: outlines } = await import('./filledOutlines');
  const outline = ownValue(outlines, name) ?? ownValue(outlines, name.replace(/Icon$/, ''));
  if (outline && !icons.has(name)) {
    icons.set(name, makeIcon(outline));
  }
  return icons.get(name);
}
