/*
 * Pairs two selectors, one for the chain and one for the token standard, each opened from its own
 * field. Both choices live in the owner: a selection is reported upwards and comes back as `chain`
 * or `type`. The list of standards comes from the owner too, so it can change with the chain.
 */
import { useRef } from 'react';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { ChainSelector } from '@/components/choosers/ChainSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { NetworkField } from '@/components/fields/NetworkField';
import { TokenTypeSelectField } from '@/components/fields/TokenTypeSelectField';
import { TokenTypeSelector } from '@/components/select-items/TokenTypeSelector';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';

/**
 * `Type` ties the list, the current value and the callback together: `onSelectType` can report
 * only a value of the kind that `types` offers.
 */
export interface ContractPlaceFieldsProps<Type extends string> {
  chains: ChainInfoMap;
  /** Slug; "" for none. */
  chain: string;
  onSelectChain: (chain: ChainInfo) => void;
  networkLabel: string;
  networkPlaceholder: string;
  /** The standards that the chain has contracts of. */
  types: { label: string; value: Type }[];
  type: Type | '';
  onSelectType: (type: Type) => void;
}

/** Where a contract is, and which standard it follows. */
export function ContractPlaceFields<Type extends string>({
  chains,
  chain,
  onSelectChain,
  networkLabel,
  networkPlaceholder,
  types,
  type,
  onSelectType,
}: ContractPlaceFieldsProps<Type>) {
  const chainSelector = useRef<ChooserHandle>(null);
  const typeSelector = useRef<SelectModalHandle>(null);
  // The chosen slug or type becomes the one key of its selection map, which marks it in the list.
  // Without any standards to offer, the second selector is disabled.
  return (
    <>
      <ChainSelector
        chainSelectorRef={chainSelector}
        items={Object.values(chains)}
        selectedValueMap={{ [chain]: true }}
        onSelectItem={onSelectChain}
        renderSelected={() => (
          <NetworkField networkKey={chain} label={networkLabel} placeholder={networkPlaceholder} showIcon />
        )}
      />
      <TokenTypeSelector
        tokenTypeRef={typeSelector}
        items={types}
        selectedValueMap={{ [type]: true }}
        disabled={types.length === 0}
        onSelectItem={({ value }) => {
          // The choice is reported first, then the sheet is closed through its handle.
          onSelectType(value);
          typeSelector.current?.onCloseModal();
        }}
        renderSelected={() => <TokenTypeSelectField value={type} showIcon />}
      />
    </>
  );
}
