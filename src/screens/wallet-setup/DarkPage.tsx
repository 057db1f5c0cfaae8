import { useNavigation } from '@react-navigation/native';
import { ArrowLeftIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { IconButton } from '@/components/icon-button/IconButton';
import { i18n } from '@/i18n/i18n';
import { platformName } from '@/platform/platform-name';
import { FontBold } from '@/theme/sharedStyles';

export interface DarkPageProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  rightItem?: ReactNode;
  children: ReactNode;
}

/** A page with colours of its own: white on black, whatever the theme. */
export function DarkPage({ title, titleStyle, rightItem, children }: DarkPageProps) {
  const navigation = useNavigation();
  return (
    <KeyboardAvoidingView behavior={platformName === 'ios' ? 'padding' : 'height'} style={styles.page}>
      <View style={styles.header}>
        <IconButton
          icon={ArrowLeftIcon}
          size={24}
          onPress={() => navigation.goBack()}
          accessibilityLabel={i18n.common.back}
        />
        <TextComponent numberOfLines={1} style={[styles.title, titleStyle]}>
          {title}
        </TextComponent>
        <View style={styles.right}>{rightItem}</View>
      </View>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black', paddingHorizontal: 20 },
  // The icons are aligned with the page's margin; their buttons are wider.
  header: { marginTop: 60, marginHorizontal: -8, flexDirection: 'row', alignItems: 'center' },
  title: { ...FontBold, flex: 1, textAlign: 'center', fontSize: 20, color: 'white' },
  right: { minWidth: 40 },
});
