/*
 * Draws formatted text as native views. The string becomes marked tokens in readMarkdown, while
 * the theme and the caller's styles are merged into one look. Blocks and Block call each other for
 * lists and quotes; Block hands running text to Inline, which calls itself for emphasis and links.
 * The look and the link callback travel down unchanged in the rest props. The recursion has no
 * limit of its own: it relies on readMarkdown having cut the nesting.
 */
import type { MarkedToken, Token } from 'marked';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { deeplinks } from '@/core/links/deeplinks';
import { openLink } from '@/platform/links';
import { FontBold, FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { readMarkdown } from './readMarkdown';

type Heading = `heading${1 | 2 | 3 | 4 | 5 | 6}`;
export type MarkdownElement = Heading | 'body' | 'strong' | 'em' | 'link' | 'hr' | 'code';
export type MarkdownStyle = Partial<Record<MarkdownElement, StyleProp<TextStyle>>>;

export interface MarkdownProps {
  content: string;
  /** Adds to the look of single elements. */
  markdownStyle?: MarkdownStyle;
  /** Without it, links into the app are plain text. */
  onOpenOwnLink?: (url: string) => void;
}

interface PartProps {
  tokens: Token[] | undefined;
  look: MarkdownStyle;
  onOpenOwnLink?: (url: string) => void;
}

/** Texts come from the service: only these addresses are opened. */
function getOpener(address: string, onOpenOwnLink?: (url: string) => void): (() => void) | undefined {
  if (/^(https?|mailto):/i.test(address)) return () => void openLink(address);
  // With undefined as the result, the link keeps its look but has no press handler. This prefix
  // test, unlike the one above, is case-sensitive.
  return onOpenOwnLink && address.startsWith(deeplinks[0]) ? () => onOpenOwnLink(address) : undefined;
}

/**
 * The default covers branches whose tokens or items were deleted by readMarkdown: they arrive as
 * undefined and draw nothing.
 */
const withKeys = (tokens: Token[] = []) =>
  // The text of a part never changes its order.
  tokens.map((token, index) => ({ token: token as MarkedToken, key: `${index}` }));

/** A formatted text, without HTML and pictures. */
export function Markdown({ content, markdownStyle = {}, onOpenOwnLink }: MarkdownProps) {
  const { colorBgSecondary, colorPrimary, colorTextLight1, colorTextLight4, fontSizeSM, lineHeightSM, borderRadiusLG } =
    useQuilletTheme().qlThemes;
  // The caller's styles are spread first, then each key is set again as an array that ends with
  // the caller's entry. Later entries win in a style array, so a caller can change one property
  // and keep the rest of the theme's.
  const look: MarkdownStyle = {
    ...markdownStyle,
    body: [
      FontMedium,
      { fontSize: fontSizeSM, lineHeight: fontSizeSM * lineHeightSM, color: colorTextLight4 },
      markdownStyle.body,
    ],
    strong: [FontBold, markdownStyle.strong],
    em: [styles.em, markdownStyle.em],
    link: [styles.link, { color: colorPrimary }, markdownStyle.link],
    hr: [styles.hr, { backgroundColor: colorTextLight4 }, markdownStyle.hr],
    code: [styles.code, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }, markdownStyle.code],
  };
  // The index counts from 0 and heading levels from 1: entry 0 gives heading1, size 24 with a line
  // height of 36.
  for (const [depth, fontSize] of headingSizes.entries()) {
    const heading = `heading${depth + 1}` as Heading;
    look[heading] = [
      FontBold,
      { fontSize, lineHeight: fontSize * 1.5, color: colorTextLight1 },
      markdownStyle[heading],
    ];
  }
  return <Blocks tokens={readMarkdown(content)} look={look} onOpenOwnLink={onOpenOwnLink} />;
}

/**
 * Six entries, one for each level of Heading. Declared below Markdown, which is fine because it is
 * read only while drawing, after the module has loaded.
 */
const headingSizes = [24, 20, 18, 16, 14, 14];

const Blocks = ({ tokens, ...rest }: PartProps) => (
  <View style={styles.blocks}>
    {withKeys(tokens).map(({ token, key }) => (
      <Block key={key} token={token} {...rest} />
    ))}
  </View>
);

function Block({ token, ...rest }: Omit<PartProps, 'tokens'> & { token: MarkedToken }) {
  const { look } = rest;
  switch (token.type) {
    case 'paragraph':
    case 'text':
      return (
        <TextComponent style={look.body}>
          <Inline tokens={token.tokens} {...rest} />
        </TextComponent>
      );
    case 'heading':
      // The body style comes first so that the heading's size, line height and color replace it.
      return (
        <TextComponent accessibilityRole="header" style={[look.body, look[`heading${token.depth}` as Heading]]}>
          <Inline tokens={token.tokens} {...rest} />
        </TextComponent>
      );
    case 'list':
      // An ordered list counts on from its own start: with start 3, the second item (index 1) gets
      // "4.".
      return withKeys(token.items).map(({ token: item, key }, index) => (
        <View key={key} style={styles.item}>
          <TextComponent style={look.body}>{token.ordered ? `${Number(token.start) + index}.` : '•'}</TextComponent>
          <View style={styles.itemText}>
            <Blocks tokens={'tokens' in item ? item.tokens : []} {...rest} />
          </View>
        </View>
      ));
    case 'blockquote':
      return <Blocks tokens={token.tokens} {...rest} />;
    case 'code':
      return <TextComponent style={[look.body, look.code]}>{token.text}</TextComponent>;
    case 'hr':
      return <View style={look.hr} />;
    // Token types without a case, such as the blank space between blocks, draw nothing; the
    // distance comes from the gap in styles.blocks.
    default:
      return null;
  }
}

const Inline = ({ tokens, ...rest }: PartProps) =>
  withKeys(tokens).map(({ token, key }) => {
    const { look } = rest;
    switch (token.type) {
      case 'strong':
      case 'em':
        // Only the difference is styled here: nested text inherits size and color from the
        // TextComponent around it.
        return (
          <TextComponent key={key} style={look[token.type]}>
            <Inline tokens={token.tokens} {...rest} />
          </TextComponent>
        );
      case 'link':
        return (
          <TextComponent
            key={key}
            accessibilityRole="link"
            style={look.link}
            onPress={getOpener(token.href, rest.onOpenOwnLink)}
          >
            <Inline tokens={token.tokens} {...rest} />
          </TextComponent>
        );
      case 'br':
        return '\n';
      case 'text':
      case 'escape':
      case 'codespan':
      case 'del':
        // These are drawn from their plain text, so formatting inside a struck-out part is not
        // worked out.
        return token.text;
      default:
        return null;
    }
  });

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  em: { fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
  hr: { height: 1 },
  code: { padding: 8 },
  item: { flexDirection: 'row', gap: 8 },
  itemText: { flex: 1 },
});
