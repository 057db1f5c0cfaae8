/*
 * Asks the user to accept or refuse the chain metadata that a site sends, and shows its token
 * symbol, decimals and spec version in two columns. The values come from the inner request, the id
 * and the site's url from the record around it. Both footer buttons hand `answer` a callback with
 * that id, one to approve and one to reject.
 */
import { CheckCircleIcon, XCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { approveMetaRequest, rejectMetaRequest } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { BodyProps } from '../ConfirmationBody';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationFooter } from '../parts/ConfirmationFooter';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { FooterButton } from '../parts/FooterButton';
import { RequestTitle } from '../parts/RequestTitle';
import { useAnswer } from '../useAnswer';

/** A site offers newer metadata of a chain. */
export function MetadataConfirmation({ request }: BodyProps<'metadataRequest'>) {
  // `request` is the record with id and url, and its own `request` field holds the offered
  // metadata. The replies need the outer id, so keep the two levels apart.
  const { chain, tokenSymbol, tokenDecimals, specVersion } = request.request;
  // `answer` takes a function, not a running promise, so the reply is not sent before that
  // function is called. `isBusy` drives the loading state of the confirm button only.
  const { isBusy, answer } = useAnswer();
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle
          title={i18n.confirmation.yourMetadataIsOutOfDate}
          description={i18n.formatString(i18n.confirmation.metadataDescription, chain, request.url)}
        />
        <View style={styles.lines}>
          <Line label={i18n.common.symbol} value={tokenSymbol} />
          <Line label={i18n.common.decimals} value={String(tokenDecimals)} />
          <Line label={i18n.common.specVersion} value={String(specVersion)} />
        </View>
      </ConfirmationContent>
      <ConfirmationFooter>
        <FooterButton
          type="secondary"
          icon={getButtonIcon(XCircleIcon)}
          onPress={() => answer(() => rejectMetaRequest(request.id))}
        >
          {i18n.common.cancel}
        </FooterButton>
        <FooterButton
          icon={getButtonIcon(CheckCircleIcon)}
          loading={isBusy}
          onPress={() => answer(() => approveMetaRequest(request.id))}
        >
          {i18n.common.confirm}
        </FooterButton>
      </ConfirmationFooter>
    </>
  );
}

/**
 * Label and value each take half of the row and the label is aligned right, so the columns meet in
 * the middle however long the texts are. `value` has to be a string, hence the String() around the
 * numbers above.
 */
function Line({ label, value }: { label: string; value: string }) {
  const { colorTextLight1, colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.line}>
      <Typography.Text style={[styles.half, styles.label, { color: colorTextTertiary }]}>{label}</Typography.Text>
      <Typography.Text style={[styles.half, { color: colorTextLight1 }]}>{value}</Typography.Text>
    </View>
  );
}

/**
 * Text colours are not set here because they depend on the theme, which is known only while
 * rendering; `Line` adds them inline.
 */
const styles = StyleSheet.create({
  lines: { gap: 8, paddingBottom: 8 },
  line: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  label: { textAlign: 'right' },
});
