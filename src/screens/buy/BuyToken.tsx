import { ShoppingCartIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Button, PageIcon, Typography } from '@/components/design-system-ui';
import { AccountSelectField } from '@/components/fields/AccountSelectField';
import { TokenSelectField } from '@/components/fields/TokenSelectField';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useEnableChainPrompt } from '@/core/chains/useEnableChainPrompt';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { Disclaimer } from './Disclaimer';
import { DisclaimerModal } from './DisclaimerModal';
import { ServiceModal } from './ServiceModal';
import { useBuyPage } from './useBuyPage';
import { useBuyToken } from './useBuyToken';

/** Leads to the page on which the brand token is bought, after a choice of account, token and service. */
export function BuyToken({ route, navigation }: ScreenProps<'BuyToken'>) {
  const { colorSuccess, colorTextLight4, padding, size, sizeXS } = useQuilletTheme().qlThemes;
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  const buy = useBuyToken(route.params?.symbol ?? '');
  const openPage = useBuyPage();
  const { showPopupEnableChain } = useEnableChainPrompt();
  const [agreed, setAgreed] = useState<Readonly<Record<string, boolean>>>({});
  const [isDisclaimerShown, showDisclaimer] = useState(false);

  const goHome = () => navigation.navigate('Home');
  useBackButton(true, () => {
    goHome();
    return true;
  });

  const { selectedBuyAccount: account, selectedBuyToken: token, selectedService: service } = buy;
  const onPressBuy = () => {
    if (service && ownValue(agreed, service)) void openPage();
    else showDisclaimer(true);
  };
  const onConfirm = (isConfirmed: boolean) => () => {
    if (isConfirmed && service) {
      void openPage();
      setAgreed({ ...agreed, [service]: true });
    }
    showDisclaimer(false);
  };

  return (
    <ContainerWithSubHeader title={i18n.header.buyToken} isShowMainHeader onPressBack={goHome}>
      <ScrollView contentContainerStyle={{ padding }} keyboardShouldPersistTaps="handled">
        <View style={[styles.icon, { paddingBottom: size }]}>
          <PageIcon icon={ShoppingCartIcon} color={colorSuccess} />
        </View>
        <AccountSelector
          items={buy.buyAccountSelectorItems}
          selectedValueMap={account ? { [account.address]: true } : {}}
          onSelectItem={({ address }) => buy.openSelectBuyAccount(address)}
          disabled={!isAllAccount}
          accountSelectorRef={buy.accountBuyRef}
          renderSelected={() => (
            <AccountSelectField
              label={i18n.inputLabel.selectAcc}
              accountName={account?.name ?? ''}
              value={account?.address}
              showIcon
            />
          )}
        />
        <View style={[styles.choices, { gap: sizeXS }]}>
          <View style={styles.half}>
            <FullSizeSelectModal
              ref={buy.tokenBuyRef}
              selectModalType="single"
              selectModalItemType="token"
              title={i18n.header.selectToken}
              placeholder={i18n.placeholder.searchToken}
              items={buy.buyTokenSelectorItems}
              selectedValueMap={token ? { [token.slug]: true } : {}}
              onSelectItem={({ slug, originChain }) => {
                buy.openSelectBuyToken(slug);
                showPopupEnableChain(originChain);
              }}
              disabled={!account}
              renderSelected={() => <TokenSelectField logoKey={token?.slug ?? ''} value={token?.symbol} showIcon />}
            />
          </View>
          <View style={styles.half}>
            <ServiceModal
              serviceRef={buy.serviceBuyRef}
              items={buy.serviceItems}
              selectedService={service}
              onPressItem={buy.onPressItem}
              disabled={!account || !token}
            />
          </View>
        </View>
        <Typography.Text style={[styles.message, { color: colorTextLight4, paddingVertical: size }]}>
          {i18n.message.buyMessage}
        </Typography.Text>
      </ScrollView>
      <View style={{ padding }}>
        <Button icon={getButtonIcon(ShoppingCartIcon)} disabled={!account || !token || !service} onPress={onPressBuy}>
          {i18n.buttonTitles.buyNow}
        </Button>
      </View>
      <DisclaimerModal
        modalVisible={isDisclaimerShown}
        setVisible={showDisclaimer}
        onConfirm={onConfirm}
        content={<Disclaimer service={buy.disclaimerData} />}
      />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  icon: { alignItems: 'center' },
  choices: { flexDirection: 'row' },
  half: { flex: 1 },
  message: { textAlign: 'center' },
});
