import { useState } from 'react';
import type { ValidatorInfo } from '@/core/messages/records/earning';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { autoSelectValidatorOptimally } from './autoSelectValidatorOptimally';
import { keyOf, type SelectionLimits, toggleTarget } from './selection';

interface SelectionOptions extends SelectionLimits {
  targets: ValidatorInfo[];
  /** Keys of what the account stakes on now. */
  nominated: string[];
  /** Keys of what the form has. */
  applied: string[];
  onSelectItem: (keys: string) => void;
}

/** The choice of targets: what is ticked in the open list counts only once it is applied. */
export function useSelectValidators({ targets, nominated, applied, onSelectItem, ...limits }: SelectionOptions) {
  const [ticked, setTicked] = useState<string[]>();
  const pending = ticked ?? applied;

  const apply = (keys: string[]) => {
    setTicked(undefined);
    onSelectItem(keys.join());
  };

  return {
    changeValidators: pending,
    onChangeSelectedValidator: (key: string) => {
      const next = toggleTarget({ nominated, pending }, key, limits);
      if (next) {
        setTicked(next);
        return;
      }
      toast.hideAll();
      toast.show(i18n.formatString(i18n.stakingScreen.maximumSelectableValidators, limits.maximum));
    },
    onApplyChangeValidators: () => apply(pending),
    onCancelSelectValidator: () => setTicked(undefined),
    resetValidatorSelector: () => apply([]),
    onAutoSelectValidator: () => apply(autoSelectValidatorOptimally(targets, limits.maximum).map(keyOf)),
  };
}
