import { XCircleIcon } from 'phosphor-react-native';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import type { BodyProps } from './ConfirmationBody';
import { ConfirmationFooter } from './parts/ConfirmationFooter';
import { FooterButton } from './parts/FooterButton';
import { refuseRequest } from './refuseRequest';
import { useAnswer } from './useAnswer';

/** For a kind that has no body: it can at least be refused, and what waits behind it be reached. */
export function NoBodyConfirmation({ type, request }: BodyProps) {
  const { isBusy, answer } = useAnswer();
  return (
    <ConfirmationFooter>
      <FooterButton
        type="secondary"
        icon={getButtonIcon(XCircleIcon)}
        loading={isBusy}
        onPress={() => answer(() => refuseRequest(type, request.id))}
      >
        {i18n.common.cancel}
      </FooterButton>
    </ConfirmationFooter>
  );
}
