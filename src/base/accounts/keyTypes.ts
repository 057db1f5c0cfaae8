import { DEFAULT_ACCOUNT_TYPES, EVM_ACCOUNT_TYPE, SUBSTRATE_ACCOUNT_TYPE } from '@/base/constants';
import { ownValue } from '@/base/ownValue';
import type { AccountAuthType, KeyType } from '@/base/records/accounts';

const derivable: readonly string[] = ['ed25519', 'sr25519', 'ecdsa', 'ethereum'];

/** Whether accounts can be derived from one of this key type. */
export const canDerive = (type: string | undefined): boolean => type !== undefined && derivable.includes(type);

const keyTypesOf: Record<AccountAuthType, KeyType[]> = {
  evm: [EVM_ACCOUNT_TYPE],
  substrate: [SUBSTRATE_ACCOUNT_TYPE],
  both: [SUBSTRATE_ACCOUNT_TYPE, EVM_ACCOUNT_TYPE],
};

/** The key types that serve the kinds of accounts a site asks for. */
export function convertKeyTypes(authTypes: AccountAuthType[]): KeyType[] {
  const types = new Set(authTypes.flatMap((authType) => ownValue(keyTypesOf, authType) ?? []));
  return types.size > 0 ? [...types] : [...DEFAULT_ACCOUNT_TYPES];
}
