import { ReceiveModal } from './ReceiveModal';
import { SelectAccAndTokenModal } from './SelectAccAndTokenModal';
import type { Receive } from './useReceiveQR';

/** What the button "Receive" opens, one after the other. */
export const ReceiveDialogs = ({ receive }: { receive: Receive }) => (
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
