import { QlFullSizeModal } from '@/components/design-system-ui/modal/QlFullSizeModal';
import { AddressBookList } from './AddressBookList';

export interface AddressBookModalProps {
  /** The chain's way to write addresses: they are shown and handed back in it. */
  addressPrefix?: number;
  networkGenesisHash?: string;
  modalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  value?: string;
  onSelect: (address: string) => void;
}

/** The picker of recipients: own accounts, contacts, and the addresses that were used on the chain lately. */
export function AddressBookModal({ modalVisible, setVisible, value = '', onSelect, ...chain }: AddressBookModalProps) {
  const close = () => setVisible(false);
  return (
    <QlFullSizeModal isUseModalV2 modalVisible={modalVisible} setVisible={setVisible} onBackButtonPress={close}>
      <AddressBookList
        {...chain}
        value={value}
        onClose={close}
        onPick={(address) => {
          onSelect(address);
          close();
        }}
      />
    </QlFullSizeModal>
  );
}
