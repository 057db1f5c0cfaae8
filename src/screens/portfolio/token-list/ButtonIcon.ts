/*
 * Builds the icons of the action buttons once, when the module loads, all in the same weight and
 * size, for every render to share.
 */
import { ArrowsLeftRightIcon, CopyIcon, LinkIcon, PaperPlaneTiltIcon, ShoppingCartIcon } from 'phosphor-react-native';
import { getButtonIcon } from '@/components/getButtonIcon';

export const ButtonIcon = {
  Receive: getButtonIcon(CopyIcon, 'duotone', 'md'),
  SendFund: getButtonIcon(PaperPlaneTiltIcon, 'duotone', 'md'),
  Buy: getButtonIcon(ShoppingCartIcon, 'duotone', 'md'),
  Swap: getButtonIcon(ArrowsLeftRightIcon, 'duotone', 'md'),
  Bridge: getButtonIcon(LinkIcon, 'duotone', 'md'),
};
