import type { ComponentType } from 'react';
import type { ChainInfo } from '@/chain-registry/types';
import { _TokenSelectItem } from '@/components/select-items/_TokenSelectItem';
import { AccountSelectItem } from '@/components/select-items/AccountSelectItem';
import { ChainSelectItem } from '@/components/select-items/ChainSelectItem';
import type { AccountRecord, ChainRecord, ChooserRowProps, TokenRecord } from '@/components/select-items/chooserRows';
import { TOKEN_ROW_HEIGHT } from '@/components/select-items/TokenSelectItem';
import { matchesAccount, matchesChain, matchesToken } from './matchItem';

/** How a chooser names, finds and draws its items. */
export interface ItemKind<Item> {
  /** The item's key in the map of selected items. */
  getKey: (item: Item) => string | undefined;
  /** `text` is in lower case. */
  matches: (item: Item, text: string) => boolean;
  Row?: ComponentType<ChooserRowProps<Item>>;
  /** The row with the space below it: a list that knows it need not measure its rows. */
  rowHeight?: number;
}

export const accountKind = {
  getKey: ({ address }: AccountRecord) => address,
  matches: matchesAccount,
  Row: AccountSelectItem,
  rowHeight: 60,
};

export const createTokenKind = (chains: Readonly<Record<string, ChainInfo>>) => ({
  getKey: ({ slug }: TokenRecord) => slug,
  matches: (token: TokenRecord, text: string) => matchesToken(token, text, chains),
  Row: _TokenSelectItem,
  rowHeight: TOKEN_ROW_HEIGHT,
});

export const chainKind = {
  getKey: ({ slug }: ChainRecord) => slug,
  matches: matchesChain,
  Row: ChainSelectItem,
  rowHeight: 60,
};

/** The owner brings rows and search. */
export const ownKind = {
  getKey: (item: unknown) =>
    typeof item === 'object' && item !== null && 'slug' in item && typeof item.slug === 'string'
      ? item.slug
      : undefined,
  matches: () => true,
};
