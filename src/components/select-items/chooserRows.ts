/*
 * Holds the props that the chooser rows share and the one way they answer a press. The record
 * types are narrow picks, so any richer record fits too.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { SelectionMap } from '@/components/select-modal/selectionMap';

/** What the choosers need to know of an account, a token and a chain. */
export type AccountRecord = Pick<WalletAccount, 'address' | 'name'>;
export type TokenRecord = Pick<ChainAsset, 'slug' | 'symbol' | 'name' | 'originChain'>;
export type ChainRecord = Pick<ChainInfo, 'slug' | 'name'>;

export interface ChooserRowProps<Item> {
  item: Item;
  selectedValueMap: SelectionMap;
  onSelectItem?: (item: Item) => void;
  onCloseModal?: () => void;
}

/**
 * The choice is reported before the sheet is asked to close. If `onSelectItem` throws, the sheet
 * isn't asked; a promise isn't awaited.
 */
export function pressRow<Item>({ item, onSelectItem, onCloseModal }: ChooserRowProps<Item>): void {
  onSelectItem?.(item);
  onCloseModal?.();
}
