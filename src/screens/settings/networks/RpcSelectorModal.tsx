/*
 * Lets the user pick one of a network's providers from a sheet, or go on to add another. The
 * providers are read from the chain by its slug, while the selection and the sheet's handle belong
 * to the parent. Picking reports the item through onSelectItem and closes the sheet; nothing is
 * stored here.
 */
import { useNavigation } from '@react-navigation/native';
import { PlusCircleIcon, ShareNetworkIcon } from 'phosphor-react-native';
import type { ReactNode, RefObject } from 'react';
import { View } from 'react-native';
import { Button, SelectItem } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { BasicSelectModal } from '@/components/select-modal/BasicSelectModal';
import type { SelectionMap } from '@/components/select-modal/selectionMap';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { useFetchChainInfo } from '@/core/chains/useFetchChainInfo';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ProviderItem {
  /** The provider's key. */
  value: string;
  /** Its address. */
  label: string;
}

export interface RpcSelectorModalProps {
  chainSlug: string;
  /**
   * Keyed by provider key, not by address, so it must use the same keys as the chain's providers.
   */
  selectedValueMap: SelectionMap;
  /** Closes the sheet. */
  onPressBack: () => void;
  onSelectItem: (item: ProviderItem) => void;
  /**
   * Draws what opens the sheet; the parent decides whether and when to call openModal.
   */
  renderSelectModalBtn: (openModal: () => void) => ReactNode;
  rpcSelectorRef: RefObject<SelectModalHandle | null>;
}

/** The choice among a network's providers, and the way to another one. */
export function RpcSelectorModal({
  chainSlug,
  selectedValueMap,
  onPressBack,
  onSelectItem,
  renderSelectModalBtn,
  rpcSelectorRef,
}: RpcSelectorModalProps) {
  const navigation = useNavigation();
  const theme = useQuilletTheme().qlThemes;
  const chain = useFetchChainInfo(chainSlug);
  const items = Object.entries(chain?.providers ?? {}).map(([value, label]): ProviderItem => ({ value, label }));

  const addProvider = () => {
    // Closes the sheet first, so that it doesn't stay open over the screen that follows. Without a
    // known chain, closing is all that happens.
    onPressBack();
    if (chain) navigation.navigate('AddProvider', { slug: chainSlug });
  };
  return (
    <BasicSelectModal
      ref={rpcSelectorRef}
      selectModalType="single"
      title={i18n.header.providers}
      items={items}
      selectedValueMap={selectedValueMap}
      renderSelectModalBtn={renderSelectModalBtn}
      onBackButtonPress={onPressBack}
      renderCustomItem={(item) => (
        <SelectItem
          icon={ShareNetworkIcon}
          backgroundColor={theme['gray-3']}
          label={item.label}
          isSelected={selectedValueMap[item.value]}
          onPress={() => {
            onSelectItem(item);
            onPressBack();
          }}
        />
      )}
    >
      <View style={{ paddingTop: theme.padding }}>
        <Button icon={getButtonIcon(PlusCircleIcon)} onPress={addProvider}>
          {i18n.buttonTitles.addNewProvider}
        </Button>
      </View>
    </BasicSelectModal>
  );
}
