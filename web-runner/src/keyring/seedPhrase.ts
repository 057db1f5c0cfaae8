import { hdValidatePath, keyExtractPath, mnemonicGenerate, mnemonicValidate } from '@polkadot/util-crypto';
import type { KeyType } from '@/base/records/accounts';

const WORD_COUNTS = [12, 15, 18, 21, 24];
const EVM_PATH = /^\/m(\/\d+'?)+$/;

/** A seed phrase and the derivation path that may follow it, as in "word … word//Alice". */
export interface SeedPhrase {
  /** Lower-case words, one blank between them. */
  phrase: string;
  /** "" or "//hard/soft" for Substrate keys, "/m/44'/60'/0'/0/1" for EVM keys. */
  path: string;
}

export function createSeedPhrase(): string {
  return mnemonicGenerate(12);
}

/** Takes the text as people type it: with capitals, line breaks or several blanks. */
export function splitSeedPhrase(text: string): SeedPhrase {
  const start = text.indexOf('/');
  const words = start < 0 ? text : text.slice(0, start);
  return {
    phrase: words.trim().toLowerCase().split(/\s+/).join(' '),
    path: start < 0 ? '' : text.slice(start).trim(),
  };
}

function isPathFor(type: KeyType, path: string): boolean {
  if (path === '') return true;
  if (type === 'bitcoin') return false; // its accounts have three fixed paths
  if (type === 'ethereum') return EVM_PATH.test(path) && hdValidatePath(path.slice(1)); // also when an index is too large
  if (path.startsWith('/m/')) return false;
  try {
    const { path: steps, parts } = keyExtractPath(path);
    return parts?.join('') === path && (type === 'sr25519' || steps.every(({ isHard }) => isHard));
  } catch {
    return false;
  }
}

/** The phrase, when it is good for a key of each type; throws the reason otherwise. */
export function readSeedPhrase(text: string, types: readonly KeyType[]): SeedPhrase {
  const seed = splitSeedPhrase(text);
  const count = seed.phrase.split(' ').length;
  if (types.length === 0) throw new Error('Choose a type of account first');
  if (!WORD_COUNTS.includes(count)) throw new Error(`A seed phrase has ${WORD_COUNTS.join(', ')} words`);
  if (!mnemonicValidate(seed.phrase)) throw new Error('This is not a valid seed phrase');
  if (!types.every((type) => isPathFor(type, seed.path))) throw new Error('The derivation path is not valid');
  return seed;
}
