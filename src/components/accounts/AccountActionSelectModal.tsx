/*
 * Wraps the shared select modal as a sheet of action rows that its owner controls. The owner opens
 * it through `accActionRef`, a chosen row goes to `onSelectItem`, and the back button closes the
 * sheet through that same ref.
 */
import type { RefObject } from 'react';
import type { ActionRow } from '@/components/select-modal/ActionSelectItem';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';

export interface AccountActionSelectModalProps {
  items: ActionRow[];
  modalTitle: string;
  onSelectItem: (item: ActionRow) => void;
  /**
   * Null while no sheet is mounted, hence the optional call.
   */
  accActionRef: RefObject<SelectModalHandle | null>;
}

/** A sheet of ways to add an account. */
export const AccountActionSelectModal = ({
  items,
  modalTitle,
  onSelectItem,
  accActionRef,
}: AccountActionSelectModalProps) => (
  <BasicSelectModal
    ref={accActionRef}
    selectModalItemType="select"
    items={items}
    title={modalTitle}
    onSelectItem={onSelectItem}
    onBackButtonPress={() => accActionRef.current?.onCloseModal()}
  />
);
