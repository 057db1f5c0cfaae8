import { useState } from 'react';
import type { ValidatorInfo } from '@/core/messages/records/earning';
import type { toast } from '@/core/toast/toast';
import { getValidatorKey } from '@/earning/rules/validatorKeys';
import { i18n } from '@/i18n/i18n';
import { autoSelectValidatorOptimally } from './autoSelectValidatorOptimally';
import { noSelection, splitKeys, toggleTarget } from './selection';

const keyOf = ({ address, identity }: ValidatorInfo) => getValidatorKey(address, identity);

/** The choice of targets: what is ticked counts only once it is applied. */
export function useSelectValidators(
  targets: ValidatorInfo[],
  maximum: number,
  onSelectItem: (keys: string) => void,
  isSingle: boolean,
  onClose?: () => void,
  toaster?: Pick<typeof toast, 'hideAll' | 'show'>,
) {
  const [selection, setSelection] = useState(noSelection);

  const onChangeSelectedValidator = (key: string) => {
    const pending = toggleTarget(selection, key, { maximum, isSingle });
    if (pending) {
      setSelection({ ...selection, pending });
      return;
    }
    toaster?.hideAll();
    toaster?.show(i18n.formatString(i18n.stakingScreen.maximumSelectableValidators, maximum));
  };

  const apply = (keys: string[]) => {
    setSelection({ ...selection, applied: keys, pending: keys });
    onSelectItem(keys.join());
    onClose?.();
  };

  return {
    changeValidators: selection.pending,
    onChangeSelectedValidator,
    onApplyChangeValidators: () => apply(selection.pending),
    onCancelSelectValidator: () => {
      setSelection({ ...selection, pending: selection.applied });
      onClose?.();
    },
    onInitValidators: (nominatedKeys: string, selectedKeys: string) => {
      const keys = splitKeys(selectedKeys);
      setSelection({ nominated: splitKeys(nominatedKeys), applied: keys, pending: keys });
    },
    resetValidatorSelector: () => {
      setSelection({ ...selection, applied: [], pending: [] });
      onSelectItem('');
    },
    onAutoSelectValidator: () => apply(autoSelectValidatorOptimally(targets, maximum).map(keyOf)),
  };
}
