import Svg, { Path, type SvgProps } from 'react-native-svg';

export function MenuBarLogo(props: SvgProps) {
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
      <Path d="M3.75 6h16.5M3.75 12h16.5M3.75 18h9.75" stroke="white" strokeWidth={2} strokeLinecap="round" />
    </Svg>
  );
}
