/** The link to the form that joins a pool, with a target when one is chosen. Names in targets are free text. */
export const getStartEarningUrl = (slug: string, target = ''): string =>
  `quillet://drawer/transaction-action/earning?slug=${encodeURIComponent(slug)}${
    target && `&target=${encodeURIComponent(target)}`
  }&redirectFromPreview=true`;
