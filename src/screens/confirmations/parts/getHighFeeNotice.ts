import { escapeMarkup } from '@/components/alert-box/parseMarkup';

export const getHighFeeNotice = (chainName = ''): { type: 'warning'; title: string; description: string } => ({
  type: 'warning',
  title: 'Pay attention!',
  description: `Gas fees on ${escapeMarkup(chainName)} are high due to high demands, so gas estimates are less accurate.`,
});
