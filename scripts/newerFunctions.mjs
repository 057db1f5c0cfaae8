// Functions that came after the oldest web view that the app accepts (Chrome 74). Those whose names are common words
// (`with`, `any`, `take`) are left out: a text search can't tell them from a package's own methods.
const newerFunctions =
  'allSettled|at|canParse|findLast|findLastIndex|fromAsync|groupBy|hasOwn|randomUUID|replaceAll|replaceChildren|' +
  'structuredClone|throwIfAborted|toReversed|toSorted|toSpliced|waitAsync|withResolvers';
const calls = new RegExp(`\\b(?:${newerFunctions})(?=\\()`, 'g');

/** Throws when a built script calls a function that old web views lack and `polyfills`, a source text, does not add. */
export function refuseNewerFunctions(name, script, polyfills = '') {
  const missing = new Set(script.match(calls)?.filter((call) => !polyfills.includes(`'${call}'`)));
  if (missing.size > 0) throw new Error(`${name} calls what old web views lack: ${[...missing].join(', ')}`);
}
