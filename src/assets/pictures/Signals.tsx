import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

export function SignalIcon(props: SvgProps) {
  return (
    <Svg width={18} height={12} viewBox="0 0 18 12" fill="none" {...props}>
      <Circle cx={9} cy={6} r={1.6} fill="#42C59A" />
      <Path
        d="M11.81 2.88A4.2 4.2 0 0 1 11.81 9.12M6.19 2.88A4.2 4.2 0 0 0 6.19 9.12M15.05 0.92A7.9 7.9 0 0 1 15.05 11.08M2.95 0.92A7.9 7.9 0 0 0 2.95 11.08"
        stroke="#42C59A"
        strokeWidth={1.4}
        strokeLinecap="round"
      />
    </Svg>
  );
}

export function SignalSplashIcon(props: SvgProps) {
  return (
    <Svg width={20} height={16} viewBox="0 0 20 16" fill="none" {...props}>
      <Circle cx={10} cy={8} r={1.6} fill="#999" />
      <Path
        d="M12.81 4.88A4.2 4.2 0 0 1 12.81 11.12M7.19 4.88A4.2 4.2 0 0 0 7.19 11.12M16.05 2.92A7.9 7.9 0 0 1 16.05 13.08M3.95 2.92A7.9 7.9 0 0 0 3.95 13.08M3 1L17 15"
        stroke="#999"
        strokeWidth={1.4}
        strokeLinecap="round"
      />
    </Svg>
  );
}
