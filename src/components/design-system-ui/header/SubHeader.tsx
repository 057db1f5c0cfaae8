import { CaretLeftIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';
import { FontSemiBold } from '@/theme/sharedStyles';
import { Button } from '../button/Button';
import { Icon } from '../icon/Icon';
import { TextComponent } from '../typography/TextComponent';
import { getTitleFont } from './getTitleFont';
import { SpaceStyle } from './SpaceStyle';

const SIDE_SPACE = 32;

export interface SubHeaderProps {
  title?: string;
  titleTextAlign?: 'left' | 'center';
  /** Its element replaces the title. */
  headerContent?: () => ReactElement;
  showLeftBtn?: boolean;
  onPressBack?: () => void;
  /** Disables the back button only. */
  disabled?: boolean;
  /** Replaces the arrow of the back button. */
  icon?: ReactNode;
  /** The right button shows when it has an icon or a title. */
  rightIcon?: PhosphorIcon;
  /** What the right button does, for those who don't see its icon. */
  rightIconLabel?: string;
  rightButtonTitle?: string;
  onPressRightIcon?: () => void;
  rightIconColor?: string;
  disableRightButton?: boolean;
  backgroundColor?: string;
}

/** The title row of a screen. */
export function SubHeader({
  title,
  titleTextAlign = 'center',
  headerContent,
  showLeftBtn = true,
  onPressBack,
  disabled,
  icon,
  rightIcon,
  rightIconLabel,
  rightButtonTitle = '',
  onPressRightIcon,
  rightIconColor = ColorMap.light,
  disableRightButton,
  backgroundColor = ColorMap.backgroundDefault,
}: SubHeaderProps) {
  // A button with a text is wider than the room that the title leaves for an icon.
  const [rightButtonWidth, setRightButtonWidth] = useState(0);
  const { width } = useWindowDimensions();
  const showRightButton = !!rightIcon || !!rightButtonTitle;
  if (!headerContent && !title && !showLeftBtn && !showRightButton) return null;
  const isCentered = titleTextAlign === 'center';
  const rightSpace = showRightButton ? Math.max(SIDE_SPACE, rightButtonWidth - 8) : SIDE_SPACE;
  const titleRowStyle = {
    justifyContent: isCentered ? ('center' as const) : ('flex-start' as const),
    paddingLeft: isCentered ? rightSpace : showLeftBtn ? SIDE_SPACE : 0,
    paddingRight: showRightButton || isCentered ? rightSpace : 0,
  };
  const sideSpaces = 2 * SpaceStyle.oneContainer.paddingLeft + titleRowStyle.paddingLeft + titleRowStyle.paddingRight;
  const { lines, ...titleFont } = getTitleFont(title ?? '', width - sideSpaces);
  const rightColor = disableRightButton ? ColorMap.disabledTextColor : rightIconColor;

  return (
    <View style={[SpaceStyle.oneContainer, styles.row, { backgroundColor }]}>
      {headerContent ? (
        headerContent()
      ) : (
        <View style={[styles.titleRow, titleRowStyle]}>
          <TextComponent numberOfLines={lines} ellipsizeMode="tail" style={[styles.title, titleFont]}>
            {title}
          </TextComponent>
        </View>
      )}
      {showLeftBtn && (
        <Button
          type="ghost"
          size="xs"
          style={styles.leftButton}
          accessibilityLabel={i18n.common.back}
          disabled={disabled}
          onPress={onPressBack}
          icon={
            icon ?? (
              <Icon phosphorIcon={CaretLeftIcon} size="md" iconColor={disabled ? ColorMap.disabled : ColorMap.light} />
            )
          }
        />
      )}
      {showRightButton && (
        <Button
          type="ghost"
          size="xs"
          style={styles.rightButton}
          accessibilityLabel={rightIconLabel}
          onLayout={({ nativeEvent }) => setRightButtonWidth(nativeEvent.layout.width)}
          disabled={disableRightButton}
          onPress={onPressRightIcon}
          icon={rightIcon && <Icon phosphorIcon={rightIcon} size="md" iconColor={rightColor} />}
        >
          {rightButtonTitle !== '' && (
            <TextComponent style={[styles.rightButtonTitle, { color: rightColor }]}>{rightButtonTitle}</TextComponent>
          )}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', height: 40, flexDirection: 'row', alignItems: 'center', zIndex: 10 },
  titleRow: { flex: 1, flexDirection: 'row' },
  title: { ...FontSemiBold, textAlign: 'center', color: ColorMap.light },
  leftButton: { position: 'absolute', left: 8 },
  rightButton: { position: 'absolute', right: 8 },
  // An element of its own: the label of a disabled button would be darker than the icon.
  rightButtonTitle: { ...FontSemiBold, fontSize: 14, lineHeight: 22 },
});
