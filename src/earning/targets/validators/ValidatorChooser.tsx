import { CheckCircleIcon } from 'phosphor-react-native';
import { useImperativeHandle, type Ref } from 'react';
import { ownValue } from '@/base/ownValue';
import { _getChainSubstrateAddressPrefix } from '@/chain-registry/chains';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import type { NominationInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { getTargetWord, getValidatorLabel } from '@/earning/rules/targets';
import type { ValidatorDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';
import { SortingSheet, type SortOption } from '../SortingSheet';
import { useTargetDetails } from '../useTargetDetails';
import { useTargetList } from '../useTargetList';
import { getNominatedKeys, hasTarget, keepListed, keyOf, splitKeys } from './selection';
import { sortValidators, ValidatorSortKey } from './sortValidators';
import { StakingValidatorItem } from './StakingValidatorItem';
import { useSelectValidators } from './useSelectValidators';
import { ValidatorSelectorDetailModal } from './ValidatorSelectorDetailModal';
import { ValidatorSelectorField } from './ValidatorSelectorField';

export interface ValidatorSelectorHandle {
  onOpenModal: () => void;
  resetValue: () => void;
}

export interface ValidatorChooserProps {
  ref?: Ref<ValidatorSelectorHandle>;
  targets: ValidatorDataType[];
  chain: string;
  /** What the account stakes on now. */
  nominations: NominationInfo[];
  maximum: number;
  isSingleSelect?: boolean;
  isLoading: boolean;
  /** The keys of the chosen targets. */
  selectedValidator: string;
  disabled: boolean;
  onReload: (isForced: true) => void;
  onSelectItem: (keys: string) => void;
}

const searchTargets = createSearch(({ address, identity }: ValidatorDataType) => [address, identity]);

function getApplyLabel(chain: string, count: number): string {
  const { applyDApp, applyDApps, applyValidator, applyValidators, applyCollator, applyCollators } = i18n.buttonTitles;
  const labels = {
    dApp: [applyDApp, applyDApps],
    Validator: [applyValidator, applyValidators],
    Collator: [applyCollator, applyCollators],
  } as const;
  const [one, several] = labels[getValidatorLabel(chain)];
  return i18n.formatString(count > 1 ? several : one, count);
}

/** The field of the chosen targets, and the list in which others are chosen. */
export function ValidatorChooser({
  ref,
  targets,
  chain,
  nominations,
  maximum,
  isSingleSelect = false,
  isLoading,
  selectedValidator,
  disabled,
  onReload,
  onSelectItem,
}: ValidatorChooserProps) {
  const { chooserRef, sortKey, resetSorting, sortingProps, listProps } = useTargetList<ValidatorSortKey>({
    chain,
    defaultKey: ValidatorSortKey.DEFAULT,
    isEmpty: targets.length === 0,
    onReload,
  });
  const { showDetails, ...details } = useTargetDetails<ValidatorDataType>();
  const networkPrefix = useAppSelector(({ chainStore }) =>
    _getChainSubstrateAddressPrefix(ownValue(chainStore.chainInfoMap, chain)),
  );
  const nominated = getNominatedKeys(nominations);
  const applied = keepListed(splitKeys(selectedValidator), targets);
  const isSingle = isSingleSelect || !isInStakingGroup('relay', chain);
  const selection = useSelectValidators({ targets, nominated, applied, maximum, isSingle, onSelectItem });
  const selectedKeys = selection.changeValidators;

  const open = () => chooserRef.current?.onOpenModal();
  useImperativeHandle(ref, () => ({ onOpenModal: open, resetValue: selection.resetValidatorSelector }));

  const { lowestCommission, highestReturn, nomination, lowestActiveStake } = i18n.stakingScreen;
  const sortOptions: (SortOption<ValidatorSortKey> & { isOffered?: boolean })[] = [
    { value: ValidatorSortKey.COMMISSION, label: lowestCommission, desc: false },
    {
      value: ValidatorSortKey.RETURN,
      label: highestReturn,
      desc: true,
      isOffered: targets[0]?.expectedReturn !== undefined,
    },
    { value: ValidatorSortKey.NOMINATING, label: nomination, desc: true, isOffered: nominations.length > 0 },
    { value: ValidatorSortKey.MIN_STAKE, label: lowestActiveStake, desc: false },
  ];
  const title = i18n.formatString(i18n.common.selectStakingValidator, getTargetWord(chain));

  return (
    <FullSizeSelectModal
      {...listProps}
      ref={chooserRef}
      selectModalType="multi"
      title={title}
      placeholder={title}
      items={sortValidators(targets, sortKey, nominated)}
      selectedValueMap={{}}
      disabled={disabled}
      onCloseModal={() => {
        resetSorting();
        selection.onCancelSelectValidator();
      }}
      searchFunc={searchTargets}
      renderCustomItem={({ item }) => (
        <StakingValidatorItem
          validatorInfo={item}
          isNominated={hasTarget(nominated, keyOf(item))}
          isSelected={hasTarget(selectedKeys, keyOf(item))}
          onPress={selection.onChangeSelectedValidator}
          onPressRightButton={() => showDetails(item)}
        />
      )}
      renderSelected={() => (
        <ValidatorSelectorField
          label={title}
          placeholder={title}
          value={applied.join()}
          loading={isLoading}
          onPressBookBtn={open}
        />
      )}
      applyBtn={{
        label: getApplyLabel(chain, selectedKeys.length),
        icon: CheckCircleIcon,
        applyBtnDisabled: selectedKeys.length === 0,
        onPressApplyBtn: () => {
          chooserRef.current?.closeModal();
          selection.onApplyChangeValidators();
        },
      }}
    >
      <SortingSheet {...sortingProps} options={sortOptions.filter(({ isOffered = true }) => isOffered)} />
      <ValidatorSelectorDetailModal {...details} networkPrefix={networkPrefix} chain={chain} />
    </FullSizeSelectModal>
  );
}
