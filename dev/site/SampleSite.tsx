// First of all: an empty key-value store tells a fresh install, and any other module may write to it.
import '@/core/web-runner/host';
import { lazy, Suspense, useContext, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { MessageType } from '@/core/messages/contract';
import { WebRunnerProvider } from '@/core/web-runner/WebRunnerProvider';
import { WebRunnerContext } from '@/theme/WebRunnerContext';
import { askWallet, createProvider } from './askWallet';

const Wallet = lazy(() => import('@/core/shell/Wallet').then((file) => ({ default: file.Wallet })));

const ORIGIN = 'https://lamps.example';

declare global {
  /** Journeys ask by it, as any site that they like. */
  var askAsSite: ((origin: string, message: MessageType, request: unknown) => Promise<unknown>) | undefined;
}

/** The wallet below a site that asks it for things, until the app has its browser. */
export function SampleSite() {
  return (
    <View style={styles.page}>
      <WebRunnerProvider>
        <Wishes />
        <View style={styles.wallet}>
          <Suspense>
            <Wallet />
          </Suspense>
        </View>
      </WebRunnerProvider>
    </View>
  );
}

function Wishes() {
  const { eventEmitter } = useContext(WebRunnerContext);
  const [answer, setAnswer] = useState(`This is ${ORIGIN}`);
  const [names, setNames] = useState<string[]>([]);

  useEffect(() => {
    if (!eventEmitter) return;
    globalThis.askAsSite = (origin, message, request) =>
      askWallet(eventEmitter, origin, message as 'evm(request)', request as never);
    void import('./wishes').then(({ wishes }) => setNames(Object.keys(wishes)));
  }, [eventEmitter]);

  const wish = async (name: string) => {
    if (!eventEmitter) return;
    const { wishes } = await import('./wishes');
    setAnswer(`${name} …`);
    const site = {
      provider: createProvider(eventEmitter, ORIGIN),
      ask: (message: string, request: unknown) =>
        askWallet(eventEmitter, ORIGIN, message as 'evm(request)', request as never),
    };
    const heard = await wishes[name]?.(site).catch((error: Error) => error.message);
    setAnswer(`${name}: ${typeof heard === 'string' ? heard : JSON.stringify(heard)}`);
  };

  return (
    <View style={styles.strip}>
      {names.map((name) => (
        <Pressable key={name} accessibilityRole="button" style={styles.button} onPress={() => void wish(name)}>
          <Text>{name}</Text>
        </Pressable>
      ))}
      <Text style={styles.answer} numberOfLines={2}>
        {answer}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  wallet: { flex: 1 },
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, padding: 4, backgroundColor: '#f4e9c8' },
  button: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: '#e0c56e' },
  answer: { width: '100%', height: 36 },
});
