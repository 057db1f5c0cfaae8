/*
 * Shows the sheets for creating, importing and attaching accounts, and turns the chosen row into a
 * navigation. The owner opens those three through the refs it passes in; the sheet of account
 * types has its ref here and opens only from the create sheet. Most choices go through `leave`,
 * which closes a sheet and navigates once it is gone.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, type RefObject } from 'react';
import { ownValue } from '@/base/ownValue';
import type { ActionRow } from '@/components/select-modal/ActionSelectItem';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { AccountActionSelectModal } from './AccountActionSelectModal';
import {
  attachRoutes,
  createdTypes,
  importChoices,
  importRoutes,
  listAttachChoices,
  listCreateChoices,
} from './accountChoices';
import { SelectAccountTypeModal } from './SelectAccountTypeModal';

/** In ms: the sheet has left the screen by then. */
const SHEET_DELAY = 300;

type Sheet = RefObject<SelectModalHandle | null>;

export interface AccountCreationAreaProps {
  /** For a new phrase the user first picks the kinds of its accounts. */
  allowToShowSelectType?: boolean;
  createAccountRef: Sheet;
  importAccountRef: Sheet;
  attachAccountRef: Sheet;
}

/** The sheets from which a user makes, imports or attaches an account. The owner opens them. */
export function AccountCreationArea({
  allowToShowSelectType = false,
  createAccountRef,
  importAccountRef,
  attachAccountRef,
}: AccountCreationAreaProps) {
  const navigation = useNavigation();
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const typeSheet: Sheet = useRef(null);

  // Closes first and runs `open` 300 ms later, so the next screen does not arrive while the sheet
  // is still showing.
  const leave = (sheet: Sheet, open: () => void) => {
    sheet.current?.onCloseModal();
    setTimeout(open, SHEET_DELAY);
  };

  const create = ({ key }: ActionRow) => {
    const keyTypes = ownValue(createdTypes, key);
    // Rows with fixed key types are settled first. Of the rest, any key other than "createAcc"
    // means deriving, so a new row without an entry in `createdTypes` would land on that screen.
    if (keyTypes) {
      leave(createAccountRef, () => navigation.navigate('CreateAccount', { keyTypes }));
    } else if (key !== 'createAcc') {
      createAccountRef.current?.onCloseModal();
      navigation.navigate('DeriveAccount');
    } else if (allowToShowSelectType) {
      // The create sheet stays open beneath this one; confirming the types closes both.
      typeSheet.current?.onOpenModal();
    } else {
      leave(createAccountRef, () => navigation.navigate('CreateAccount', {}));
    }
  };

  const attach = ({ key }: ActionRow) => {
    if (key === 'ledger') {
      // Removes earlier toasts, so repeated taps do not pile up messages. The attach sheet stays
      // open for another choice.
      toast.hideAll();
      toast.show(i18n.notificationMessage.comingSoon);
    } else {
      // A key without a route of its own falls back to the read-only screen.
      leave(attachAccountRef, () => navigation.navigate(ownValue(attachRoutes, key) ?? 'AttachReadOnly'));
    }
  };

  return (
    <>
      <AccountActionSelectModal
        accActionRef={createAccountRef}
        modalTitle={i18n.header.createNewAcc}
        items={listCreateChoices(accounts)}
        onSelectItem={create}
      />
      <SelectAccountTypeModal
        selectTypeRef={typeSheet}
        onConfirm={(keyTypes) => {
          // `leave` closes only the sheet it is given, so the create sheet underneath is closed
          // here. Both close together, and the one delay covers them.
          createAccountRef.current?.onCloseModal();
          leave(typeSheet, () => navigation.navigate('CreateAccount', { keyTypes }));
        }}
      />
      <AccountActionSelectModal
        accActionRef={importAccountRef}
        modalTitle="Import a Wallet"
        items={importChoices}
        onSelectItem={({ key }) =>
          leave(importAccountRef, () => navigation.navigate(ownValue(importRoutes, key) ?? 'ImportQrCode'))
        }
      />
      <AccountActionSelectModal
        accActionRef={attachAccountRef}
        modalTitle="Connect a Hardware Device"
        items={listAttachChoices()}
        onSelectItem={attach}
      />
    </>
  );
}
