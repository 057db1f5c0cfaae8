/*
 * Sets up FullSizeSelectModal for picking a single network, with its own title and search hint.
 * The owner's ref also serves the back button, which closes the sheet through it.
 */
import type { RefObject } from 'react';
import type { ChainRecord } from '@/components/select-items/chooserRows';
import { i18n } from '@/i18n/i18n';
import type { ChooserHandle, ChooserProps } from './Chooser';
import { FullSizeSelectModal } from './FullSizeSelectModal';

export interface ChainSelectorProps<Chain extends ChainRecord> extends Pick<
  ChooserProps<Chain>,
  'items' | 'selectedValueMap' | 'onSelectItem' | 'renderSelected' | 'disabled' | 'acceptDefaultValue'
> {
  chainSelectorRef: RefObject<ChooserHandle | null>;
}

export function ChainSelector<Chain extends ChainRecord>({ chainSelectorRef, ...props }: ChainSelectorProps<Chain>) {
  // Back runs the handle's onCloseModal, which counts as a cancel, and does nothing while the ref
  // is empty.
  return (
    <FullSizeSelectModal
      {...props}
      ref={chainSelectorRef}
      selectModalType="single"
      selectModalItemType="chain"
      title={i18n.header.selectNetwork}
      placeholder={i18n.placeholder.searchNetwork}
      onBackButtonPress={() => chainSelectorRef.current?.onCloseModal()}
    />
  );
}
