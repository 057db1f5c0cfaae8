import Svg, { Path, Rect, type SvgProps } from 'react-native-svg';

const frame = { width: 20, height: 20, viewBox: '0 0 20 20', fill: 'none' } as const;

export function CheckBoxIcon(props: SvgProps) {
  return (
    <Svg {...frame} {...props}>
      <Rect width={20} height={20} rx={4} fill="#1A1A1A" />
    </Svg>
  );
}

export function CheckBoxWithBorderIcon(props: SvgProps) {
  return (
    <Svg {...frame} {...props}>
      <Rect x={0.5} y={0.5} width={19} height={19} rx={3.5} fill="#1A1A1A" stroke="#004BFF" />
    </Svg>
  );
}

export function CheckBoxFilledIcon(props: SvgProps) {
  return (
    <Svg {...frame} {...props}>
      <Rect width={20} height={20} rx={4} fill="#004BFF" />
      <Path d="M5 10l3.5 3.5 7-7" stroke="white" strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}
