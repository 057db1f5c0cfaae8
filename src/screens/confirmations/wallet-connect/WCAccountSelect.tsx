import { CheckCircleIcon, DotsThreeIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { View } from 'react-native';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { ALL_ACCOUNT_KEY } from '@/base/constants';
import type { WalletAccount } from '@/base/records/accounts';
import { WALLET_CONNECT_EIP155_NAMESPACE, type WalletConnectNamespace } from '@/chain-registry/walletConnectChains';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Icon } from '@/components/design-system-ui';
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import { FieldRow } from '@/components/fields/FieldRow';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { SiteAccountRow } from '@/components/site/SiteAccountRow';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface WCAccountSelectProps {
  namespace: WalletConnectNamespace;
  availableAccounts: WalletAccount[];
  selectedAccounts: readonly string[];
  appliedAccounts: readonly string[];
  /** Chosen in a sheet, and applied with its button; else in place and at once. */
  useModal: boolean;
  onSelectAccount: (address: string, applyNow: boolean) => void;
  onApply: () => void;
  onCancel: () => void;
}

const isAmong = (addresses: readonly string[], address: string) =>
  addresses.some((other) => isSameAddress(other, address));

/** The accounts that a dApp gets for one kind of network. */
export function WCAccountSelect(props: WCAccountSelectProps) {
  const { namespace, availableAccounts, selectedAccounts, useModal, onSelectAccount } = props;
  if (availableAccounts.length === 0) {
    const kind = namespace === WALLET_CONNECT_EIP155_NAMESPACE ? 'EVM' : 'Substrate';
    return (
      <AlertBox
        type="warning"
        title={i18n.formatString(i18n.common.noAvailableAccount, kind)}
        description={i18n.formatString(i18n.common.youDonotHaveAnyAcc, kind)}
      />
    );
  }
  if (useModal) return <AccountSheet {...props} />;
  return (
    <View style={{ gap: 8 }}>
      {availableAccounts.length > 1 && (
        <SiteAccountRow
          address={ALL_ACCOUNT_KEY}
          name={i18n.common.allAccounts}
          members={availableAccounts.map(({ address }) => address)}
          isSelected={selectedAccounts.length === availableAccounts.length}
          onPress={() => onSelectAccount(ALL_ACCOUNT_KEY, true)}
        />
      )}
      {availableAccounts.map(({ address, name }) => (
        <SiteAccountRow
          key={address}
          address={address}
          name={name}
          isSelected={isAmong(selectedAccounts, address)}
          onPress={() => onSelectAccount(address, true)}
        />
      ))}
    </View>
  );
}

function AccountSheet({
  availableAccounts,
  selectedAccounts,
  appliedAccounts,
  onSelectAccount,
  onApply,
  onCancel,
}: WCAccountSelectProps) {
  const sheet = useRef<SelectModalHandle>(null);
  /** Closing the sheet takes back what was not applied. */
  const isApplied = useRef(false);
  return (
    <BasicSelectModal
      ref={sheet}
      isShowInput
      items={availableAccounts}
      title={i18n.inputLabel.selectAcc}
      selectModalType="multi"
      renderSelected={() => <WCAccountInput accounts={availableAccounts} selected={appliedAccounts} />}
      renderCustomItem={({ address, name }) => (
        <SiteAccountRow
          address={address}
          name={name}
          isSelected={isAmong(selectedAccounts, address)}
          onPress={() => onSelectAccount(address, false)}
        />
      )}
      applyBtn={{
        label: i18n.formatString(i18n.buttonTitles.applyAccounts, selectedAccounts.length),
        icon: CheckCircleIcon,
        disabled: selectedAccounts.length === 0,
        onPressApplyBtn: () => {
          isApplied.current = true;
          onApply();
          sheet.current?.onCloseModal();
        },
      }}
      onBackButtonPress={() => sheet.current?.onCloseModal()}
      onChangeModalVisible={() => {
        if (!isApplied.current) onCancel();
        isApplied.current = false;
      }}
    />
  );
}

/** The field that shows what has been chosen. */
function WCAccountInput({ accounts, selected }: { accounts: readonly WalletAccount[]; selected: readonly string[] }) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  const addresses = accounts.map(({ address }) => address).filter((address) => isAmong(selected, address));
  const isEmpty = addresses.length === 0;
  return (
    <FieldRow
      outerStyle={{ marginBottom: 0 }}
      picture={!isEmpty && <AvatarGroup addresses={addresses} />}
      content={
        isEmpty ? i18n.inputLabel.selectAcc : i18n.formatString(i18n.message.connectedAccounts, addresses.length)
      }
      textColor={isEmpty ? colorTextLight4 : colorTextLight1}
      button={<Icon phosphorIcon={DotsThreeIcon} size="sm" iconColor={colorTextLight4} />}
    />
  );
}
