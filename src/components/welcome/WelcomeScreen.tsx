import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '@/assets/Images';
import { MAKER_NOTICE } from '@/base/settings';
import { Image, Typography } from '@/components/design-system-ui';
import { ColorMap } from '@/theme/colorMap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface WelcomeScreenProps {
  children: ReactNode;
  hasNotice?: boolean;
  sloganSize?: 'sm' | 'md';
}

/** The frame of the screens that come before the wallet, the lock among them: the brand over a picture. A tap beside a field ends typing. */
export function WelcomeScreen({ children, hasNotice = true, sloganSize = 'md' }: WelcomeScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <Image src={Images.backgroundImg} shape="square" style={styles.background} containerStyle={styles.background} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: top + 24, paddingBottom: bottom + 16 }]}
      >
        <View style={styles.brand}>
          <Image src={Images.QuilletLogoGradient} style={styles.logo} />
          <Typography.Title superLevel={2} style={styles.title}>
            Orvantic
          </Typography.Title>
          <Typography.Text size={sloganSize} style={styles.slogan}>
            {"Here Today, Gone Tomorrow - Unless\nIt's Orvantic"}
          </Typography.Text>
        </View>
        {children}
        {hasNotice && (
          <Typography.Text style={[styles.notice, { color: colorTextLight4 }]}>{MAKER_NOTICE}</Typography.Text>
        )}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  background: { position: 'absolute', width: '100%', height: '100%' },
  content: { flexGrow: 1, paddingHorizontal: 16, gap: 24 },
  brand: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', gap: 12 },
  logo: { width: 66, height: 100 },
  title: { color: ColorMap.light },
  slogan: { textAlign: 'center', color: 'rgba(255, 255, 255, 0.65)' },
  notice: { textAlign: 'center', fontSize: 10, lineHeight: 16 },
});
