import { CheckCircleIcon, QrCodeIcon, SwatchesIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { getButtonIcon } from '@/components/getButtonIcon';
import { AccountSignMode } from '@/core/accounts/signMode';
import { i18n } from '@/i18n/i18n';
import { FooterButton } from '../parts/FooterButton';
import type { ApprovalProps } from './ApprovalProps';

const icons: Partial<Record<AccountSignMode, PhosphorIcon>> = {
  [AccountSignMode.QR]: QrCodeIcon,
  [AccountSignMode.LEDGER]: SwatchesIcon,
};

export interface ApproveButtonProps extends Pick<ApprovalProps, 'mode' | 'isBusy' | 'isDisabled'> {
  onPress?: () => void;
}

export function ApproveButton({ mode, isBusy, isDisabled, onPress }: ApproveButtonProps) {
  return (
    <FooterButton
      icon={getButtonIcon(icons[mode] ?? CheckCircleIcon)}
      loading={isBusy}
      disabled={isDisabled || isBusy}
      onPress={onPress}
    >
      {i18n.buttonTitles.approve}
    </FooterButton>
  );
}
