import type { en } from './texts/en';

type English = typeof en;

/** The texts that every language holds: all that screens can read. */
export type StringTable = Omit<English, 'referral' | 'emptyScreen'> & {
  emptyScreen: Omit<English['emptyScreen'], 'importNetworkExplanation'>;
};

/** A language beside English. The compiler names every key that is missing or misspelt. */
export type Translation = StringTable & { buttonTitles: { enterAstarPortal: string } };
