/*
 * Lists the two kinds of account a user can tick and draws one of them as a selectable row with
 * its chain's logo. The list is a function, so its labels are read from `i18n` at each call.
 */
import { EVM_ACCOUNT_TYPE, SUBSTRATE_ACCOUNT_TYPE } from '@/base/constants';
import { Logo, SelectItem } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';

export const listAccountTypes = () => [
  { key: SUBSTRATE_ACCOUNT_TYPE, label: i18n.createAccount.polkadot, chain: 'polkadot' } as const,
  { key: EVM_ACCOUNT_TYPE, label: i18n.createAccount.ethereum, chain: 'ethereum' } as const,
];

export interface AccountTypeItemProps {
  type: ReturnType<typeof listAccountTypes>[number];
  isSelected: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A kind of account to tick. */
export const AccountTypeItem = ({ type: { label, chain }, ...itemProps }: AccountTypeItemProps) => (
  <SelectItem
    label={label}
    leftItemIcon={<Logo size={28} network={chain} shape="circle" />}
    showUnselect
    {...itemProps}
  />
);
