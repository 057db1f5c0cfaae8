import { XIcon } from 'phosphor-react-native';
import { isValidElement, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { FontBold } from '@/theme/sharedStyles';
import type { ThemeTokens } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Icon } from '../icon/Icon';
import { TextComponent } from '../typography/TextComponent';
import { getTagColors, type TagBackground } from './tagColors';

export interface TagProps {
  /** A meaning ("success", "error", …) or a hue of the theme ("blue", "gray", …). */
  color?: string;
  bgType?: TagBackground;
  /** The body's colour for hues; meanings keep their own. */
  bgColor?: string;
  shape?: 'default' | 'square' | 'round' | 'circle';
  icon?: ReactNode;
  closable?: boolean;
  onClose?: () => void;
  /** Called once, after the tag has gone. */
  afterClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Tag({
  color = 'secondary',
  bgType = 'filled',
  bgColor,
  shape = 'default',
  icon,
  closable,
  onClose,
  afterClose,
  style,
  children,
}: TagProps) {
  const { qlThemes } = useQuilletTheme();
  const [isClosed, setIsClosed] = useState(false);
  const onGone = useEffectEvent(() => afterClose?.());

  useEffect(() => {
    if (isClosed) onGone();
  }, [isClosed]);

  if (isClosed) return null;
  const styles = createStyles(qlThemes);
  const colors = getTagColors(qlThemes, color, bgType, bgColor);
  const close = () => {
    onClose?.();
    setIsClosed(true);
  };
  return (
    <View style={[outerStyles.tag, style]}>
      <View style={[styles.body, { backgroundColor: colors.body, borderRadius: getRadius(qlThemes, shape) }]}>
        {icon}
        {isValidElement(children) ? (
          children
        ) : (
          <TextComponent style={[styles.text, { color: colors.text }, icon ? styles.textAfterIcon : undefined]}>
            {children}
          </TextComponent>
        )}
        {closable && (
          <TouchableOpacity accessibilityRole="button" style={styles.close} onPress={close}>
            <Icon phosphorIcon={XIcon} customSize={12} iconColor={qlThemes.colorTextDescription} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

const getLineHeight = (theme: ThemeTokens) => Math.round(theme.fontSizeXS * theme.lineHeightXS);

function getRadius(theme: ThemeTokens, shape: TagProps['shape']): number | undefined {
  if (shape === 'default') return theme.borderRadiusLG;
  return shape === 'round' ? getLineHeight(theme) : undefined;
}

const createStyles = (theme: ThemeTokens) => ({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: theme.paddingXXS / 2,
    paddingHorizontal: theme.paddingXS,
  } satisfies ViewStyle,
  text: {
    ...FontBold,
    fontSize: theme.fontSizeXS,
    lineHeight: getLineHeight(theme),
    textAlign: 'center',
  } satisfies TextStyle,
  textAfterIcon: { paddingLeft: 4 },
  close: { marginLeft: 4 },
});

const outerStyles = StyleSheet.create({ tag: { position: 'relative', overflow: 'visible' } });
