/*
 * Lists the kinds of export for an account as rows that can be switched on and off. Which rows
 * there are, and which are disabled, comes from `listExportTypes`; the selection belongs to the
 * parent and is changed through its setter.
 */
import { FileJsIcon, LeafIcon, QrCodeIcon, WalletIcon } from 'phosphor-react-native';
import type { Dispatch, SetStateAction } from 'react';
import { View } from 'react-native';
import type { WalletAccount } from '@/base/records/accounts';
import { SelectItem } from '@/components/design-system-ui';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ExportType, listExportTypes } from './exportTypes';

/**
 * A function, so that the labels are read from `i18n` on each render and not once at import. `as
 * const` keeps each color a literal, which is needed to use it as a key of the theme.
 */
const getLooks = () => ({
  [ExportType.SEED_PHRASE]: { icon: LeafIcon, color: 'green-6', label: i18n.exportAccount.exportSeedPhrase } as const,
  [ExportType.JSON_FILE]: { icon: FileJsIcon, color: 'orange-6', label: i18n.exportAccount.exportJsonFile } as const,
  [ExportType.PRIVATE_KEY]: {
    icon: WalletIcon,
    color: 'magenta-6',
    label: i18n.exportAccount.exportPrivateKey,
  } as const,
  [ExportType.QR_CODE]: { icon: QrCodeIcon, color: 'blue-6', label: i18n.exportAccount.exportQRCode } as const,
});

export interface SelectExportTypeProps {
  account: WalletAccount;
  /** In the order in which they were picked. */
  selectedItems: ExportType[];
  setSelectedItems: Dispatch<SetStateAction<ExportType[]>>;
  /**
   * While true, presses do nothing, but the rows are not disabled as impossible kinds are.
   */
  loading: boolean;
}

/** The kinds of export, of which several can be picked. */
export function SelectExportType({ account, selectedItems, setSelectedItems, loading }: SelectExportTypeProps) {
  const theme = useQuilletTheme().qlThemes;
  const looks = getLooks();
  // Starts from the setter's current items, so two quick presses both count. From [phrase, code],
  // pressing the phrase gives [code]; pressing it again gives [code, phrase], at the end.
  const toggle = (type: ExportType) =>
    setSelectedItems((items) => (items.includes(type) ? items.filter((item) => item !== type) : [...items, type]));
  return (
    <View style={{ gap: theme.sizeXS }}>
      {listExportTypes(account).map(({ type, isPossible }) => (
        <SelectItem
          key={type}
          icon={looks[type].icon}
          backgroundColor={theme[looks[type].color]}
          label={looks[type].label}
          isSelected={selectedItems.includes(type)}
          showUnselect
          disabled={!isPossible}
          onPress={loading ? undefined : () => toggle(type)}
        />
      ))}
    </View>
  );
}
