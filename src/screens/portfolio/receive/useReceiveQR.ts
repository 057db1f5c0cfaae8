/*
 * Holds the state of the receive flow and the handlers that move it along. Opening leads to the
 * account chooser, the token chooser or straight to the address; a chosen account leads on to its
 * tokens, and a chosen token to the QR modal. The choosers are driven through refs, so they must
 * be mounted before a handler runs.
 */
import { useRef, useState } from 'react';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import { findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainAsset } from '@/chain-registry/types';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { useChainAssets } from '@/core/assets/useChainAssets';
import { isAddressOfChain } from '@/core/chains/addressKind';
import { useAppSelector } from '@/core/store/store';
import { getReceiveAssets } from './getReceiveAssets';
import { getReceivers } from './getReceivers';

/**
 * Leads from the button "Receive" to an address on one chain: by a choice of account, when all are shown, and one of
 * token, unless only one is left. A token group narrows both.
 */
export default function useReceiveQR(tokenGroupSlug?: string) {
  const { accounts, currentAccount, isAllAccount } = useAppSelector(({ accountState }) => accountState);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const { chainAssetRegistry } = useChainAssets();

  const accountRef = useRef<ChooserHandle>(null);
  const tokenRef = useRef<ChooserHandle>(null);
  const [isQrModalVisible, setIsQrModalVisible] = useState(false);
  const [tokenSelectorItems, setTokenSelectorItems] = useState<ChainAsset[]>([]);
  const [selectedNetwork, selectNetwork] = useState<string>();
  const [chosenAddress, chooseAddress] = useState<string>();
  // A chosen address counts just while all accounts are shown; otherwise the current account
  // decides.
  const selectedAccount = isAllAccount ? chosenAddress : currentAccount?.address;

  const startOver = () => {
    chooseAddress(undefined);
    selectNetwork(undefined);
  };
  const setQrModalVisible = (isVisible: boolean) => {
    setIsQrModalVisible(isVisible);
    if (!isVisible) startOver();
  };
  // The choosers do not close on a selection, so both are closed here before the QR modal appears.
  const showAddress = (chainSlug: string) => {
    selectNetwork(chainSlug);
    tokenRef.current?.onCloseModal();
    accountRef.current?.onCloseModal();
    setIsQrModalVisible(true);
  };
  const askForToken = (account: WalletAccount) => {
    const assets = getReceiveAssets(account, chainAssetRegistry, chainInfoMap, tokenGroupSlug);
    const [firstAsset, ...otherAssets] = assets;
    setTokenSelectorItems(assets);
    // The shortcut needs a token group: with one, a lone DOT leads straight to 'polkadot'. Without
    // a group, or with nothing to offer, the chooser opens.
    if (tokenGroupSlug && firstAsset && otherAssets.length === 0) {
      showAddress(firstAsset.originChain);
    } else {
      tokenRef.current?.onOpenModal();
    }
  };

  const onOpenReceive = () => {
    // Needed here too, since a flow left at the token chooser never passes through
    // setQrModalVisible.
    startOver();
    if (!currentAccount) return;
    if (isAccountAll(currentAccount.address)) {
      accountRef.current?.onOpenModal();
      return;
    }
    // An account bound to a chain skips the choice of token, provided its address is of that
    // chain's kind.
    const boundChain = findNetworkJsonByGenesisHash(chainInfoMap, currentAccount.originGenesisHash);
    if (boundChain && isAddressOfChain(currentAccount.address, boundChain)) {
      showAddress(boundChain.slug);
    } else {
      askForToken(currentAccount);
    }
  };

  const accountSelectorItems = isAllAccount
    ? getReceivers(accounts, chainAssetRegistry, chainInfoMap, tokenGroupSlug)
    : [];
  return {
    isQrModalVisible,
    setQrModalVisible,
    onOpenReceive,
    // The account is handed on directly, because the state set here is not readable until the next
    // render.
    openSelectAccount: (account: WalletAccount) => {
      chooseAddress(account.address);
      askForToken(account);
    },
    openSelectToken: ({ originChain }: ChainAsset) => showAddress(originChain),
    selectedAccount,
    selectedNetwork,
    accountSelectorItems,
    tokenSelectorItems,
    selectedAccountMap: Object.fromEntries(
      accountSelectorItems.map(({ address }) => [address, address === selectedAccount]),
    ),
    accountRef,
    tokenRef,
  };
}
