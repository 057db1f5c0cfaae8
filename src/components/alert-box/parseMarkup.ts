export interface TextRun {
  text: string;
  isStrong?: boolean;
  color?: string;
}

/** Only these are markup; any other tag is text, and nothing is ever loaded. */
const TAG = /<(?:(?<br>br)\s*\/?|(?<close>\/)?(?<name>span|strong)(?<attributes>\s[^<>]*)?)>/gi;
const COLOR =
  /\bstyle\s*=\s*["'][^"']*(?<![-\w])color\s*:\s*(?<color>#[\da-f]{3,8}|[a-z]+|rgba?\([\d\s.,%]+\))\s*[;"']/i;
const ENTITY = /&(amp|lt|gt|quot|nbsp|#39);/g;
const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', nbsp: '\u00a0', '#39': "'" };

const decode = (text: string) => text.replace(ENTITY, (_, name: string) => entities[name] ?? '');

/** Cuts a text with inline emphasis, from the app or the server, into runs of one look. */
export function parseMarkup(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { name: string; look: Omit<TextRun, 'text'> }[] = [];
  const add = (text: string) => {
    if (text !== '') runs.push({ text, ...Object.assign({}, ...open.map(({ look }) => look)) });
  };
  let end = 0;
  for (const tag of markup.matchAll(TAG)) {
    add(decode(markup.slice(end, tag.index)));
    end = tag.index + tag[0].length;
    const { br, close, name = '', attributes = '' } = tag.groups ?? {};
    if (br) {
      add('\n');
    } else if (close) {
      const opening = open.findLastIndex((element) => element.name === name.toLowerCase());
      if (opening >= 0) open.length = opening;
    } else if (name.toLowerCase() === 'strong') {
      open.push({ name: 'strong', look: { isStrong: true, color: undefined } });
    } else {
      const color = COLOR.exec(attributes)?.groups?.color;
      open.push({ name: 'span', look: color ? { color } : {} });
    }
  }
  add(decode(markup.slice(end)));
  return runs;
}

const marks: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** For a name that somebody else has chosen, inside a text with markup. */
export const escapeMarkup = (text: string): string => text.replace(/[&<>]/g, (mark) => marks[mark] ?? mark);
