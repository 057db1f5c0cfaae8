/*
 * Shows a sheet with one pressable row for each option that the caller hands in. It holds no
 * state: visibility lives with the caller, and both the modal and its back button report through
 * the same setter.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { View } from 'react-native';
import { QlModal, SelectItem } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import type { ThemeTokenName } from '@/theme/tokens/themeTokens';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface MoreOption {
  /**
   * Serves as the React key of the row, so it must be unique within one list.
   */
  key: string;
  name: string;
  icon: PhosphorIcon;
  /**
   * The name of a theme token, not a colour; it is looked up in the current theme at each render.
   */
  backgroundColor: ThemeTokenName;
  /** Closes the sheet too, if need be. */
  onPress: () => void;
}

export interface MoreOptionModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  moreOptionList: MoreOption[];
}

/** What can be done with one site or with all. */
export function MoreOptionModal({ modalVisible, setModalVisible, moreOptionList }: MoreOptionModalProps) {
  const { qlThemes } = useQuilletTheme();
  // Pressing a row runs its onPress and nothing else, so an option that should close the sheet has
  // to do so itself.
  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setModalVisible}
      modalTitle={i18n.header.websiteAccessConfig}
      onBackButtonPress={() => setModalVisible(false)}
    >
      <View style={{ gap: qlThemes.marginXS }}>
        {moreOptionList.map(({ key, name, icon, backgroundColor, onPress }) => (
          <SelectItem
            key={key}
            label={name}
            icon={icon}
            iconWeight="bold"
            backgroundColor={String(qlThemes[backgroundColor])}
            onPress={onPress}
          />
        ))}
      </View>
    </QlModal>
  );
}
