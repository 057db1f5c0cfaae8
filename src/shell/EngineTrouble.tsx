import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';

/** In ms. A slow phone starts the engine in a few seconds. */
const START_TIMEOUT = 30_000;

/** Covers the app when the engine has not started: without it every screen would load for ever. */
export function EngineTrouble() {
  const { isReady, reload } = useContext(WebRunnerContext);
  const [hasStarted, setHasStarted] = useState(false);
  const [isOverdue, setIsOverdue] = useState(false);
  // The watchdog handles later failures, and the screens stay.
  if (isReady && !hasStarted) setHasStarted(true);

  useEffect(() => {
    if (hasStarted || isOverdue) return undefined;
    const timer = setTimeout(() => setIsOverdue(true), START_TIMEOUT);
    return () => clearTimeout(timer);
  }, [hasStarted, isOverdue]);

  const retry = () => {
    setIsOverdue(false);
    reload?.();
  };

  if (hasStarted || !isOverdue) return null;
  return (
    <View style={styles.cover}>
      <Typography.Text style={styles.text}>{i18n.notificationMessage.pleaseTryAgain}</Typography.Text>
      <Button onPress={retry}>{i18n.common.reloadBackground}</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    gap: 24,
    padding: 16,
    backgroundColor: ColorMap.dark1,
  },
  text: { textAlign: 'center', color: ColorMap.light },
});
