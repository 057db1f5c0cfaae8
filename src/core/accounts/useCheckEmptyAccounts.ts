import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/store';

type AccountState = RootState['accountState'];

const selectAccountState = (state: RootState): AccountState => state.accountState;
const isEmpty = ({ accounts }: AccountState) => accounts.length === 0;

/** While the engine restarts, its empty list says nothing: only a list that is ready counts. */
const saysTheSame = (next: AccountState, held: AccountState): boolean =>
  !next.isReady || isEmpty(next) === isEmpty(held);

/** Whether the account list is empty. The entry for all accounts counts as an account. */
export const useCheckEmptyAccounts = (): boolean =>
  isEmpty(useSelector(selectAccountState, (held, next) => saysTheSame(next, held)));
