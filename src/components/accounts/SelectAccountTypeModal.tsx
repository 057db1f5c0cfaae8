/*
 * Lets the user tick account types in a multi-select sheet and hands the chosen key types to the
 * caller on confirm. The ticks live here as a map from key to boolean: a press on a row flips its
 * entry, and the list of selected keys is derived from the map at each render. A change of the
 * sheet's visibility puts the first selection back, so ticks don't carry over from one opening to
 * the next.
 */
import { CheckCircleIcon } from 'phosphor-react-native';
import { useState, type RefObject } from 'react';
import { BITCOIN_TYPE, EVM_ACCOUNT_TYPE, SUBSTRATE_ACCOUNT_TYPE } from '@/base/constants';
import type { KeyType } from '@/base/records/accounts';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import { getSelectedKeys } from '@/components/select-modal/selectionMap';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { i18n } from '@/i18n/i18n';
import { AccountTypeItem, listAccountTypes } from './AccountTypeItem';

/** Bitcoin has no row: its account comes with the others. */
const firstSelection = { [SUBSTRATE_ACCOUNT_TYPE]: true, [EVM_ACCOUNT_TYPE]: true, [BITCOIN_TYPE]: true };

export interface SelectAccountTypeModalProps {
  /**
   * `BITCOIN_TYPE` is among them whichever rows are ticked, as no row can flip it.
   */
  onConfirm: (types: KeyType[]) => void;
  /**
   * The back button closes the sheet through it; while it is null, that press does nothing.
   */
  selectTypeRef: RefObject<SelectModalHandle | null>;
}

/** The kinds of accounts that a new phrase is to make. */
export function SelectAccountTypeModal({ onConfirm, selectTypeRef }: SelectAccountTypeModalProps) {
  const [selection, setSelection] = useState(firstSelection);
  const selected = getSelectedKeys(selection) as KeyType[];
  return (
    <BasicSelectModal
      ref={selectTypeRef}
      selectModalType="multi"
      items={listAccountTypes()}
      title={i18n.header.selectAccType}
      renderCustomItem={(type) => (
        <AccountTypeItem
          type={type}
          isSelected={selection[type.key]}
          onPress={() => setSelection({ ...selection, [type.key]: !selection[type.key] })}
        />
      )}
      applyBtn={{
        label: i18n.common.confirm,
        icon: CheckCircleIcon,
        disabled: selected.length === 0,
        onPressApplyBtn: () => onConfirm(selected),
      }}
      onChangeModalVisible={() => setSelection(firstSelection)}
      onBackButtonPress={() => selectTypeRef.current?.onCloseModal()}
    />
  );
}
