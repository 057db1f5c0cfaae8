/*
 * Draws a labelled row with the logo and the name of a chain, found by its slug.
 */
import { ownValue } from '@/base/ownValue';
import { Logo } from '@/components/design-system-ui/logo/Logo';
import { useChainInfoMap } from '@/components/design-system-ui/walletState';
import type { ColorSchema } from './getSchemaColor';
import { PictureText } from './PictureText';
import { Row, type LoadingRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface ChainItemProps extends LoadingRowProps {
  /** Chain slug. */
  chain: string;
  valueColorSchema?: ColorSchema;
}

export function ChainItem({ chain, valueColorSchema, ...row }: ChainItemProps) {
  const valueStyle = useValueStyle(valueColorSchema);
  // Looks at the map's own keys, so a slug such as `toString` doesn't hit an inherited member. An
  // unknown chain or an empty name falls back to the slug.
  const name = ownValue(useChainInfoMap(), chain)?.name;
  return (
    <Row {...row}>
      <PictureText picture={<Logo network={chain} size={24} />} text={name || chain} textStyle={valueStyle} />
    </Row>
  );
}
