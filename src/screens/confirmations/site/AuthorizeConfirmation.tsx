import { PlusCircleIcon, ShieldSlashIcon, XCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ALL_ACCOUNT_KEY, EVM_ACCOUNT_TYPE, SUBSTRATE_ACCOUNT_TYPE } from '@/base/constants';
import type { AccountAuthType, KeyType } from '@/base/records/accounts';
import { Button, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { SiteAccountRow, type SiteAccountRowProps } from '@/components/site/SiteAccountRow';
import { filterAuthorizeAccounts } from '@/core/accounts/filterAuthorizeAccounts';
import { useUnlockModal } from '@/core/lock/useUnlockModal';
import { approveAuthRequestV2, cancelAuthRequestV2, rejectAuthRequestV2 } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { BodyProps } from '../ConfirmationBody';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { ConfirmationFooter } from '../parts/ConfirmationFooter';
import { ConfirmationGeneralInfo } from '../parts/ConfirmationGeneralInfo';
import { FooterButton } from '../parts/FooterButton';
import { RequestTitle } from '../parts/RequestTitle';
import { useAnswer } from '../useAnswer';
import { completeSelection, getSelected, toggleAccount, type AccountSelection } from './siteAccounts';

const families: Record<AccountAuthType, { label: string; keyTypes: KeyType[] }> = {
  substrate: { label: 'Substrate', keyTypes: [SUBSTRATE_ACCOUNT_TYPE] },
  evm: { label: 'EVM', keyTypes: [EVM_ACCOUNT_TYPE] },
  both: { label: 'Substrate & EVM', keyTypes: [SUBSTRATE_ACCOUNT_TYPE, EVM_ACCOUNT_TYPE] },
};

/** A site asks for accounts. */
export function AuthorizeConfirmation({ request, navigation }: BodyProps<'authorizeRequest'>) {
  const { accountAuthType = 'both', allowedAccounts } = request.request;
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const [choices, setChoices] = useState<AccountSelection>({});
  const offered = filterAuthorizeAccounts(accounts, accountAuthType);
  const selection = completeSelection(choices, accounts, offered, allowedAccounts);
  const { isBusy, answer } = useAnswer();
  const refuse = () => answer(() => cancelAuthRequestV2(request.id));

  if (offered.length === 0)
    return <NoAccount request={request} accountAuthType={accountAuthType} refuse={refuse} navigation={navigation} />;

  const rows: Pick<SiteAccountRowProps, 'address' | 'name' | 'members'>[] = offered.map(({ address, name }) => ({
    address,
    name,
  }));
  const members = rows.map(({ address }) => address);
  if (rows.length > 1) rows.unshift({ address: ALL_ACCOUNT_KEY, name: i18n.common.allAccounts, members });
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <ChooseText />
        {rows.map((row) => (
          <SiteAccountRow
            key={row.address}
            {...row}
            isSelected={!!selection[row.address]}
            onPress={() => setChoices(toggleAccount(selection, row.address, offered))}
          />
        ))}
      </ConfirmationContent>
      <ConfirmationFooter>
        <Button
          type="danger"
          icon={getButtonIcon(ShieldSlashIcon)}
          accessibilityLabel={i18n.common.block}
          onPress={() => answer(() => rejectAuthRequestV2(request.id))}
        />
        <FooterButton type="secondary" onPress={refuse}>
          {i18n.common.cancel}
        </FooterButton>
        <FooterButton
          loading={isBusy}
          disabled={!offered.some(({ address }) => selection[address])}
          onPress={() => answer(() => approveAuthRequestV2(request.id, getSelected(selection)))}
        >
          {i18n.common.connect}
        </FooterButton>
      </ConfirmationFooter>
    </>
  );
}

function ChooseText() {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <Typography.Text style={{ color: colorTextLight1, textAlign: 'center' }}>
      {i18n.common.chooseAccount}
    </Typography.Text>
  );
}

interface NoAccountProps extends Pick<BodyProps<'authorizeRequest'>, 'request' | 'navigation'> {
  accountAuthType: AccountAuthType;
  refuse: () => void;
}

/** The request goes on waiting while the user makes an account for it. */
function NoAccount({ request, accountAuthType, refuse, navigation }: NoAccountProps) {
  const { label, keyTypes } = families[accountAuthType];
  const { onPress } = useUnlockModal(navigation);
  const create = onPress(() => navigation.replace('CreateAccount', { keyTypes, isBack: true }));
  return (
    <>
      <ConfirmationContent>
        <ConfirmationGeneralInfo request={request} />
        <RequestTitle
          title={i18n.formatString(i18n.common.noAvailableAccount, label)}
          description={i18n.formatString(i18n.common.youDonotHaveAnyAcc, label)}
        />
      </ConfirmationContent>
      <ConfirmationFooter>
        <FooterButton type="secondary" icon={getButtonIcon(XCircleIcon)} onPress={refuse}>
          {i18n.common.cancel}
        </FooterButton>
        <FooterButton icon={getButtonIcon(PlusCircleIcon)} onPress={() => void create()}>
          {i18n.buttonTitles.createOne}
        </FooterButton>
      </ConfirmationFooter>
    </>
  );
}
