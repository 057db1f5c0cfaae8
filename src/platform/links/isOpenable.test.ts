/*
 * Checks which addresses pass the list of schemes, in either case of letters, and which are
 * refused.
 */
import { isOpenable } from './isOpenable';

// The address with a leading space fails because the pattern starts at the first character; a bare
// host has no colon, so no scheme is found.
test.each([
  ['https://orvantic.example/a?b', true],
  ['HTTPS://orvantic.example', true],
  ['quillet://home/main/tokens', true],
  ['mailto:support@orvantic.example', true],
  ['market://details?id=com.google.android.webview', true],
  ['javascript:alert(1)', false],
  ['file:///data/data/example.orvantic.wallet/files', false],
  ['intent://scan#Intent;scheme=https;end', false],
  [' https://orvantic.example', false],
  ['orvantic.example', false],
  ['', false],
])('%j may be handed to the system: %s', (url, expected) => {
  expect(isOpenable(url)).toBe(expected);
});
