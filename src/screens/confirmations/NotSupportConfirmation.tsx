import { StyleSheet } from 'react-native';
import { Button, Typography } from '@/components/design-system-ui';
import { SiteAccountRow } from '@/components/site/SiteAccountRow';
import type { ConfirmationQueueItem } from '@/core/store/useConfirmationsInfo';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { checkSigner } from './chooseBody';
import type { BodyProps } from './ConfirmationBody';
import { ConfirmationContent } from './parts/ConfirmationContent';
import { ConfirmationFooter } from './parts/ConfirmationFooter';
import { ConfirmationGeneralInfo } from './parts/ConfirmationGeneralInfo';
import { RequestTitle } from './parts/RequestTitle';
import { useGetAccountTitleByAddress } from './parts/useGetAccountTitleByAddress';
import { refuseRequest } from './refuseRequest';
import { ANSWER_DELAY, useAnswer } from './useAnswer';

/** A request for a signature that the account can't give. */
export function NotSupportConfirmation({ type, request }: BodyProps) {
  const { account, isMessage } = checkSigner({ type, item: request } as ConfirmationQueueItem) ?? {};
  const accountTitle = useGetAccountTitleByAddress(account?.address);
  const { colorTextTertiary, colorWarning } = useQuilletTheme().qlThemes;
  const { isBusy, answer } = useAnswer(ANSWER_DELAY);
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle title={isMessage ? i18n.confirmation.signatureRequest : i18n.confirmation.approveRequest} />
        <Typography.Text style={[styles.explanation, { color: colorTextTertiary }]}>
          {i18n.confirmation.notSpMessagePart1}
          <Typography.Text style={{ color: colorWarning }}>{`\u00A0"${accountTitle}"`}</Typography.Text>
          {`. ${i18n.confirmation.notSpMessagePart2}.`}
        </Typography.Text>
        <SiteAccountRow address={account?.address ?? ''} name={account?.name} isSelected={false} isFaded />
      </ConfirmationContent>
      <ConfirmationFooter>
        <Button block loading={isBusy} onPress={() => answer(() => refuseRequest(type, request.id))}>
          {i18n.buttonTitles.backToHome}
        </Button>
      </ConfirmationFooter>
    </>
  );
}

const styles = StyleSheet.create({ explanation: { textAlign: 'center' } });
