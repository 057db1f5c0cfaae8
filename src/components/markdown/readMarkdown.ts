import { lexer, type Token } from 'marked';

/** Deeper than people write. Each level costs the drawing a part of its stack. */
const DEEPEST = 12;

interface Branch {
  tokens?: Branch[];
  items?: Branch[];
}

function prune(branch: Branch, room: number): void {
  for (const part of ['tokens', 'items'] as const) {
    if (room === 0) delete branch[part];
    else branch[part]?.forEach((child) => prune(child, room - 1));
  }
}

/** The parts of a formatted text, nested no deeper than they can be drawn. */
export function readMarkdown(content: string): Token[] {
  try {
    const tokens = lexer(content.trim());
    prune({ tokens: tokens as Branch[] }, DEEPEST);
    return tokens;
  } catch {
    // Nested so deeply that even reading it takes too much.
    return [{ type: 'code', raw: content, text: content }];
  }
}
