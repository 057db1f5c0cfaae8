import { SwapStepType } from '@/base/enums/swap';
import { escapeMarkup } from '@/components/alert-box/parseMarkup';
import type { SwapTxData } from '@/core/messages/records/swap';

export function getSwapNotices({ quote, process, provider }: SwapTxData, isExpired: boolean): string[] {
  if (isExpired) return ['Swap quote expired. Cancel to get a new quote.'];
  const minutes = Math.ceil((quote.estimatedArrivalTime ?? 0) / 60);
  const notices: string[] = [];
  if (minutes > 0)
    notices.push(
      `Swapping via ${escapeMarkup(provider.name)} can take up to ${minutes} minutes. Make sure you review all information carefully before submitting.`,
    );
  if (process.steps.some(({ type }) => type === SwapStepType.XCM))
    notices.push(
      'The swap quote has been updated. Make sure to double-check all information before confirming the transaction.',
    );
  return notices;
}
