import type { ComponentType } from 'react';
import { ownValue } from '@/base/ownValue';
import type { ChainInfo } from '@/chain-registry/types';
import { _TokenSelectItem } from '@/components/select-items/_TokenSelectItem';
import { AccountSelectItem } from '@/components/select-items/AccountSelectItem';
import { ChainSelectItem } from '@/components/select-items/ChainSelectItem';
import type { AccountRecord, ChainRecord, ChooserRowProps, TokenRecord } from '@/components/select-items/chooserRows';
import { TOKEN_ROW_HEIGHT } from '@/components/select-items/TokenSelectItem';
import { createSearch } from './createSearch';

/** How a chooser names, finds and draws its items. */
export interface ItemKind<Item> {
  /** The item's key in the map of selected items. */
  getKey: (item: Item) => string | undefined;
  /** Without it typing doesn't narrow the list. */
  search?: (items: Item[], searchText: string) => Item[];
  Row?: ComponentType<ChooserRowProps<Item>>;
  /** The row with the space below it: a list that knows it need not measure its rows. */
  rowHeight?: number;
}

export const accountKind = {
  getKey: ({ address }: AccountRecord) => address,
  search: createSearch(({ name, address }: AccountRecord) => [name, address]),
  Row: AccountSelectItem,
  rowHeight: 60,
};

export const createTokenKind = (chains: Readonly<Record<string, ChainInfo>>) => ({
  getKey: ({ slug }: TokenRecord) => slug,
  /** A part of a chain's name finds all tokens of that chain. */
  search: createSearch(({ symbol, originChain }: TokenRecord) => [symbol, ownValue(chains, originChain)?.name]),
  Row: _TokenSelectItem,
  rowHeight: TOKEN_ROW_HEIGHT,
});

export const chainKind = {
  getKey: ({ slug }: ChainRecord) => slug,
  search: createSearch(({ name }: ChainRecord) => [name]),
  Row: ChainSelectItem,
  rowHeight: 60,
};

/** The owner brings rows and search. */
export const ownKind = {
  getKey: (item: unknown) =>
    typeof item === 'object' && item !== null && 'slug' in item && typeof item.slug === 'string'
      ? item.slug
      : undefined,
};
