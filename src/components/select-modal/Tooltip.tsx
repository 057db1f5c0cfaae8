import { InfoIcon, XIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Button, Icon } from '@/components/design-system-ui';
import { Portal } from '@/components/design-system-ui/portal/Portal';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { i18n } from '@/i18n/i18n';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** An information icon that explains itself above all else. A press beside the text doesn't close it. */
export function Tooltip({ text }: { text: string }) {
  const { colorBgSecondary, borderRadiusLG } = useQuilletTheme().qlThemes;
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={i18n.common.info}
        accessibilityHint={text}
        hitSlop={8}
        onPress={() => setIsOpen(true)}
      >
        <Icon phosphorIcon={InfoIcon} size="sm" iconColor="rgba(255, 255, 255, 0.7)" />
      </TouchableOpacity>
      {isOpen && (
        <Portal onBack={close}>
          <Animated.View role="dialog" entering={FadeIn} style={StyleSheet.absoluteFill}>
            <Pressable accessible={false} style={styles.backdrop}>
              <View style={[styles.box, { backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG }]}>
                <TextComponent style={styles.text}>{text}</TextComponent>
                <Button
                  type="ghost"
                  size="xs"
                  accessibilityLabel={i18n.common.close}
                  icon={<Icon phosphorIcon={XIcon} size="xs" />}
                  onPress={close}
                  style={styles.close}
                />
              </View>
            </Pressable>
          </Animated.View>
        </Portal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: { maxWidth: 300, padding: 16, paddingRight: 40 },
  text: { ...FontMedium, fontSize: 12, lineHeight: 20, color: '#fff' },
  close: { position: 'absolute', top: 0, right: 0 },
});
