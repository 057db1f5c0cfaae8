import { Path, Rect, type SvgProps } from 'react-native-svg';
import { FlagDisc } from './FlagDisc';

export function FlagEnglish(props: SvgProps) {
  return (
    <FlagDisc name="english" {...props}>
      <Rect width={24} height={24} fill="#012169" />
      <Path d="M0 0l24 24M24 0L0 24" stroke="white" strokeWidth={5} />
      <Path d="M0 0l24 24M24 0L0 24" stroke="#C8102E" strokeWidth={1.8} />
      <Path d="M12 0v24M0 12h24" stroke="white" strokeWidth={7.4} />
      <Path d="M12 0v24M0 12h24" stroke="#C8102E" strokeWidth={4.2} />
    </FlagDisc>
  );
}
