/*
 * Draws the given amount, or the hidden figure in its place while the setting hides balances.
 * Because the setting is read here, callers pass on their number props without checking it.
 */
import { Number, Typography } from '@/components/design-system-ui';
import type { NumberProps } from '@/components/design-system-ui/number/Number';
import { HIDDEN_FIGURE } from '@/components/hidden-balance/hiddenFigure';
import { useAppSelector } from '@/core/store/store';
import { ColorMap } from '@/theme/colorMap';

/** An amount, unless balances are hidden. */
export function TokenAmount(props: NumberProps) {
  const isShowBalance = useAppSelector(({ settings }) => settings.isShowBalance);
  return isShowBalance ? (
    <Number {...props} />
  ) : (
    <Typography.Text style={{ color: ColorMap.light }}>{HIDDEN_FIGURE}</Typography.Text>
  );
}
