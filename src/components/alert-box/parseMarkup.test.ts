/*
 * Checks how parseMarkup cuts texts into runs, including stray or unclosed tags, unknown tags that
 * stay as text, and a style value that yields no colour.
 */
import { parseMarkup } from './parseMarkup';

test.each([
  ['Fees & limits: 1 < 2', [{ text: 'Fees & limits: 1 < 2' }]],
  [
    'Locked for <strong>28 days</strong>.',
    [{ text: 'Locked for ' }, { text: '28 days', isStrong: true }, { text: '.' }],
  ],
  ['One<br/>two<BR>three', [{ text: 'One' }, { text: '\n' }, { text: 'two' }, { text: '\n' }, { text: 'three' }]],
  [
    '<span style="background-color: red; color: #4cd9ac">green</span> plain',
    [{ text: 'green', color: '#4cd9ac' }, { text: ' plain' }],
  ],
  ['<span class="x" style="color: url(https://a.example)">plain</span>', [{ text: 'plain' }]],
  ['</strong>Never <strong>closed', [{ text: 'Never ' }, { text: 'closed', isStrong: true }]],
  ['<strong <img src=x>&lt;b&gt;', [{ text: '<strong <img src=x><b>' }]],
  ['<a href="https://evil.example">claim</a>', [{ text: '<a href="https://evil.example">claim</a>' }]],
])('%s', (markup, runs) => {
  // toEqual ignores keys that are undefined. A strong run carries such a color key, so
  // toStrictEqual would fail on these expectations.
  expect(parseMarkup(markup)).toEqual(runs);
});
