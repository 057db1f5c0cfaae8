import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { Icon } from '@/components/design-system-ui/icon/Icon';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { ColorSchema } from './getSchemaColor';
import { PictureText } from './PictureText';
import { Row, type LoadingRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface StatusItemProps extends LoadingRowProps {
  statusIcon?: PhosphorIcon;
  statusName?: string;
  valueColorSchema?: ColorSchema;
}

/** How something is going, in a colour that matches. */
export function StatusItem({ statusIcon, statusName, valueColorSchema, ...row }: StatusItemProps) {
  const { sizeXXS } = useQuilletTheme().qlThemes;
  const valueStyle = useValueStyle(valueColorSchema);
  return (
    <Row {...row}>
      <PictureText
        picture={statusIcon && <Icon phosphorIcon={statusIcon} size="sm" weight="fill" iconColor={valueStyle.color} />}
        text={statusName}
        textStyle={valueStyle}
        gap={sizeXXS}
      />
    </Row>
  );
}
