/*
 * Draws an icon, a title and, where given, a message and a button in the middle of a scroll view.
 * The scroll view is there for pulling down: `onPressReload` adds the refresh control. No state is
 * kept here, so the caller runs the reload and tells its progress through `isRefresh`.
 */
import { PlusCircleIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, PageIcon } from '@/components/design-system-ui';
import type { ButtonType } from '@/components/design-system-ui/button/buttonStyles';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { getButtonIcon } from '@/components/getButtonIcon';
import { RefreshControl } from '@/platform/refresh-control';
import { ColorMap } from '@/theme/colorMap';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface EmptyListProps {
  icon?: PhosphorIcon;
  title?: string;
  message?: string;
  /** Lets the block be pulled down. */
  onPressReload?: () => void;
  /**
   * Goes straight to the refresh control, so the caller has to set it when a reload starts and
   * clear it when the reload ends.
   */
  isRefresh?: boolean;
  /** The button shows when it has both a label and an action. */
  addBtnLabel?: string;
  onPressAddBtn?: () => void;
  /**
   * Drawn filled inside the button; without effect while the button is hidden.
   */
  iconButton?: PhosphorIcon;
  buttonType?: ButtonType;
}

/** Shown in place of a list without rows. */
export function EmptyList({
  icon,
  title,
  message,
  onPressReload,
  isRefresh = false,
  addBtnLabel,
  onPressAddBtn,
  iconButton = PlusCircleIcon,
  buttonType,
}: EmptyListProps) {
  const theme = useQuilletTheme().qlThemes;
  // Line heights in the theme are ratios and have to be multiplied out: a size of 16 with a ratio
  // of 1.5 gives 24 points.
  const titleStyle = {
    color: theme.colorTextLight2,
    fontSize: theme.fontSizeLG,
    lineHeight: theme.fontSizeLG * theme.lineHeightLG,
  };
  const messageStyle = {
    color: theme.colorTextLight4,
    fontSize: theme.fontSize,
    lineHeight: theme.fontSize * theme.lineHeight,
  };
  // With "handled", a tap on the button works while the keyboard is open; by default the first tap
  // would only close the keyboard.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onPressReload && (
          <RefreshControl
            refreshing={isRefresh}
            onRefresh={onPressReload}
            tintColor={ColorMap.light}
            colors={[ColorMap.light]}
            progressBackgroundColor={ColorMap.dark1}
          />
        )
      }
    >
      <PageIcon icon={icon} color={theme.colorTextTertiary} backgroundColor="rgba(77, 77, 77, 0.1)" />
      <View style={styles.texts}>
        <TextComponent style={[styles.title, titleStyle]}>{title}</TextComponent>
        {!!message && <TextComponent style={[styles.message, messageStyle]}>{message}</TextComponent>}
      </View>
      {!!addBtnLabel && onPressAddBtn && (
        <Button
          type={buttonType}
          shape="round"
          size="xs"
          icon={getButtonIcon(iconButton, 'fill', 'sm')}
          onPress={onPressAddBtn}
        >
          {addBtnLabel}
        </Button>
      )}
    </ScrollView>
  );
}

/**
 * `flexGrow` makes the content at least as tall as the page, which gives `justifyContent` room to
 * centre it, and still lets longer content grow and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  texts: { alignItems: 'center', gap: 4 },
  title: { ...FontSemiBold, textAlign: 'center' },
  message: { ...FontMedium, textAlign: 'center' },
});
