import { Children, type ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import type { TextSize } from '@/components/design-system-ui/typography/textSizes';
import { Typography } from '@/components/design-system-ui/typography/Typography';

/** A label or a value: a text, an element, several of both, or a function that draws them in the row's style. */
export type ColContent = ReactNode | ((style: TextStyle) => ReactNode);

/** Phones draw no text outside of a text element: `{days} days` are two pieces, and become one text here. */
export function renderColContent(content: ColContent, style: TextStyle, size?: TextSize): ReactNode {
  const pieces: ReactNode[] = [];
  for (const piece of Children.toArray(typeof content === 'function' ? content(style) : content)) {
    const text = typeof piece === 'object' ? undefined : String(piece);
    const last = pieces.at(-1);
    if (text !== undefined && typeof last === 'string') pieces[pieces.length - 1] = last + text;
    else if (text !== '') pieces.push(text ?? piece);
  }
  return pieces.map((piece, index) =>
    typeof piece === 'string' ? (
      // oxlint-disable-next-line react/no-array-index-key -- a text has no identity but its place
      <Typography.Text key={index} size={size} style={style}>
        {piece}
      </Typography.Text>
    ) : (
      piece
    ),
  );
}
