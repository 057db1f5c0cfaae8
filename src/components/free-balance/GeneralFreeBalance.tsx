import { i18n } from '@/i18n/i18n';
import { FreeBalance, type FreeBalanceProps } from './FreeBalance';

/** The line of the earning screens. */
export const GeneralFreeBalance = (
  props: Pick<FreeBalanceProps, 'address' | 'chain' | 'tokenSlug' | 'onBalanceReady' | 'style'>,
) => (
  <FreeBalance
    {...props}
    isSubscribe
    hidden={!props.address && !props.chain}
    label={`${i18n.inputLabel.availableBalance}:`}
  />
);
