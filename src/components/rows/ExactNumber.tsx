import { NumberItem, type NumberItemProps } from './NumberItem';

/** An amount that is signed, or was: all its digits count, so none is cut. Fees and estimates take the plain row. */
export const ExactNumber = (props: Omit<NumberItemProps, 'formatType' | 'customFormatter'>) => (
  <NumberItem {...props} formatType="custom" customFormatter={keepDigits} />
);

const keepDigits = (value: string) => value;
