/*
 * Draws a labelled row for several accounts at once: their avatars as a group, with a text from
 * the caller beside them.
 */
import { AvatarGroup } from '@/components/design-system-ui/avatar-group/AvatarGroup';
import type { ColorSchema } from './getSchemaColor';
import { PictureText } from './PictureText';
import { Row, type LabelledRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface AccountGroupItemProps extends LabelledRowProps {
  addresses: string[];
  content: string;
  /**
   * When left out, the scheme of the surrounding block applies.
   */
  valueColorSchema?: ColorSchema;
}

/**
 * The props that are not named here go to `Row` as they are.
 */
export function AccountGroupItem({ addresses, content, valueColorSchema, ...row }: AccountGroupItemProps) {
  const valueStyle = useValueStyle(valueColorSchema);
  return (
    <Row {...row}>
      <PictureText picture={<AvatarGroup addresses={addresses} />} text={content} textStyle={valueStyle} />
    </Row>
  );
}
