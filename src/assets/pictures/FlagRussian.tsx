import { Rect, type SvgProps } from 'react-native-svg';
import { FlagDisc } from './FlagDisc';

export function FlagRussian(props: SvgProps) {
  return (
    <FlagDisc name="russian" {...props}>
      <Rect x={-0.75} width={25.5} height={7.5} fill="white" />
      <Rect x={-0.75} y={7.5} width={25.5} height={9} fill="#072EFB" />
      <Rect x={-0.75} y={16.5} width={25.5} height={7.5} fill="#DC2D2F" />
    </FlagDisc>
  );
}
