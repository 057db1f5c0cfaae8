import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import { store } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { createSilentCreation } from './createSilently';
import { leaveCreation } from './leaveCreation';
import { PulsingLogo } from './PulsingLogo';
import { useNoWayBack } from './useNoWayBack';

export interface SilentCreationProps {
  name: string;
  isBack: boolean;
}

/** Makes the user's Halvern account; there is nothing to do but to wait. */
export function SilentCreation({ name, isBack }: SilentCreationProps) {
  const { colorError } = useQuilletTheme().qlThemes;
  const navigation = useNavigation();
  const [create] = useState(() => createSilentCreation(name));
  const [trouble, setTrouble] = useState<string>();
  const isBusy = trouble === undefined;
  const { onPress: afterUnlock } = useUnlockModal(navigation, () => setTrouble(i18n.welcomeScreen.welcomeBackMessage));
  useNoWayBack(isBusy);

  const run = () =>
    create()
      .then(() => leaveCreation(isBack, navigation.goBack))
      .catch((error: Error) => setTrouble(explainError(error)));
  const runAfterUnlock = () => afterUnlock(run)()?.catch(() => undefined);
  const start = useEffectEvent(() => {
    const { hasMasterPassword, isLocked } = store.getState().accountState;
    if (hasMasterPassword && isLocked) void runAfterUnlock();
    else void run();
  });
  useEffect(() => start(), []);

  return (
    <ContainerWithSubHeader title="" disabled={isBusy} onPressBack={() => navigation.goBack()}>
      <View style={styles.content}>
        <PulsingLogo />
        {isBusy ? (
          <Typography.Text style={styles.text}>Creating Halvern address...</Typography.Text>
        ) : (
          <>
            <Typography.Text style={[styles.text, { color: colorError }]}>{trouble}</Typography.Text>
            <Button
              onPress={() => {
                setTrouble(undefined);
                void runAfterUnlock();
              }}
            >
              Try again
            </Button>
          </>
        )}
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
  text: { textAlign: 'center', color: 'white' },
});
