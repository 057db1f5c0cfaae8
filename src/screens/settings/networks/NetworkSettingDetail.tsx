/*
 * Shows one network and lets the user change its provider and page addresses, or delete it. The
 * stored values come from the chain and its state; the user's edits are kept apart and laid over
 * them, and the result feeds the fields, the test for changes and the update request. A provider
 * can be chosen in the selector or arrive by device event after it was added. Saving and deleting
 * each have their own useStoring, so that the screen can tell which one is running.
 */
import { FloppyDiskIcon, PlusIcon, TrashIcon } from 'phosphor-react-native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, TouchableOpacity, View } from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { ownValue } from '@/base/ownValue';
import { _getBlockExplorerFromChain, _getCrowdloanUrlFromChain } from '@/chain-registry/chains';
import { _isCustomChain } from '@/chain-registry/keys';
import { DeleteModal } from '@/components/confirm-modals/DeleteModal';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { useFetchChainInfo } from '@/core/chains/useFetchChainInfo';
import { useFetchChainState } from '@/core/chains/useFetchChainState';
import { removeChain, upsertChain } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useLastKnown } from '@/core/rendering/useLastKnown';
import { i18n } from '@/i18n/i18n';
import { deviceEvents } from '@/platform/device-events';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say, useStoring } from '../useStoring';
import { NetworkFacts } from './NetworkFacts';
import { arePagesSound, type NetworkPages, PageInputs } from './PageInputs';
import { CHANGE_RPC_SELECTOR } from './providerEvents';
import { RpcSelectField } from './RpcSelectField';
import { RpcSelectorModal } from './RpcSelectorModal';

interface Changes extends Partial<NetworkPages> {
  currentProvider?: string;
}

/** One network: what it is, through whom it is reached, and the pages about it. */
export function NetworkSettingDetail({ navigation, route }: ScreenProps<'NetworkSettingDetail'>) {
  const { chainSlug } = route.params;
  const { padding } = useQuilletTheme().qlThemes;
  // A network that was deleted stays on the screen until the screen has gone.
  const chain = useLastKnown(useFetchChainInfo(chainSlug));
  // Kept like the chain, so that the provider doesn't go blank when the network is deleted.
  const state = useLastKnown(useFetchChainState(chainSlug));
  const selector = useRef<SelectModalHandle>(null);

  // Holds only the fields that the user has touched. The others go on following the stored values,
  // even if these arrive or change after the first render.
  const [changes, setChanges] = useState<Changes>({});
  const change = (changed: Changes) => setChanges((before) => ({ ...before, ...changed }));
  // Selects a provider as soon as it has been added. The functional update needs nothing from the
  // render, so one subscription lasts as long as the screen; what deviceEvents.on returns serves
  // as the effect's cleanup.
  useEffect(
    () =>
      deviceEvents.on(CHANGE_RPC_SELECTOR, (currentProvider: string) =>
        setChanges((before) => ({ ...before, currentProvider })),
      ),
    [],
  );

  const stored = {
    currentProvider: state?.currentProvider ?? '',
    blockExplorer: _getBlockExplorerFromChain(chain) ?? '',
    crowdloanUrl: _getCrowdloanUrlFromChain(chain),
  };
  const edited = { ...stored, ...changes };
  const isChanged = Object.entries(stored).some(([field, value]) => ownValue(edited, field) !== value);

  const saving = useStoring(navigation, i18n.notificationMessage.pleaseTryAgain);
  const deleting = useStoring(navigation, i18n.notificationMessage.pleaseTryAgain);
  // The provider is empty until the state is known, so nothing can be saved before then. A running
  // deletion blocks saving too, or an update could be sent for a network that is being removed.
  const canSave = isChanged && edited.currentProvider !== '' && arePagesSound(edited) && !deleting.isStoring;
  const providers = chain?.providers ?? {};
  const save = () => {
    // The return key of the page inputs also leads here and doesn't pass through the button's
    // disabled state.
    if (!canSave) return;
    void saving.store(
      () => upsertChain({ mode: 'update', chainEditInfo: { slug: chainSlug, providers, ...edited } }),
      () => say(i18n.notificationMessage.updatedChainSuccessfully, 'success'),
    );
  };
  // The deletion runs only as the confirmed action of the modal. The remaining props belong to the
  // DeleteModal below.
  const { onPress: askToDelete, ...confirmation } = useConfirmModal(
    () =>
      void deleting.store(
        () => removeChain(chainSlug),
        () => say(i18n.notificationMessage.deleteChainSuccessfully, 'success'),
      ),
  );

  // With exactly one provider there is nothing to choose, so a press leads straight to adding
  // another, and the field shows a plus. With none or several, the selector opens.
  const chooseProvider = (openSelector: () => void) => {
    if (Object.keys(providers).length === 1) navigation.navigate('AddProvider', { slug: chainSlug });
    else openSelector();
  };
  // The bin works only for a custom network whose state says active is false. While the state is
  // unknown the comparison with false fails, and the bin stays disabled.
  return (
    <ContainerWithSubHeader
      title={i18n.header.networkDetails}
      onPressBack={() => navigation.goBack()}
      rightIcon={TrashIcon}
      rightIconLabel={i18n.header.deleteNetwork}
      disableRightButton={!_isCustomChain(chainSlug) || state?.active !== false || deleting.isStoring}
      onPressRightIcon={() => askToDelete().catch(() => undefined)}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <RpcSelectorModal
          rpcSelectorRef={selector}
          chainSlug={chainSlug}
          selectedValueMap={{ [edited.currentProvider]: true }}
          onPressBack={() => selector.current?.onCloseModal()}
          onSelectItem={({ value }) => change({ currentProvider: value })}
          renderSelectModalBtn={(openSelector) => (
            <TouchableOpacity
              accessibilityRole="button"
              activeOpacity={BUTTON_ACTIVE_OPACITY}
              onPress={() => chooseProvider(openSelector)}
            >
              <RpcSelectField
                value={ownValue(providers, edited.currentProvider) ?? ''}
                rightIcon={Object.keys(providers).length === 1 ? PlusIcon : undefined}
              />
            </TouchableOpacity>
          )}
        />
        {chain && <NetworkFacts chain={chain} />}
        <PageInputs pages={edited} onChange={change} hasCrowdloans={!chain?.bitcoinInfo} onSubmit={save} />
      </ScrollView>
      <View style={{ padding }}>
        <Button disabled={!canSave} loading={saving.isStoring} icon={getButtonIcon(FloppyDiskIcon)} onPress={save}>
          {i18n.buttonTitles.save}
        </Button>
      </View>
      <DeleteModal title={i18n.header.deleteNetwork} message={i18n.message.deleteNetworkMessage} {...confirmation} />
    </ContainerWithSubHeader>
  );
}
