/*
 * Draws a cancel and an approve button that report the choice through send, as false or true. Both
 * presses go through the one answer function of useAnswer, which is set up with ANSWER_DELAY.
 */
import { CheckCircleIcon, XCircleIcon } from 'phosphor-react-native';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { ANSWER_DELAY, useAnswer } from '../useAnswer';
import { ConfirmationFooter } from './ConfirmationFooter';
import { FooterButton } from './FooterButton';

export interface ApproveFooterProps {
  /**
   * Disables the approve button alone; the request can still be cancelled.
   */
  canApprove: boolean;
  send: (isApproved: boolean) => Promise<unknown>;
}

/** The buttons of a request that needs no signature. */
export function ApproveFooter({ canApprove, send }: ApproveFooterProps) {
  // The busy state is drawn on the approve button only.
  const { isBusy, answer } = useAnswer(ANSWER_DELAY);
  return (
    <ConfirmationFooter>
      <FooterButton type="secondary" icon={getButtonIcon(XCircleIcon)} onPress={() => answer(() => send(false))}>
        {i18n.common.cancel}
      </FooterButton>
      <FooterButton
        icon={getButtonIcon(CheckCircleIcon)}
        disabled={!canApprove}
        loading={isBusy}
        onPress={() => answer(() => send(true))}
      >
        {i18n.buttonTitles.approve}
      </FooterButton>
    </ConfirmationFooter>
  );
}
