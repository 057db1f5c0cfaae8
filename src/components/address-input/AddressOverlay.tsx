/*
 * Draws up to three parts for an address field: avatar, label and alias. What shows depends on the
 * avatar size and the description, and an alias can't appear without its label. The parts are
 * returned in a fragment, so the container around them lays them out.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/design-system-ui/avatar/Avatar';
import { Typography } from '@/components/design-system-ui/typography/Typography';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface AddressOverlayProps {
  address: string;
  /** Absent while the text itself shows. */
  description?: { label: string; alias?: string };
  /** Absent: no avatar. */
  avatarSize?: number;
  /**
   * Changes the label's colour; the alias and the avatar look the same either way.
   */
  readonly?: boolean;
}

/** Shows whose address is in the field. It lies beneath the text, which still takes every touch. */
export function AddressOverlay({ address, description, avatarSize, readonly }: AddressOverlayProps) {
  const { marginSM, paddingXS, paddingSM, colorTextLight1, colorTextLight4, colorTextLight5 } =
    useQuilletTheme().qlThemes;
  // The avatar brings its own margin, so a label beside it needs just the gap `paddingXS`; without
  // an avatar the label starts at `paddingSM`.
  const start = { paddingLeft: avatarSize ? paddingXS : paddingSM };
  return (
    <>
      {!!avatarSize && (
        <View style={{ marginLeft: marginSM }}>
          <Avatar value={address} size={avatarSize} />
        </View>
      )}
      {description && (
        <Typography.Text
          ellipsis
          style={[styles.text, styles.label, start, { color: readonly ? colorTextLight5 : colorTextLight1 }]}
        >
          {description.label}
        </Typography.Text>
      )}
      {!!description?.alias && (
        <Typography.Text style={[styles.text, styles.alias, { paddingLeft: paddingXS, color: colorTextLight4 }]}>
          {description.alias}
        </Typography.Text>
      )}
    </>
  );
}

/**
 * Where space runs out, the label shrinks and is cut with an ellipsis, while the alias keeps its
 * full width.
 */
const styles = StyleSheet.create({
  text: FontSemiBold,
  label: { flexShrink: 1 },
  alias: { flexShrink: 0 },
});
