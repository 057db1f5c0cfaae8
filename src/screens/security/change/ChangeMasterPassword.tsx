import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation/routes';
import { CurrentPasswordStep } from './CurrentPasswordStep';
import { NewPasswordStep } from './NewPasswordStep';

/** The current master password has to be proved before it can be replaced. */
export function ChangeMasterPassword({ navigation }: ScreenProps<'ChangePassword'>) {
  const [currentPassword, setCurrentPassword] = useState<string | null>(null);
  const [isLossAccepted, setIsLossAccepted] = useState(false);

  return currentPassword === null ? (
    <CurrentPasswordStep onProved={setCurrentPassword} onPressBack={() => navigation.goBack()} />
  ) : (
    <NewPasswordStep
      currentPassword={currentPassword}
      isLossAccepted={isLossAccepted}
      setIsLossAccepted={setIsLossAccepted}
      onPressBack={() => setCurrentPassword(null)}
    />
  );
}
