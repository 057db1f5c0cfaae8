/*
 * Draws an action as a full button with an icon, a title and a subtitle, and calls its `onPress`
 * when pressed.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { View } from 'react-native';
import { Button, Icon, Typography } from '@/components/design-system-ui';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface AccountAction {
  /**
   * Affects the look as well: 'create' gives the primary button, any other key the secondary one.
   */
  key: string;
  icon: PhosphorIcon;
  title: string;
  subTitle: string;
  onPress: () => void;
}

/** A large button for a way to an account. */
export function AccountActionButton({ item: { key, icon, title, subTitle, onPress } }: { item: AccountAction }) {
  // The theme's line heights are factors, while React Native expects absolute values, hence the
  // products below: a font size of 16 with a factor of 1.5 gives 24.
  const { colorTextLight1, colorTextLight3, fontSize, fontSizeLG, lineHeight, lineHeightLG } =
    useQuilletTheme().qlThemes;
  // `flexShrink` lets the text column give way beside the icon, so that long texts end in an
  // ellipsis and do not run past the edge.
  return (
    <Button
      size="xl"
      type={key === 'create' ? 'primary' : 'secondary'}
      contentAlign="left"
      icon={<Icon phosphorIcon={icon} weight="fill" size="lg" iconColor={colorTextLight1} />}
      onPress={onPress}
    >
      <View style={{ flexShrink: 1, paddingLeft: 12 }}>
        <Typography.Text
          ellipsis
          style={[
            FontSemiBold,
            { fontSize: fontSizeLG, lineHeight: fontSizeLG * lineHeightLG, color: colorTextLight1 },
          ]}
        >
          {title}
        </Typography.Text>
        <Typography.Text
          ellipsis
          style={[FontSemiBold, { fontSize, lineHeight: fontSize * lineHeight, color: colorTextLight3 }]}
        >
          {subTitle}
        </Typography.Text>
      </View>
    </Button>
  );
}
