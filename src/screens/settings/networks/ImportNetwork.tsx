/*
 * Imports a network from the address of one node. Leaving the address field has useTypedProvider
 * check it; the constants that a check brings fill the read-only name, symbol and type fields. The
 * user may add a price id and two page addresses, which are kept in state here. Saving joins the
 * checked address, the constants and these additions into one insert request. Typing in the
 * address field again withdraws the check, which empties the read-only fields and blocks saving.
 */
import { FloppyDiskIcon, GlobeIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import { ScrollView, type TextInputInstance, View } from 'react-native';
import { _generateCustomProviderKey } from '@/chain-registry/keys';
import { Button } from '@/components/design-system-ui';
import { InputText } from '@/components/fields/InputText';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import type { ChainEditInfo, ChainValidationResult, UpsertChainRequest } from '@/core/messages/records/chains';
import { upsertChain } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say, useStoring } from '../useStoring';
import { networkStyles } from './networkStyles';
import { arePagesSound, PageInputs } from './PageInputs';
import { ProviderInput } from './ProviderInput';
import { useTypedProvider } from './useTypedProvider';

type Additions = Required<Pick<ChainEditInfo, 'priceId' | 'blockExplorer' | 'crowdloanUrl'>>;

/**
 * The chain type follows evmChainId alone: with 1284 the network is stored as 'EVM'; with null,
 * undefined or 0 it is stored as 'Substrate' with evmChainId 0. The other fallbacks use ??, so a
 * reported 0 is kept and only null and undefined are replaced.
 */
function describeNetwork(provider: string, constants: ChainValidationResult, additions: Additions): UpsertChainRequest {
  const { name, symbol, decimals, evmChainId, addressPrefix, paraId, genesisHash, existentialDeposit } = constants;
  // The network starts with a single provider, so index 0 can't clash with another key. The same
  // key has to appear in providers, or currentProvider would point at nothing.
  const currentProvider = _generateCustomProviderKey(0);
  return {
    mode: 'insert',
    chainEditInfo: {
      slug: '',
      currentProvider,
      providers: { [currentProvider]: provider },
      name,
      symbol,
      chainType: evmChainId ? 'EVM' : 'Substrate',
      ...additions,
    },
    chainSpec: {
      genesisHash: genesisHash ?? '',
      decimals,
      addressPrefix: addressPrefix ?? 0,
      paraId: paraId ?? 0,
      evmChainId: evmChainId ?? 0,
      existentialDeposit: existentialDeposit ?? '0',
    },
  };
}

const noAdditions: Additions = { priceId: '', blockExplorer: '', crowdloanUrl: '' };

/** Adds a network by the address of one of its nodes, which provides the rest. */
export function ImportNetwork({ navigation }: ScreenProps<'ImportNetwork'>) {
  const { padding } = useQuilletTheme().qlThemes;
  const provider = useTypedProvider();
  const [additions, setAdditions] = useState(noAdditions);
  // Merges into the previous state, so changing one field keeps the other two, also when several
  // changes come before the next render.
  const add = (changed: Partial<Additions>) => setAdditions((before) => ({ ...before, ...changed }));
  const pageInput = useRef<TextInputInstance>(null);
  const { isStoring, store } = useStoring(navigation, i18n.notificationMessage.pleaseTryAgain);

  const { check } = provider;
  const constants = 'constants' in check ? check.constants : undefined;
  // Stays undefined or empty while there are no constants, hence the fallback where it is shown.
  // An EVM chain id goes before a genesis hash.
  const type = constants?.evmChainId ? 'EVM' : constants?.genesisHash && 'Substrate';
  const canSave = check.status === 'success' && arePagesSound(additions);
  const save = () => {
    // The return key of the last page input calls save too, past the disabled button, so the
    // conditions are tested here as well. The status test also narrows the type for check.provider
    // and check.constants.
    if (check.status !== 'success' || !canSave) return;
    // The address comes from the check, since the typed text may still hold spaces that validate
    // strips before asking.
    void store(
      () => upsertChain(describeNetwork(check.provider, check.constants, additions)),
      () => say(i18n.notificationMessage.importedChainSuccessfully, 'success'),
    );
  };

  return (
    <ContainerWithSubHeader title={i18n.header.importNetwork} onPressBack={() => navigation.goBack()}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <ProviderInput provider={provider} placeholder={i18n.importNetwork.providerUrl} isBusy={isStoring} />
        <View style={networkStyles.row}>
          <View style={networkStyles.wide}>
            <InputText
              leftIcon={GlobeIcon}
              placeholder={i18n.importNetwork.chainName}
              value={constants?.name ?? ''}
              isBusy
              readonly
            />
          </View>
          <View style={networkStyles.narrow}>
            <InputText placeholder={i18n.importNetwork.symbol} value={constants?.symbol ?? ''} isBusy readonly />
          </View>
        </View>
        <View style={networkStyles.row}>
          <View style={networkStyles.narrow}>
            <InputText
              placeholder={i18n.importNetwork.priceId}
              value={additions.priceId}
              onChangeText={(priceId) => add({ priceId })}
              onSubmitField={() => pageInput.current?.focus()}
            />
          </View>
          <View style={networkStyles.narrow}>
            <InputText placeholder={i18n.importNetwork.chainType} value={type || ''} isBusy readonly />
          </View>
        </View>
        <PageInputs ref={pageInput} pages={additions} onChange={add} onSubmit={save} />
      </ScrollView>
      <View style={{ padding }}>
        <Button disabled={!canSave} loading={isStoring} icon={getButtonIcon(FloppyDiskIcon)} onPress={save}>
          {i18n.buttonTitles.save}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}
