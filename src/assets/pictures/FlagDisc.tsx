import type { ReactNode } from 'react';
import Svg, { Circle, ClipPath, Defs, G, type SvgProps } from 'react-native-svg';

/** A flag cut to a disc. The clip needs a name of its own: browsers share names among all drawings of a page. */
export function FlagDisc({ name, children, ...props }: SvgProps & { name: string; children: ReactNode }) {
  const clip = `flag-${name}`;
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Defs>
        <ClipPath id={clip}>
          <Circle cx={12} cy={12} r={12} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>{children}</G>
    </Svg>
  );
}
