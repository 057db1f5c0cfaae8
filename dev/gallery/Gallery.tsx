import { useFonts } from 'expo-font';
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { PortalHost } from '@/components/design-system-ui/portal/PortalHost';
import { SCREENS_HOST } from '@/components/design-system-ui/portal/PortalHostContext';
import { ToastHost } from '@/shell/ToastHost';
import { appFonts } from '@/theme/appFonts';
import { SampleWallet } from './SampleWallet';
import { sections } from './sections';

function scrollToSection(name: string) {
  document.getElementById(name)?.scrollIntoView();
}

/** /gallery?only=Name shows one section alone, for measurements. */
const onlySection = new URLSearchParams(window.location.search).get('only');
const shownSections = Object.entries(sections).filter(([name]) => onlySection === null || onlySection === name);

/** Every component of the kit in its states, to look at and to photograph. /gallery#Name opens at a section. */
export function Gallery() {
  const [areFontsLoaded] = useFonts(appFonts);

  useEffect(() => {
    if (areFontsLoaded) scrollToSection(decodeURIComponent(window.location.hash.slice(1)));
  }, [areFontsLoaded]);

  if (!areFontsLoaded) return null;
  return (
    <GestureHandlerRootView style={styles.page}>
      <SafeAreaProvider>
        <SampleWallet>
          <PortalHost name={SCREENS_HOST}>
            <ScrollView contentContainerStyle={styles.content}>
              <View style={styles.menu}>
                {Object.keys(sections).map((name) => (
                  <Pressable key={name} onPress={() => scrollToSection(name)}>
                    <Text style={styles.link}>{name}</Text>
                  </Pressable>
                ))}
              </View>
              {shownSections.map(([name, Section]) => (
                <View key={name} nativeID={name} style={styles.section}>
                  <Text style={styles.title}>{name}</Text>
                  <SampleWallet>
                    <Section />
                  </SampleWallet>
                </View>
              ))}
            </ScrollView>
          </PortalHost>
        </SampleWallet>
        <ToastHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#0C0C0C' },
  content: { padding: 16, gap: 32 },
  menu: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  link: { color: '#2565e6', fontSize: 14 },
  section: { gap: 16 },
  title: { color: '#fff', fontSize: 22, fontFamily: 'PlusJakartaSans-Bold' },
});
