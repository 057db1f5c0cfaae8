import { Path, Rect, type SvgProps } from 'react-native-svg';
import { FlagDisc } from './FlagDisc';

const largeStar =
  'M8.6 7L9.63 10.18L12.97 10.18L10.27 12.14L11.3 15.32L8.6 13.36L5.9 15.32L6.93 12.14L4.23 10.18L7.57 10.18Z';
const smallStars =
  'M13.57 6.63L14.05 5.69L13.31 4.94L14.35 5.11L14.83 4.17L14.99 5.21L16.03 5.37L15.09 5.85L15.26 6.89L14.51 6.15ZM15.73 9.08L16.57 8.44L16.22 7.45L17.09 8.05L17.92 7.41L17.62 8.42L18.49 9.01L17.44 9.04L17.14 10.05L16.79 9.06ZM15.66 12.43L16.69 12.22L16.82 11.18L17.33 12.1L18.36 11.89L17.65 12.66L18.17 13.58L17.21 13.14L16.49 13.92L16.62 12.87ZM13.41 14.97L14.42 15.28L15.02 14.41L15.04 15.47L16.05 15.77L15.05 16.12L15.07 17.17L14.44 16.33L13.44 16.67L14.05 15.81Z';

export function FlagChinese(props: SvgProps) {
  return (
    <FlagDisc name="chinese" {...props}>
      <Rect width={24} height={24} fill="#EE1C25" />
      <Path d={largeStar} fill="#FFFF00" />
      <Path d={smallStars} fill="#FFFF00" />
    </FlagDisc>
  );
}
