import { CopyIcon, ExportIcon, GiftIcon, TrashIcon, XIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { toShort } from '@/base/toShort';
import { Avatar, BackgroundIcon, Button, Icon, QRCode } from '@/components/design-system-ui';
import type { ButtonProps } from '@/components/design-system-ui/button/Button';
import { EditAccountInputText } from '@/components/password/EditAccountInputText';
import { ReferralModal } from '@/components/referral/ReferralModal';
import { SubScreenContainer } from '@/components/screen-frame/SubScreenContainer';
import { useIsHalvernAccount } from '@/core/accounts/halvernAccount';
import { AccountSignMode } from '@/core/accounts/signMode';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useGetAccountSignModeByAddress } from '@/core/accounts/useGetAccountSignModeByAddress';
import type { ScreenProps } from '@/core/navigation/routes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useCopyClipboard } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountNameField } from './AccountNameField';
import { ForgetAccountSheet } from './ForgetAccountSheet';
import { useForgetAccount } from './useForgetAccount';

/** One account: its address, its name, and what can be done with it. */
export function AccountDetail({ navigation, route }: ScreenProps<'EditAccount'>) {
  const { address, name } = route.params;
  const theme = useQuilletTheme().qlThemes;
  const account = useGetAccountByAddress(address);
  const canExport = useGetAccountSignModeByAddress(address) === AccountSignMode.PASSWORD;
  const isHalvern = useIsHalvernAccount(address);
  const { isForgetting, ask, confirmation } = useForgetAccount(navigation, account?.address);
  const [isSharing, setIsSharing] = useState(false);
  const copy = useCopyClipboard(address);

  return (
    <SubScreenContainer
      navigation={navigation}
      title={i18n.header.accountDetails}
      rightIcon={XIcon}
      rightIconLabel={i18n.common.close}
      onPressRightIcon={useGoHome()}
    >
      <ScrollView contentContainerStyle={[styles.content, { gap: theme.sizeSM }]} keyboardShouldPersistTaps="handled">
        <QRCode
          value={address}
          errorLevel="Q"
          QRSize={4}
          outerEyesRadius={11}
          innerEyesRadius={4}
          pieceBorderRadius={2.3}
        />
        <View style={{ paddingTop: theme.sizeSM }}>
          {/* The route may come to show another account: what is typed belongs to one. */}
          <AccountNameField key={address} address={address} firstName={name} />
          <EditAccountInputText
            label={i18n.common.accountAddress}
            value={toShort(address)}
            isDisabled
            prefix={
              <View style={{ marginRight: theme.marginXS }}>
                <Avatar value={address} size={24} />
              </View>
            }
            suffix={
              <Button
                type="ghost"
                size="xs"
                accessibilityLabel={i18n.common.copyToClipboard}
                icon={<Icon phosphorIcon={CopyIcon} size="sm" iconColor={theme.colorTextLight4} />}
                onPress={copy}
              />
            }
          />
        </View>
        {!isHalvern && (
          <ActionButton
            icon={ExportIcon}
            color={theme['green-6']}
            disabled={!canExport}
            onPress={() => navigation.navigate('AccountExport', { address })}
          >
            {i18n.buttonTitles.exportThisAcc}
          </ActionButton>
        )}
        <ActionButton icon={GiftIcon} color={theme.colorPrimary} onPress={() => setIsSharing(true)}>
          Share Referral
        </ActionButton>
        {!isHalvern && (
          <ActionButton
            icon={TrashIcon}
            color={theme.colorError}
            externalTextStyle={{ color: theme.colorError }}
            loading={isForgetting}
            disabled={isForgetting}
            onPress={ask}
          >
            {i18n.buttonTitles.removeThisAcc}
          </ActionButton>
        )}
      </ScrollView>
      <ReferralModal visible={isSharing} setVisible={setIsSharing} onClose={() => setIsSharing(false)} />
      <ForgetAccountSheet {...confirmation} />
    </SubScreenContainer>
  );
}

interface ActionButtonProps extends Omit<ButtonProps, 'icon'> {
  icon: PhosphorIcon;
  color: string;
}

function ActionButton({ icon, color, disabled, ...buttonProps }: ActionButtonProps) {
  const { colorTextLight5 } = useQuilletTheme().qlThemes;
  return (
    <Button
      type="secondary"
      contentAlign="left"
      disabled={disabled}
      icon={
        <BackgroundIcon
          shape="circle"
          phosphorIcon={icon}
          weight="fill"
          backgroundColor={disabled ? colorTextLight5 : color}
        />
      }
      {...buttonProps}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingVertical: 16 } });
