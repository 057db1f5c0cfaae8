import { i18n } from './i18n';

afterEach(() => i18n.setLanguage('en'));

it('gives every text in the language chosen last', () => {
  expect(i18n.getAvailableLanguages()).toEqual(['en', 'vi', 'zh', 'ja', 'ru']);

  const cancel = i18n.getAvailableLanguages().map((code) => {
    i18n.setLanguage(code);
    return i18n.buttonTitles.cancel;
  });
  expect(cancel).toEqual(['Cancel', 'Hủy', '取消', 'キャンセル', 'Отмена']);

  i18n.setLanguage('fr');
  expect(i18n.historyScreen.extrinsicStatus.failed).toBe('Failed');
});

it.each([
  ['fills each place', '{0} of {1}', [3, 'DOT'], '3 of DOT'],
  ['fills a place that stands twice', '{0} {1}, {2} {1}', ['5', 'DOT', '1'], '5 DOT, 1 DOT'],
  ['leaves a text without places alone', 'Cancel', ['x'], 'Cancel'],
  ['takes values as they are', 'Pool #{0}{1}', ['$&{1}', 0], 'Pool #$&{1}0'],
  ['leaves named places to their caller', '{{symbol}} options', ['DOT'], '{{symbol}} options'],
])('formatString %s', (_, text, values, expected) => {
  expect(i18n.formatString(text, ...values)).toBe(expected);
});
