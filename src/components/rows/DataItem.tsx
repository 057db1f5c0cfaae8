/*
 * Draws a labelled row whose value stands on the left below the label, in a monospaced font.
 */
import { FontMonoRegular } from '@/theme/sharedStyles';
import type { ColorSchema } from './getSchemaColor';
import { renderColContent, type ColContent } from './renderColContent';
import { Row, type LoadingRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface DataItemProps extends LoadingRowProps {
  valueColorSchema?: ColorSchema;
  children?: ColContent;
}

/** Raw data below its label. */
export function DataItem({ valueColorSchema, children, ...row }: DataItemProps) {
  const valueStyle = useValueStyle(valueColorSchema);
  // The font is spread after the value style and wins where both set the same property; the layout
  // props follow `row` for the same reason.
  return (
    <Row {...row} isStacked valueAlign="left">
      {renderColContent(children, { ...valueStyle, ...FontMonoRegular })}
    </Row>
  );
}
