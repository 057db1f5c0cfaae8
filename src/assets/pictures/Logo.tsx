import Svg, { G, Path, Rect, type SvgProps } from 'react-native-svg';
import { quillMark } from './quillMark';

export function Logo(props: SvgProps) {
  return (
    <Svg width="100%" viewBox="0 0 1002 1280" {...props}>
      <Rect width={1002} height={1280} fill="#0C0C0C" />
      <G transform="translate(171 145) scale(1.1)">
        {quillMark.map((shape) => (
          <Path key={shape.d} {...shape} />
        ))}
      </G>
    </Svg>
  );
}
