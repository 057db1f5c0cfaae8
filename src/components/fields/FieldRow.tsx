import { CaretDownIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui/typography/Typography';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FieldBase, type FieldBaseProps } from './FieldBase';

export interface FieldRowProps extends Omit<FieldBaseProps, 'children'> {
  picture?: ReactNode;
  /** A text is drawn on one line in `textColor`. */
  content?: ReactNode;
  textColor?: string;
  /** The text takes as many lines as it needs. */
  isWrapping?: boolean;
  /** The caret of a field that opens a choice. */
  showCaret?: boolean;
  button?: ReactNode;
}

/** What all read-only fields look like: a picture and a line of text in a frame. */
export function FieldRow({
  picture,
  content,
  textColor,
  isWrapping = false,
  showCaret,
  button,
  ...frameProps
}: FieldRowProps) {
  const { sizeXS, sizeSM, colorTextLight3 } = useQuilletTheme().qlThemes;
  return (
    <FieldBase {...frameProps}>
      <View style={[styles.row, { gap: sizeXS, paddingLeft: sizeSM, paddingRight: showCaret ? 4 : sizeSM }]}>
        {picture}
        {typeof content === 'string' ? (
          <Typography.Text ellipsis={!isWrapping} style={[styles.text, { color: textColor }]}>
            {content}
          </Typography.Text>
        ) : (
          content
        )}
        {showCaret && (
          <View style={styles.caret}>
            <CaretDownIcon size={20} color={colorTextLight3} weight="bold" />
          </View>
        )}
        {button}
      </View>
    </FieldBase>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, minWidth: 0 },
  caret: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
