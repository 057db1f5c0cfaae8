/*
 * Fits a token record to `TokenSelectItem`, adding the chain's name from the wallet's state. The
 * logo is looked up by the slug in lower case, the selection by the slug as it stands.
 */
import { ownValue } from '@/base/ownValue';
import { useChainInfoMap } from '@/components/design-system-ui/walletState';
import { isSelected } from '@/components/select-modal/selectionMap';
import { pressRow, type ChooserRowProps, type TokenRecord } from './chooserRows';
import { TokenSelectItem } from './TokenSelectItem';

export function _TokenSelectItem<Token extends TokenRecord>(props: ChooserRowProps<Token>) {
  const { item, selectedValueMap } = props;
  // A token whose chain isn't in this map still gets its row, with an empty chain name.
  const chains = useChainInfoMap();
  return (
    <TokenSelectItem
      symbol={item.symbol}
      name={item.name}
      chain={ownValue(chains, item.originChain)?.name ?? ''}
      logoKey={item.slug.toLowerCase()}
      subLogoKey={item.originChain}
      isSelected={isSelected(selectedValueMap, item.slug)}
      onSelectNetwork={() => pressRow(props)}
    />
  );
}
