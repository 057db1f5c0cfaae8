import { Typography } from '@/components/design-system-ui/typography/Typography';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import type { ColorSchema } from './getSchemaColor';
import { Row, type LoadingRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface TextItemProps extends LoadingRowProps {
  value?: string;
  valueFontWeight?: 'medium' | 'semibold';
  /** Cuts the value to one line. */
  ellipsis?: boolean;
  valueColorSchema?: ColorSchema;
}

export function TextItem({ value, valueFontWeight, ellipsis = false, valueColorSchema, ...row }: TextItemProps) {
  const valueStyle = useValueStyle(valueColorSchema);
  const font = valueFontWeight === 'semibold' ? FontSemiBold : FontMedium;
  return (
    <Row {...row}>
      {!!value && (
        <Typography.Text ellipsis={ellipsis} style={{ ...valueStyle, ...font, textAlign: 'right' }}>
          {value}
        </Typography.Text>
      )}
    </Row>
  );
}
