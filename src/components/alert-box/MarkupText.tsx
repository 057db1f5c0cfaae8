import type { StyleProp, TextStyle } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { parseMarkup } from './parseMarkup';

const strong: TextStyle = { color: 'white', fontWeight: '600' };

/** A text whose strong words stand out. */
export function MarkupText({ markup, style }: { markup: string; style: StyleProp<TextStyle> }) {
  return (
    <TextComponent style={style}>
      {parseMarkup(markup).map(({ text, isStrong, color }, index) => (
        // oxlint-disable-next-line react/no-array-index-key -- the runs of a text have no identity but their place
        <TextComponent key={index} style={[isStrong && strong, color !== undefined && { color }]}>
          {text}
        </TextComponent>
      ))}
    </TextComponent>
  );
}
