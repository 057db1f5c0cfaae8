import { CheckCircleIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import type { WalletAccount } from '@/base/records/accounts';
import { Icon, Typography } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountInfoField } from './AccountInfoField';

const SHOWN = 2;

/** The first ones by name, the others by number. */
export function MigratedAccounts({ accounts }: { accounts: WalletAccount[] }) {
  const { colorSuccess, colorTextTertiary, sizeXS } = useQuilletTheme().qlThemes;
  const otherCount = accounts.length - SHOWN;
  return (
    <View style={{ gap: sizeXS }}>
      {accounts.slice(0, SHOWN).map(({ address, name }) => (
        <AccountInfoField
          key={address}
          address={address}
          name={name}
          rightIcon={<Icon phosphorIcon={CheckCircleIcon} size="sm" weight="fill" iconColor={colorSuccess} />}
        />
      ))}
      {otherCount > 0 && (
        <Typography.Text style={[styles.others, { color: colorTextTertiary }]}>
          {i18n.applyMasterPassword.andOther + otherCount + i18n.applyMasterPassword.accounts.toLowerCase()}
        </Typography.Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ others: { textAlign: 'center' } });
