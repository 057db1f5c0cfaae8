import { CopyIcon, QrCodeIcon, TrashIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { Button, Icon } from '@/components/design-system-ui';
import { useIsHalvernAccount } from '@/core/accounts/halvernAccount';
import { copyToClipboard } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface SwipeableAccountProps {
  address: string;
  isForgetting: boolean;
  onOpen: (row: SwipeableMethods | null) => void;
  onReceive: () => void;
  onForget: () => void;
  children: ReactNode;
}

/** Behind the row of an account: what can be done with it at once. */
export function SwipeableAccount({
  address,
  isForgetting,
  onOpen,
  onReceive,
  onForget,
  children,
}: SwipeableAccountProps) {
  const { sizeXS } = useQuilletTheme().qlThemes;
  const isHalvern = useIsHalvernAccount(address);
  const row = useRef<SwipeableMethods>(null);

  const closeBefore = (act: () => void) => () => {
    dismissKeyboard();
    row.current?.close();
    act();
  };

  const renderActions = () => (
    <View style={[styles.actions, { gap: sizeXS, paddingLeft: sizeXS }]}>
      <ActionButton
        label={i18n.common.copyToClipboard}
        icon={CopyIcon}
        onPress={closeBefore(() => void copyToClipboard(address))}
      />
      <ActionButton label={i18n.header.yourAddress} icon={QrCodeIcon} onPress={closeBefore(onReceive)} />
      {!isHalvern && (
        <ActionButton
          label={i18n.buttonTitles.removeThisAcc}
          icon={TrashIcon}
          isBusy={isForgetting}
          onPress={closeBefore(onForget)}
        />
      )}
    </View>
  );

  return (
    <ReanimatedSwipeable
      ref={row}
      friction={2}
      leftThreshold={80}
      rightThreshold={40}
      overshootRight={false}
      renderRightActions={renderActions}
      onSwipeableWillOpen={() => onOpen(row.current)}
    >
      {children}
    </ReanimatedSwipeable>
  );
}

interface ActionButtonProps {
  label: string;
  icon: PhosphorIcon;
  isBusy?: boolean;
  onPress: () => void;
}

const ActionButton = ({ label, icon, isBusy = false, onPress }: ActionButtonProps) => (
  <Button
    type="secondary"
    shape="circle"
    size="xs"
    accessibilityLabel={label}
    loading={isBusy}
    disabled={isBusy}
    icon={<Icon phosphorIcon={icon} size="sm" />}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ actions: { flexDirection: 'row', alignItems: 'center' } });
