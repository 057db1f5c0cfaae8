import { DotsThreeIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Avatar } from '@/components/design-system-ui';
import { TextComponent } from '@/components/design-system-ui/typography/TextComponent';
import { IconButton } from '@/components/icon-button/IconButton';
import { getTextStart, LatePicture } from '@/components/select-items/LatePicture';
import { i18n } from '@/i18n/i18n';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { themeTokens } from '@/theme/tokens/themeTokens';

const ROW_SPACE = 8;
/** With the space below. */
export const TARGET_ROW_HEIGHT = 68 + ROW_SPACE;
const AVATAR_SIZE = 40;

export interface TargetRowProps {
  address: string;
  name: string;
  /** Behind the name. */
  nameMark?: ReactNode;
  /** What is known of it: a text that may take two lines. */
  details: ReactNode;
  /** Before the button for more. */
  mark?: ReactNode;
  isSelected?: boolean;
  onPress: () => void;
  onPressRightButton?: () => void;
}

/** A validator or pool in a long list: few elements, one height, no state. */
export function TargetRow({
  address,
  name,
  nameMark,
  details,
  mark,
  isSelected = false,
  onPress,
  onPressRightButton,
}: TargetRowProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected }}
      onPress={onPress}
      style={styles.row}
    >
      <LatePicture>
        <Avatar value={address} size={AVATAR_SIZE} />
      </LatePicture>
      <View style={styles.texts}>
        <View style={styles.line}>
          <TextComponent numberOfLines={1} style={[styles.shrinking, styles.name]}>
            {name}
          </TextComponent>
          {nameMark}
        </View>
        <TextComponent numberOfLines={2} style={styles.details}>
          {details}
        </TextComponent>
      </View>
      {mark}
      <IconButton
        icon={DotsThreeIcon}
        color={themeTokens.colorTextLight3}
        accessibilityLabel={i18n.title.moreOptions}
        onPress={onPressRightButton}
      />
    </TouchableOpacity>
  );
}

const { colorBgSecondary, borderRadiusLG, colorWhite, colorTextTertiary, fontSizeLG, lineHeightLG } = themeTokens;
const { fontSizeSM, lineHeightSM } = themeTokens;

const styles = StyleSheet.create({
  row: {
    height: TARGET_ROW_HEIGHT - ROW_SPACE,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: ROW_SPACE,
    paddingLeft: getTextStart(AVATAR_SIZE),
    paddingRight: 4,
    borderRadius: borderRadiusLG,
    backgroundColor: colorBgSecondary,
  },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinking: { flexShrink: 1 },
  name: { ...FontSemiBold, fontSize: fontSizeLG, lineHeight: fontSizeLG * lineHeightLG, color: colorWhite },
  details: { ...FontMedium, fontSize: fontSizeSM, lineHeight: fontSizeSM * lineHeightSM, color: colorTextTertiary },
});
