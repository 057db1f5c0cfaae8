import { escapeMarkup } from '@/components/alert-box/parseMarkup';

interface Payment {
  fee: { value: string; tooHigh?: boolean } | undefined;
  /** In the unit of the fee. Absent when nothing is sent, or another coin than that of the fee. */
  amount: string | undefined;
  chainName: string | undefined;
}

export function getHighFeeNotice({ fee, amount, chainName = '' }: Payment) {
  if (!fee) return undefined;
  const sent = BigInt(amount ?? 0);
  const reasons = [
    fee.tooHigh &&
      `Gas fees on ${escapeMarkup(chainName)} are high due to high demands, so gas estimates are less accurate.`,
    sent > 0n && BigInt(fee.value) > sent && 'The fee is higher than the amount that you send.',
  ].filter((reason) => !!reason);
  if (reasons.length === 0) return undefined;
  return { type: 'warning' as const, title: 'Pay attention!', description: reasons.join(' ') };
}
