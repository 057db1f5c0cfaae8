import { Rect, type SvgProps } from 'react-native-svg';
import { FlagDisc } from './FlagDisc';

export function FlagFrench(props: SvgProps) {
  return (
    <FlagDisc name="french" {...props}>
      <Rect width={8} height={24} fill="#000091" />
      <Rect x={8} width={8} height={24} fill="white" />
      <Rect x={16} width={8} height={24} fill="#E1000F" />
    </FlagDisc>
  );
}
