import { toggleBalancesVisibility } from '@/core/messages/requests';
import { updateToggleBalance } from '@/core/store/slices/settings';
import { dispatch } from '@/core/store/store';

/** Hides or shows all figures at once. The engine keeps the choice; its next settings put right what it didn't take. */
export function toggleBalances(): void {
  dispatch(updateToggleBalance());
  toggleBalancesVisibility().catch(() => undefined);
}
