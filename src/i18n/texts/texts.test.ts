import { en } from './en';
import { ja } from './ja';
import { ru } from './ru';
import { vi } from './vi';
import { zh } from './zh';

interface Table {
  [key: string]: string | Table;
}

function flatten(table: Table, prefix = ''): [path: string, text: string][] {
  return Object.entries(table).flatMap<[string, string]>(([key, value]) =>
    typeof value === 'string' ? [[prefix + key, value]] : flatten(value, `${prefix}${key}.`),
  );
}

const onlyEnglish = /^referral\.|^emptyScreen\.importNetworkExplanation$/;
const notEnglish = 'buttonTitles.enterAstarPortal';

const english = flatten(en).filter(([path]) => !onlyEnglish.test(path));
const englishTexts = new Map(english);

/** What must survive a translation: placeholders, line breaks, and the blanks that join a text to a value. */
const frame = (text: string) => ({
  placeholders: (text.match(/\{+\w+\}+/g) ?? []).toSorted(),
  lines: text.split('\n').length,
  start: /^ */.exec(text)?.[0],
  end: / *$/.exec(text)?.[0],
});

// Names and terms that people use in English whatever they speak; Vietnamese users keep the staking terms too.
const keptEverywhere =
  /\b(NFTs?|EVM|DeFi|[Dd]App|Nonce|Gas|OK|URL|APY|ID|Halvern|ORVA|Polkadot|Ethereum|WalletConnect|Face|Touch|X|Twitter|Telegram|Discord)\b/g;
const keptInVietnamese =
  /\b(Tokens?|Pool|Validators?|Collator|Staking|Stake|Unstake|Liquid|staking|Crowdloans?|Parachain|Genesis|[vsq]DOT|stDOT|LDOT|vMANTA)\b/g;

describe.each(Object.entries({ vi, zh, ja, ru }))('the %s texts', (language, table) => {
  const texts = flatten(table);
  const translated = texts.filter(([path]) => path !== notEnglish);

  it('hold the English keys in the English order', () => {
    expect(translated.map(([path]) => path)).toEqual(english.map(([path]) => path));
    expect(texts).toHaveLength(translated.length + 1);
  });

  it('keep placeholders, line breaks and joining blanks', () => {
    expect(translated.map(([path, text]) => [path, frame(text)])).toEqual(
      english.map(([path, text]) => [path, frame(text)]),
    );
  });

  it('leave no text out or in English', () => {
    const untranslated = translated.filter(([path, text]) => {
      const original = englishTexts.get(path);
      if (text !== original) return !text && original;
      const rest = text.replace(keptEverywhere, '').replace(language === 'vi' ? keptInVietnamese : '', '');
      return /[a-z]/i.test(rest);
    });
    expect(untranslated).toEqual([]);
  });
});
