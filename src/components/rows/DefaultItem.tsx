/*
 * Draws the general labelled row, whose value may be text, numbers, elements or a function that
 * returns them.
 */
import type { ColorSchema } from './getSchemaColor';
import { renderColContent, type ColContent } from './renderColContent';
import { Row, type LoadingRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface DefaultItemProps extends LoadingRowProps {
  /**
   * `center` has the same effect as leaving it out; `top` is the value that is checked for.
   */
  labelAlign?: 'top' | 'center';
  valueAlign?: 'left' | 'right';
  valueColorSchema?: ColorSchema;
  /**
   * Only undefined counts as no value: 0 and an empty string still get the growing column.
   */
  children?: ColContent;
}

/** Any value. */
export function DefaultItem({
  labelAlign,
  valueAlign = 'right',
  valueColorSchema,
  children,
  ...row
}: DefaultItemProps) {
  const valueStyle = useValueStyle(valueColorSchema);
  return (
    // Without a value the label has the whole line.
    <Row {...row} isLabelOnTop={labelAlign === 'top'} valueAlign={valueAlign} isGrowing={children !== undefined}>
      {renderColContent(children, { ...valueStyle, textAlign: valueAlign })}
    </Row>
  );
}
