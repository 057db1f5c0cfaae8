import { Path, Rect, type SvgProps } from 'react-native-svg';
import { FlagDisc } from './FlagDisc';

export function FlagVietnamese(props: SvgProps) {
  return (
    <FlagDisc name="vietnamese" {...props}>
      <Rect width={24} height={24} fill="#DA251D" />
      <Path
        d="M12 5.2L13.62 10.17L18.85 10.18L14.62 13.25L16.23 18.22L12 15.15L7.77 18.22L9.38 13.25L5.15 10.18L10.38 10.17Z"
        fill="#FFFF00"
      />
    </FlagDisc>
  );
}
