/*
 * Holds the address and the chain that the history screen is set to. Both start from the
 * parameters if given, or else from the current account, and are set afresh when the current
 * account changes. In between, the two setters change one of them and leave the other.
 */
import { useState } from 'react';
import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import type { WalletAccount } from '@/base/records/accounts';
import { useAppSelector } from '@/core/store/store';
import { BITCOIN_TEST, HALVERN } from './chainChoice';

function getSelectedAddress(accounts: WalletAccount[], currentAddress: string): string {
  // Without accounts there is nothing to select. A current address that stands for one account is
  // taken as it is.
  if (accounts.length === 0 || !isAccountAll(currentAddress)) return accounts.length === 0 ? '' : currentAddress;
  // The entry for all accounts has no single history, so the first real account stands in for it.
  return accounts.find(({ address }) => !isAccountAll(address))?.address ?? '';
}

function getDefaultChainForAddress(address: string): string {
  // An EVM account's chain depends on the network mode.
  if (!address || isEthereumAddress(address)) return '';
  // Whatever is neither empty, Ethereum nor Bitcoin counts as an address for HALVERN.
  return isBitcoinAddress(address) ? BITCOIN_TEST : HALVERN;
}

/** Whose history is shown, and of which chain. It follows the current account when that becomes another. */
export function useHistorySelection(chainParam?: string, addressParam?: string) {
  const { accounts, currentAccount } = useAppSelector(({ accountState }) => accountState);
  const currentAddress = currentAccount?.address ?? '';
  // A chain passed in wins over the default of the address.
  const select = (address: string) => ({ address, chain: chainParam || getDefaultChainForAddress(address) });
  const [selection, setSelection] = useState(() =>
    select(addressParam || getSelectedAddress(accounts, currentAddress)),
  );
  const [lastAddress, setLastAddress] = useState(currentAddress);
  // Setting state while rendering makes React render again before anything is drawn, so the old
  // account's selection isn't seen. The comparison ends the loop.
  if (lastAddress !== currentAddress) {
    setLastAddress(currentAddress);
    setSelection(currentAddress ? select(getSelectedAddress(accounts, currentAddress)) : { address: '', chain: '' });
  }
  return {
    selectedAddress: selection.address,
    setSelectedAddress: (address: string) => setSelection((old) => ({ ...old, address })),
    selectedChain: selection.chain,
    setSelectedChain: (chain: string) => setSelection((old) => ({ ...old, chain })),
  };
}
