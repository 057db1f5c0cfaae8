/*
 * Sets up FullSizeSelectModal for picking a single account. The owner supplies the items, the
 * selection and the callback, and controls the sheet through accountSelectorRef.
 */
import type { RefObject } from 'react';
import type { AccountRecord } from '@/components/select-items/chooserRows';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import type { ChooserHandle, ChooserProps } from './Chooser';
import { FullSizeSelectModal } from './FullSizeSelectModal';

export interface AccountSelectorProps<Account extends AccountRecord> extends Pick<
  ChooserProps<Account>,
  | 'items'
  | 'selectedValueMap'
  | 'onSelectItem'
  | 'disabled'
  | 'renderSelected'
  | 'closeModalAfterSelect'
  | 'isShowContent'
  | 'isShowInput'
  | 'renderCustomItem'
  | 'children'
> {
  /**
   * Its current value is null until the chooser is mounted, so calls through it need a null check.
   */
  accountSelectorRef: RefObject<ChooserHandle | null>;
}

export function AccountSelector<Account extends AccountRecord>({
  accountSelectorRef,
  onSelectItem,
  ...props
}: AccountSelectorProps<Account>) {
  // The fixed props follow the spread, so they win over anything of the same name in props.
  return (
    <FullSizeSelectModal
      {...props}
      ref={accountSelectorRef}
      selectModalType="single"
      selectModalItemType="account"
      title={i18n.header.selectAccount}
      placeholder={i18n.placeholder.accountName}
      onSelectItem={(account) => {
        // The keyboard is dismissed before the owner reacts, for example by opening another
        // screen.
        dismissKeyboard();
        onSelectItem?.(account);
      }}
    />
  );
}
