/**
 * A search for items of which one text contains what was typed, in any case. It keeps the lower-case texts of each
 * item: making those of a thousand tokens again for every letter would take longer than the rest of the search.
 */
export function createSearch<Item extends object>(getTexts: (item: Item) => (string | undefined)[]) {
  const knownTexts = new WeakMap<Item, string>();
  const getText = (item: Item): string => {
    const known = knownTexts.get(item);
    if (known !== undefined) return known;
    // No one-line search text reaches across the line break.
    const text = getTexts(item).join('\n').toLowerCase();
    knownTexts.set(item, text);
    return text;
  };
  return <Found extends Item>(items: Found[], searchText: string): Found[] => {
    const text = searchText.toLowerCase();
    return items.filter((item) => getText(item).includes(text));
  };
}
