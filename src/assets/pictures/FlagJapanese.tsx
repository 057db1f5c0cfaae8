import { Circle, Rect, type SvgProps } from 'react-native-svg';
import { FlagDisc } from './FlagDisc';

export function FlagJapanese(props: SvgProps) {
  return (
    <FlagDisc name="japanese" {...props}>
      <Rect width={24} height={24} fill="white" />
      <Circle cx={12} cy={12} r={5.6} fill="#BC002D" />
    </FlagDisc>
  );
}
