import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { QlModal, SelectItem } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { saveAutoLockTime } from '@/core/messages/requests';
import { LockTimeout } from '@/core/store/LockTimeout';
import { updateAutoLockTime } from '@/core/store/slices/mobileSettings';
import { dispatch, useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';

const WARNING_DURATION = 3500;

const listTimes = () => [
  { label: i18n.settings.alwaysRequire, value: LockTimeout.ALWAYS },
  { label: i18n.settings.ifLeftFor1Minute, value: LockTimeout._1MINUTE },
  { label: i18n.settings.ifLeftFor5Minutes, value: LockTimeout._5MINUTE },
  { label: i18n.settings.ifLeftFor10Minutes, value: LockTimeout._10MINUTE },
  { label: i18n.settings.ifLeftFor15Minutes, value: LockTimeout._15MINUTE },
  { label: i18n.settings.ifLeftFor30Minutes, value: LockTimeout._30MINUTE },
  { label: i18n.settings.ifLeftFor1Hour, value: LockTimeout._60MINUTE },
  { label: i18n.settings.neverRequire, value: LockTimeout.NEVER },
];

export interface AutoLockSheetProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

/** How long the user may be away before the password is asked for. */
export function AutoLockSheet({ isOpen, setIsOpen }: AutoLockSheetProps) {
  const current = useAppSelector(({ mobileSettings }) => mobileSettings.timeAutoLock);
  const sheet = useRef<SheetHandle>(null);

  const choose = (time: LockTimeout) => {
    if (time === LockTimeout.NEVER) {
      toast.show(i18n.notificationMessage.warningNeverRequirePassword, { type: 'warning', duration: WARNING_DURATION });
    }
    saveAutoLockTime(time).then(
      () => dispatch(updateAutoLockTime(time)),
      () => undefined,
    );
    sheet.current?.close();
  };

  return (
    <QlModal
      isUseModalV2
      modalBaseV2Ref={sheet}
      modalVisible={isOpen}
      setVisible={setIsOpen}
      modalTitle={i18n.settings.appLock}
      onBackButtonPress={() => sheet.current?.close()}
    >
      <View style={styles.rows}>
        {listTimes().map(({ label, value }) => (
          <SelectItem key={value} label={label} isSelected={value === current} onPress={() => choose(value)} />
        ))}
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({ rows: { width: '100%', gap: 8 } });
