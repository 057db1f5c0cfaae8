import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { useSelector } from 'react-redux';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import type { KitState } from '@/components/design-system-ui/walletState';
import { findContactByAddress } from '@/core/accounts/findContactByAddress';
import { saveRecentAccountId } from '@/core/messages/requests';
import { isNotedAsRecent, settleAddress, type KnownAddress, type TargetChain } from './addressRules';
import { hasDomains, lookUpDomain, type DomainRecord } from './lookUpDomain';

/** Without the chains where a contact was used: the field's own note of a recent address changes them. */
const contentOf = (known: KnownAddress | null) => JSON.stringify({ ...known, recentChainSlugs: undefined });

/** The account or contact with an address. It stays the same object when the store delivers the same content again. */
const useKnownAddress = (address: string): KnownAddress | null =>
  useSelector(
    ({ accountState: { accounts, contacts } }: KitState) =>
      findContactByAddress(accounts, address) ?? findContactByAddress(contacts, address),
    (known, newKnown) => contentOf(known) === contentOf(newKnown),
  );

export interface AddressTextOptions extends TargetChain {
  value: string;
  keepsText: boolean;
  saveAddress: boolean;
  onChangeText?: (text: string) => void;
  reValidate?: () => void;
  input: RefObject<TextInputInstance | null>;
}

/**
 * The field's text and the name behind it. The field changes its text by itself, too: a name gives way to its address,
 * and the address of a known account to the chain's way to write it.
 */
export function useAddressText(options: AddressTextOptions) {
  const { value, chain, addressPrefix, networkGenesisHash, keepsText, saveAddress, onChangeText, reValidate, input } =
    options;
  const known = useKnownAddress(value);
  const [domain, setDomain] = useState<DomainRecord>();
  /** The text last reported to the caller; the screen may not show it yet. */
  const newestText = useRef<string>(undefined);

  const changeText = (text: string) => {
    newestText.current = text.trim();
    onChangeText?.(newestText.current);
  };
  const replaceText = (text: string) => {
    changeText(text);
    if (reValidate && !input.current?.isFocused()) {
      reValidate();
    } else {
      input.current?.blur();
    }
  };

  const settle = useEffectEvent((text: string) => (known ? replaceText : changeText)(text));
  // Before anything else can be typed, which a later effect would replace with the older text.
  useLayoutEffect(() => {
    const text = keepsText ? null : settleAddress(value, known, { chain, addressPrefix, networkGenesisHash });
    if (text !== null) settle(text);
  }, [value, known, chain, addressPrefix, networkGenesisHash, keepsText]);

  const isNoted =
    saveAddress && onChangeText !== undefined && isNotedAsRecent(value, keepsText ? undefined : addressPrefix);
  useEffect(() => {
    if (isNoted) saveRecentAccountId(value, chain).catch(() => undefined);
  }, [isNoted, value, chain]);

  const applyDomain = useEffectEvent((found: DomainRecord) => {
    setDomain(found);
    if (found.address !== value) replaceText(found.address);
  });
  useEffect(() => {
    if (!value || !hasDomains(chain)) return undefined;
    const textBefore = newestText.current;
    let isOnScreen = true;
    const apply = (found: DomainRecord | null) => {
      // An answer that took a newer text's place would send money to the wrong address.
      if (found && isOnScreen && newestText.current === textBefore) applyDomain(found);
    };
    lookUpDomain(chain, value).then(apply, () => undefined);
    return () => {
      isOnScreen = false;
    };
  }, [chain, value]);

  const isNamed = domain !== undefined && domain.chain === chain && isSameAddress(domain.address, value);
  return { changeText, name: known?.name || (isNamed ? domain.name : undefined) };
}
