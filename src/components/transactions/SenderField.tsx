import { useRef } from 'react';
import type { WalletAccount } from '@/base/records/accounts';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { AccountSelectField } from '@/components/fields/AccountSelectField';
import { i18n } from '@/i18n/i18n';

export interface SenderFieldProps {
  senders: WalletAccount[];
  address: string;
  name: string;
  label?: string;
  disabled: boolean;
  onSelect: (address: string) => void;
}

/** Who pays, and a list of those who could. */
export function SenderField({
  senders,
  address,
  name,
  label = i18n.inputLabel.sendFrom,
  disabled,
  onSelect,
}: SenderFieldProps) {
  const selector = useRef<ChooserHandle>(null);
  return (
    <AccountSelector
      accountSelectorRef={selector}
      items={senders}
      selectedValueMap={{ [address]: true }}
      onSelectItem={(account) => onSelect(account.address)}
      disabled={disabled}
      renderSelected={() => (
        <AccountSelectField
          label={label}
          value={address}
          accountName={name}
          outerStyle={{ marginBottom: 0 }}
          showIcon
        />
      )}
    />
  );
}
