import { FloppyDiskIcon, UserIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { ActivityIndicator, BackgroundIcon, Icon } from '@/components/design-system-ui';
import { EditAccountInputText } from '@/components/password/EditAccountInputText';
import { HALVERN_ACCOUNT_NAME, useIsHalvernAccount } from '@/core/accounts/halvernAccount';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { editAccount } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { createRename } from './createRename';
import { useGetAvatarSubIcon } from './useGetAvatarSubIcon';

export interface AccountNameFieldProps {
  address: string;
  /** The name when the screen opens. */
  firstName: string;
}

/** An account's name, saved while it is typed. */
export function AccountNameField({ address, firstName }: AccountNameFieldProps) {
  const theme = useQuilletTheme().qlThemes;
  const isFixed = useIsHalvernAccount(address);
  const [name, setName] = useState(isFixed ? HALVERN_ACCOUNT_NAME : firstName);
  const [isSaving, setIsSaving] = useState(false);
  const [rename] = useState(() => createRename((newName) => editAccount(address, newName), setIsSaving));
  const subIcon = useGetAvatarSubIcon(useGetAccountByAddress(address), 32);

  return (
    <EditAccountInputText
      label={i18n.common.accountName}
      value={name}
      isDisabled={isFixed}
      returnKeyType="go"
      onChangeText={(text) => {
        setName(text);
        rename.type(text);
      }}
      onSubmitField={() => {
        dismissKeyboard();
        rename.save(name);
      }}
      prefix={
        <View style={{ marginRight: theme.marginXS }}>
          <BackgroundIcon
            shape="circle"
            size="xs"
            phosphorIcon={subIcon?.Icon ?? UserIcon}
            backgroundColor={theme.colorPrimary}
            weight="fill"
          />
        </View>
      }
      suffix={
        isSaving ? (
          <ActivityIndicator size={20} />
        ) : (
          <Icon phosphorIcon={FloppyDiskIcon} size="sm" iconColor={theme.colorTextLight4} />
        )
      }
    />
  );
}
