/*
 * Turns `selectModalItemType` into the item kind that tells `Chooser` how to key, search and draw
 * its items, and passes all other props on. The type also narrows the union of props, so each
 * branch knows which fields its items have.
 */
import { useChainInfoMap } from '@/components/design-system-ui/walletState';
import type { AccountRecord, ChainRecord, TokenRecord } from '@/components/select-items/chooserRows';
import { Chooser, type ChooserProps } from './Chooser';
import { accountKind, chainKind, createTokenKind, ownKind } from './itemKinds';

/** The built-in rows and searches are there for items that have their fields. */
export type FullSizeSelectModalProps<Item> =
  | (ChooserProps<Item> & { selectModalItemType?: undefined })
  | (ChooserProps<Item & AccountRecord> & { selectModalItemType: 'account' })
  | (ChooserProps<Item & TokenRecord> & { selectModalItemType: 'token' })
  | (ChooserProps<Item & ChainRecord> & { selectModalItemType: 'chain' });

/** The full-screen chooser of accounts, tokens, chains or anything else. */
export function FullSizeSelectModal<Item>(props: FullSizeSelectModalProps<Item>) {
  // Only tokens need the chain map, but a hook must run on every render, so it is read before the
  // switch.
  const chains = useChainInfoMap();
  switch (props.selectModalItemType) {
    case 'account':
      return <Chooser<Item & AccountRecord> {...props} kind={accountKind} />;
    case 'token':
      return <Chooser<Item & TokenRecord> {...props} kind={createTokenKind(chains)} />;
    case 'chain':
      return <Chooser<Item & ChainRecord> {...props} kind={chainKind} />;
    default:
      return <Chooser {...props} kind={ownKind} />;
  }
}
