import type { IconDefinition } from '@fortawesome/free-solid-svg-icons';
import Svg, { Path } from 'react-native-svg';

/** Drawn from its outline, so that neither the font nor the set's own drawing library has to be loaded. */
export function FontAwesomeGlyph({ icon, size = 24, color }: { icon: IconDefinition; size?: number; color: string }) {
  const [width, height, , , outline] = icon.icon;
  const outlines = typeof outline === 'string' ? [outline] : outline;
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${width} ${height}`}>
      {outlines.map((d) => (
        <Path key={d} d={d} fill={color} />
      ))}
    </Svg>
  );
}
