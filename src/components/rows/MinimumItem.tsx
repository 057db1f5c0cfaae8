import { minimumFormatter } from '@/base/numbers/minimumFormatter';
import { NumberItem, type NumberItemProps } from './NumberItem';

/** An amount that somebody has to reach: it is rounded up. */
export const MinimumItem = (props: Omit<NumberItemProps, 'formatType' | 'customFormatter'>) => (
  <NumberItem {...props} formatType="custom" customFormatter={minimumFormatter} />
);
