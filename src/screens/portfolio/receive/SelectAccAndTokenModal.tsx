/*
 * Nests the token chooser inside the account chooser and hands both the items, refs and callbacks
 * it gets from its parent. Neither is set to close after a selection, so whoever handles the
 * choice must close them through the refs.
 */
import type { RefObject } from 'react';
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainAsset } from '@/chain-registry/types';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { TokenSelector } from '@/components/choosers/TokenSelector';
import type { SelectionMap } from '@/components/select-modal/selectionMap';
import { useAppSelector } from '@/core/store/store';

export interface SelectAccAndTokenModalProps {
  accountItems: WalletAccount[];
  tokenItems: ChainAsset[];
  /**
   * The caller owns both refs and moves between the steps with them; they are null until the
   * choosers are mounted.
   */
  accountRef: RefObject<ChooserHandle | null>;
  tokenRef: RefObject<ChooserHandle | null>;
  openSelectAccount: (account: WalletAccount) => void;
  openSelectToken: (asset: ChainAsset) => void;
  selectedValueMap: SelectionMap;
}

/**
 * Kept outside the component so that each render passes the same object.
 */
const noneSelected = {};

/** The chooser of tokens, above that of accounts when all accounts are shown. */
export function SelectAccAndTokenModal({
  accountItems,
  tokenItems,
  accountRef,
  tokenRef,
  openSelectAccount,
  openSelectToken,
  selectedValueMap,
}: SelectAccAndTokenModalProps) {
  // For a single account the outer chooser is still rendered, as the token chooser lives inside
  // it.
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  return (
    <AccountSelector
      accountSelectorRef={accountRef}
      items={accountItems}
      selectedValueMap={selectedValueMap}
      onSelectItem={openSelectAccount}
      closeModalAfterSelect={false}
      isShowInput={false}
      isShowContent={isAllAccount}
    >
      <TokenSelector
        tokenSelectorRef={tokenRef}
        items={tokenItems}
        selectedValueMap={noneSelected}
        onSelectItem={openSelectToken}
        closeModalAfterSelect={false}
        isShowInput={false}
        onCloseAccountSelector={() => accountRef.current?.onCloseModal()}
      />
    </AccountSelector>
  );
}
