import { PictureText } from './PictureText';
import { Row, type LabelledRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface DisplayTypeItemProps extends LabelledRowProps {
  typeName: string;
}

/** What kind of transaction it is, always in the success colour. */
export function DisplayTypeItem({ typeName, ...row }: DisplayTypeItemProps) {
  const valueStyle = useValueStyle('success');
  return (
    <Row {...row}>
      <PictureText text={typeName} textStyle={valueStyle} />
    </Row>
  );
}
