import { LinearGradient } from 'expo-linear-gradient';
import { HouseIcon, ShareNetworkIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '@/assets/Images';
import { CRASH_REPORT_URL } from '@/base/settings';
import { Button, Icon, Image, Typography } from '@/components/design-system-ui';
import { SubHeader } from '@/components/design-system-ui/header/SubHeader';
import { navigationRef } from '@/core/navigation/navigationRef';
import { toast } from '@/core/toast/toast';
import { createCrashReport } from './crashReport';

/** The navigators are gone by the time the user answers. */
const readRouteNames = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

async function sendReport(error: unknown, routeNames: string[] | undefined): Promise<void> {
  const answer = await fetch(`${CRASH_REPORT_URL}/gelf`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(createCrashReport(error, routeNames)),
  });
  if (!answer.ok) throw new Error(`The report was refused: ${answer.status}`);
}

export interface ErrorFallbackScreenProps {
  error: unknown;
  /** Draws the screens afresh. */
  resetError: () => void;
}

export function ErrorFallbackScreen({ error, resetError }: ErrorFallbackScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [routeNames] = useState(readRouteNames);
  const [isLoading, setIsLoading] = useState(false);

  const report = () => {
    setIsLoading(true);
    sendReport(error, routeNames)
      .then(resetError, () => toast.show('Failed to send report', { type: 'danger', duration: 5000 }))
      .finally(() => setIsLoading(false));
  };

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + 16 }]}>
      <LinearGradient colors={['rgba(234, 76, 76, 0.15)', 'rgba(217, 217, 217, 0)']} style={styles.glow} />
      <SubHeader title="Unknown error" showLeftBtn={false} backgroundColor="transparent" />
      <View style={styles.content}>
        <Image src={Images.circleRobot} style={styles.picture} />
        <Typography.Title level={3} style={styles.title}>
          Oops, an error occurred!
        </Typography.Title>
        <Typography.Text style={styles.text}>
          Something went wrong. Help us fix the problem by sending a report anonymously!
        </Typography.Text>
      </View>
      <Button icon={<Icon phosphorIcon={ShareNetworkIcon} weight="fill" />} loading={isLoading} onPress={report}>
        Send report
      </Button>
      <Button
        type="secondary"
        icon={<Icon phosphorIcon={HouseIcon} weight="fill" />}
        disabled={isLoading}
        onPress={resetError}
      >
        Back to home
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 16, gap: 16, backgroundColor: 'black' },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  picture: { width: 112, height: 112 },
  title: { color: '#BF1616', textAlign: 'center' },
  text: { fontSize: 14, lineHeight: 22, textAlign: 'center', color: 'rgba(255, 255, 255, 0.65)' },
});
