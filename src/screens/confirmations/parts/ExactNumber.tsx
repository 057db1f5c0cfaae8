import { MetaInfo } from '@/components/rows/MetaInfo';
import type { NumberItemProps } from '@/components/rows/NumberItem';

/** An amount that is signed: all its digits count, so none is cut. Fees and estimates take the plain row. */
export const ExactNumber = (props: Omit<NumberItemProps, 'formatType' | 'customFormatter'>) => (
  <MetaInfo.Number {...props} formatType="custom" customFormatter={keepDigits} />
);

const keepDigits = (value: string) => value;
