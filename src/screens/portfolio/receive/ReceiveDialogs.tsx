import { useImperativeHandle, type Ref } from 'react';
import { ReceiveModal } from './ReceiveModal';
import { SelectAccAndTokenModal } from './SelectAccAndTokenModal';
import useReceiveQR from './useReceiveQR';

export interface ReceiveHandle {
  open: () => void;
}

interface ReceiveDialogsProps {
  ref: Ref<ReceiveHandle>;
  /** Offers the tokens of this group alone. */
  tokenGroupSlug?: string;
}

/** What the button "Receive" opens, one after the other. Their steps are kept here: the screen beneath stays as it is. */
export function ReceiveDialogs({ ref, tokenGroupSlug }: ReceiveDialogsProps) {
  const receive = useReceiveQR(tokenGroupSlug);
  useImperativeHandle(ref, () => ({ open: receive.onOpenReceive }));
  return (
    <>
      <SelectAccAndTokenModal
        accountItems={receive.accountSelectorItems}
        tokenItems={receive.tokenSelectorItems}
        accountRef={receive.accountRef}
        tokenRef={receive.tokenRef}
        openSelectAccount={receive.openSelectAccount}
        openSelectToken={receive.openSelectToken}
        selectedValueMap={receive.selectedAccountMap}
      />
      <ReceiveModal
        modalVisible={receive.isQrModalVisible}
        setModalVisible={receive.setQrModalVisible}
        address={receive.selectedAccount}
        selectedNetwork={receive.selectedNetwork}
      />
    </>
  );
}
