import { ArrowCircleRightIcon, CheckCircleIcon, ShieldStarIcon } from 'phosphor-react-native';
import { useState } from 'react';
import type { WalletAccount } from '@/base/records/accounts';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { StepScreen } from '../StepScreen';
import { MigrateAccount } from './MigrateAccount';
import { MigratedAccounts } from './MigratedAccounts';
import { Notice } from './Notice';
import { countOldAccounts, findOldAccounts } from './oldAccounts';

/** Encrypts accounts that are older than the master password with it, one after the other. */
export function ApplyMasterPassword({ navigation }: ScreenProps<'MigratePassword'>) {
  const { accounts, isLocked } = useAppSelector(({ accountState }) => accountState);
  const [setAside] = useState(
    () => new Set(accounts.filter(({ isMasterPassword }) => isMasterPassword).map(({ address }) => address)),
  );
  const [hasStarted, setHasStarted] = useState(false);
  /** Stays on the screen until its removal has ended. */
  const [removedAccount, setRemovedAccount] = useState<WalletAccount | null>(null);
  const { onPress: afterUnlock } = useUnlockModal(navigation);
  const goHome = useGoHome({ screen: 'Main', params: { screen: 'Tokens' } });
  useHandlerHardwareBackPress(true);

  const oldAccounts = findOldAccounts(accounts, setAside);
  const current = removedAccount ?? oldAccounts.left[0];
  if (hasStarted && isLocked && oldAccounts.left.length > 0) setHasStarted(false);

  if (!hasStarted) {
    return (
      <StepScreen
        title={i18n.header.applyMasterPassword}
        footer={
          <Button icon={getButtonIcon(ArrowCircleRightIcon)} onPress={afterUnlock(() => setHasStarted(true))}>
            {i18n.buttonTitles.applyMasterPassword}
          </Button>
        }
      >
        <Notice
          icon={ShieldStarIcon}
          title={i18n.applyMasterPassword.applyMasterPassword}
          message={i18n.applyMasterPassword.applyMasterPasswordMessage}
        />
      </StepScreen>
    );
  }
  if (current) {
    return (
      <MigrateAccount
        key={current.address}
        account={current}
        title={countOldAccounts(oldAccounts)}
        isRemoving={removedAccount !== null}
        setIsRemoving={(isRemoving) => setRemovedAccount(isRemoving ? current : null)}
        onPressBack={() => setHasStarted(false)}
      />
    );
  }
  return (
    <StepScreen
      title={i18n.header.successful}
      footer={
        <Button icon={getButtonIcon(CheckCircleIcon)} onPress={goHome}>
          {i18n.buttonTitles.finish}
        </Button>
      }
    >
      <Notice icon={CheckCircleIcon} title={i18n.message.applyDoneTitle} message={i18n.message.applyDoneMessage} />
      <MigratedAccounts accounts={oldAccounts.all} />
    </StepScreen>
  );
}
