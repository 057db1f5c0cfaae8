import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import type { TextSize } from '@/components/design-system-ui/typography/textSizes';
import { Typography } from '@/components/design-system-ui/typography/Typography';

/** A label or a value: a text, an element, or a function that draws one in the row's style. */
export type ColContent = ReactNode | ((style: TextStyle) => ReactNode);

export function renderColContent(content: ColContent, style: TextStyle, size?: TextSize): ReactNode {
  if (!content) return null;
  if (typeof content === 'function') return content(style);
  return typeof content === 'string' ? (
    <Typography.Text size={size} style={style}>
      {content}
    </Typography.Text>
  ) : (
    content
  );
}
