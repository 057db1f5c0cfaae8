import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

const line = { stroke: '#999999', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

// Each blade of the aperture runs from the circle to the next blade.
const blades = 'M40 10L57.32 40M65.98 25L48.66 55M65.98 55L31.34 55M40 70L22.68 40M14.02 55L31.34 25M14.02 25L48.66 25';

export function NftIcon(props: SvgProps) {
  return (
    <Svg width={80} height={80} viewBox="0 0 80 80" fill="none" {...props}>
      <Circle cx={40} cy={40} r={30} {...line} />
      <Path d={blades} {...line} />
    </Svg>
  );
}
