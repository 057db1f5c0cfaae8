import { BITCOIN_TYPE, SUBSTRATE_ACCOUNT_TYPE } from '@/base/constants';
import type { KeyType } from '@/base/records/accounts';
import { useGetDefaultAccountName } from '@/core/accounts/useGetDefaultAccountName';
import type { ScreenProps } from '@/core/navigation/routes';
import { PhraseCreation } from './PhraseCreation';
import { SilentCreation } from './SilentCreation';

const isOnly = (keyTypes: KeyType[], type: KeyType) => keyTypes.length === 1 && keyTypes[0] === type;

/** Makes new accounts. The one Halvern account needs no phrase; all others show theirs first. */
export function CreateAccount({ route }: ScreenProps<'CreateAccount'>) {
  const { keyTypes = [SUBSTRATE_ACCOUNT_TYPE], isBack = false } = route.params ?? {};
  const name = useGetDefaultAccountName(keyTypes);
  return isOnly(keyTypes, SUBSTRATE_ACCOUNT_TYPE) ? (
    <SilentCreation name={name} isBack={isBack} />
  ) : (
    <PhraseCreation name={name} keyTypes={keyTypes} isBitcoin={isOnly(keyTypes, BITCOIN_TYPE)} isBack={isBack} />
  );
}
