/*
 * Runs links through replaceEarningLink and checks both the link it returns and the one kept in
 * firstScreenDeepLink. The kept link is module state that no row resets.
 */
import { firstScreenDeepLink, replaceEarningLink } from './earningLinks';

const earning = 'quillet://drawer/transaction-action/earning';

test.each([
  [`${earning}?slug=DOT`, `${earning}?slug=DOT&isNoAccount=true`],
  [earning, `${earning}&isNoAccount=true`],
  // The system would open it in its browser.
  ['https://orvantic.example/drawer/transaction-action/earning', `${earning}&isNoAccount=true`],
  [`${earning}?slug=DOT&isNoAccount=true`, undefined],
  ['quillet://earning-preview', undefined],
])('%s', (link, replacement) => {
  expect(replaceEarningLink(link)).toBe(replacement);
  // The last two rows store nothing and pass here on the link an earlier row left, so they fail
  // when run alone.
  expect(firstScreenDeepLink.current).toMatch(/earning.*&isNoAccount=true$/);
});
