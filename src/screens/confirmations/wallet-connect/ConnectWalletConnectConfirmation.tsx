import { CheckCircleIcon, PlusCircleIcon, XCircleIcon } from 'phosphor-react-native';
import { Fragment, type ReactNode, useState } from 'react';
import { convertKeyTypes } from '@/base/accounts/keyTypes';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { WALLET_CONNECT_EIP155_NAMESPACE } from '@/chain-registry/walletConnectChains';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { explainError } from '@/core/messages/explainError';
import { approveWalletConnectSession, rejectWalletConnectSession } from '@/core/messages/requests';
import { updateIsDeepLinkConnect } from '@/core/store/slices/settings';
import { dispatch, store, useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { returnToCaller } from '@/platform/links';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { BodyProps } from '../ConfirmationBody';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationFooter } from '../parts/ConfirmationFooter';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { FooterButton } from '../parts/FooterButton';
import { useSelectWalletConnectAccount } from './useSelectWalletConnectAccount';
import { WCAccountSelect } from './WCAccountSelect';
import { WCNetworkSelected, WCNetworkSupported } from './WCNetworkFields';

/** The user may have come from another app, which is waiting for them. */
async function approve(id: string, accounts: string[]): Promise<void> {
  try {
    await approveWalletConnectSession({ id, accounts });
    toast.show(i18n.message.connectSuccessfully, { type: 'success' });
    if (store.getState().settings.isDeepLinkConnect) returnToCaller();
  } catch (error) {
    toast.show(explainError(error as Error, i18n.errorMessage.walletRestarted), { type: 'danger' });
  }
}

/** A dApp elsewhere wants to be connected. */
export function ConnectWalletConnectConfirmation({ request, navigation }: BodyProps<'connectWCRequest'>) {
  const hasMasterPassword = useAppSelector(({ accountState }) => accountState.hasMasterPassword);
  const proposal = useSelectWalletConnectAccount(request.request.params);
  const { namespaceAccounts, missingType, isUnSupportCase, isExpired, supportOneNamespace } = proposal;
  const [busyWith, setBusyWith] = useState<'approve' | 'reject'>();
  const { onPress: afterUnlock } = useUnlockModal(navigation);

  const answer = async (kind: 'approve' | 'reject', send: () => Promise<unknown>) => {
    setBusyWith(kind);
    await send().catch(() => null);
    dispatch(updateIsDeepLinkConnect(false));
    setBusyWith(undefined);
  };
  const reject = () => void answer('reject', () => rejectWalletConnectSession({ id: request.id }));
  const connect = () => {
    const accounts = namespaceAccounts.flatMap(({ appliedAccounts }) => appliedAccounts);
    void answer('approve', () =>
      approve(
        request.id,
        accounts.filter((address) => !isAccountAll(address)),
      ),
    );
  };
  // The proposal goes on waiting meanwhile.
  const createAccount = () => {
    const keyTypes = convertKeyTypes(missingType);
    if (hasMasterPassword) void afterUnlock(() => navigation.replace('CreateAccount', { keyTypes, isBack: true }))();
    else navigation.replace('CreatePassword', { pathName: 'CreateAccount', state: keyTypes });
  };

  const isValid = !isUnSupportCase && !isExpired;
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        {isUnSupportCase && (
          <>
            <AlertBox
              type="warning"
              title={i18n.warningTitle.unsupportedNetworkTitle}
              description={i18n.warningMessage.unsupportedNetworkMessage}
            />
            <WCNetworkSupported networks={proposal.supportedChains} />
          </>
        )}
        {!isUnSupportCase && isExpired && (
          <AlertBox
            type="warning"
            title={i18n.warningTitle.expiredConnectionTitle}
            description={i18n.warningMessage.expiredConnectionMessage}
          />
        )}
        {isValid &&
          namespaceAccounts.map(({ namespace, networks, ...accounts }) => {
            const isEvm = namespace === WALLET_CONNECT_EIP155_NAMESPACE;
            const ofKind = isEvm ? i18n.common.evmNetworks : i18n.common.substrateNetworks;
            return (
              <Fragment key={namespace}>
                {!proposal.supportOneChain && (
                  <>
                    <Heading>{supportOneNamespace ? i18n.common.networks : ofKind}</Heading>
                    <WCNetworkSelected networks={networks} />
                  </>
                )}
                {supportOneNamespace && <Heading>{i18n.common.chooseAccount}</Heading>}
                <WCAccountSelect
                  {...accounts}
                  namespace={namespace}
                  useModal={!supportOneNamespace}
                  onSelectAccount={(address, applyNow) => proposal.onSelectAccount(namespace, address, applyNow)}
                  onApply={() => proposal.onApplyAccounts(namespace)}
                  onCancel={() => proposal.onCancelSelectAccounts(namespace)}
                />
              </Fragment>
            );
          })}
      </ConfirmationContent>
      <ConfirmationFooter>
        <FooterButton
          type="secondary"
          icon={getButtonIcon(XCircleIcon)}
          disabled={busyWith !== undefined}
          onPress={reject}
        >
          {i18n.common.cancel}
        </FooterButton>
        {isValid && missingType.length > 0 && (
          <FooterButton icon={getButtonIcon(PlusCircleIcon)} disabled={busyWith !== undefined} onPress={createAccount}>
            {i18n.buttonTitles.createOne}
          </FooterButton>
        )}
        {isValid && missingType.length === 0 && (
          <FooterButton
            icon={getButtonIcon(CheckCircleIcon)}
            loading={busyWith === 'approve'}
            disabled={!proposal.canApprove || busyWith !== undefined}
            onPress={connect}
          >
            {i18n.buttonTitles.approve}
          </FooterButton>
        )}
      </ConfirmationFooter>
    </>
  );
}

function Heading({ children }: { children: ReactNode }) {
  const { colorTextLight1, fontSizeHeading6, lineHeightHeading6 } = useQuilletTheme().qlThemes;
  const lineHeight = fontSizeHeading6 * lineHeightHeading6;
  return (
    <Typography.Text style={[FontSemiBold, { color: colorTextLight1, fontSize: fontSizeHeading6, lineHeight }]}>
      {children}
    </Typography.Text>
  );
}
