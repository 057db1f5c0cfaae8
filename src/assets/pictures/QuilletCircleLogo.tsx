import Svg, { Circle, Defs, G, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg';
import { brandColors, quillMark } from './quillMark';

export function QuilletCircleLogo(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Defs>
        <LinearGradient id="quillet-disc" x1={12} y1={0} x2={12} y2={24} gradientUnits="userSpaceOnUse">
          <Stop offset={0} stopColor={brandColors.blue} />
          <Stop offset={1} stopColor={brandColors.green} />
        </LinearGradient>
      </Defs>
      <Circle cx={12} cy={12} r={11.4} fill="url(#quillet-disc)" />
      <G transform="translate(6.95 4.43) scale(0.0168)">
        {quillMark.map(({ d }) => (
          <Path key={d} d={d} fill="white" />
        ))}
      </G>
    </Svg>
  );
}
