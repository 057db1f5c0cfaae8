import { Divider } from '@/components/design-system-ui/divider/Divider';
import type { NumberProps } from '@/components/design-system-ui/number/Number';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Row, type LabelledRowProps } from './Row';
import { WholeNumber } from './WholeNumber';

export interface TotalItemProps extends LabelledRowProps, Pick<NumberProps, 'value' | 'prefix' | 'suffix'> {
  decimals?: number;
}

/** The sum at the end of a block, below a line. */
export function TotalItem({ label = i18n.common.total, decimals = 0, ...numberProps }: TotalItemProps) {
  const { fontSizeLG, lineHeightLG, colorBgDivider, colorTextLight2, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <>
      <Divider color={colorBgDivider} />
      <Row label={label} labelStyle={{ fontSize: fontSizeLG, lineHeight: lineHeightLG * fontSizeLG }} isAmount>
        <WholeNumber
          {...numberProps}
          decimal={decimals}
          size={fontSizeLG}
          intColor={colorTextLight2}
          decimalColor={colorTextLight4}
          unitColor={colorTextLight2}
        />
      </Row>
    </>
  );
}
