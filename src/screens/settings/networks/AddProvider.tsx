/*
 * Adds a provider typed by the user to one network and makes it the current one. The
 * typed-provider hook holds the input and the result of its check; the input field shows them, and
 * saving is possible only after a successful check. The checked value is then merged with the
 * network's providers, sent as one update, and followed by an event with the new key.
 */
import { InfoIcon } from 'phosphor-react-native';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { TextField } from '@/components/fields/TextField';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useFetchChainInfo } from '@/core/chains/useFetchChainInfo';
import { upsertChain } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { deviceEvents } from '@/platform/device-events';
import { setSoftKeyboardMode } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say, useStoring } from '../useStoring';
import { getChainTypeText, parseProviders } from './networkFacts';
import { NetworkNameField } from './NetworkFacts';
import { networkStyles } from './networkStyles';
import { CHANGE_RPC_SELECTOR } from './providerEvents';
import { ProviderInput } from './ProviderInput';
import { useNativeSymbol } from './useNativeSymbol';
import { useTypedProvider } from './useTypedProvider';

/** Adds a server of the user's own to a network, and takes it into use. */
export function AddProvider({ navigation, route }: ScreenProps<'AddProvider'>) {
  const { slug } = route.params;
  const { padding, sizeXS } = useQuilletTheme().qlThemes;
  // May be undefined, so the fields below fall back to empty values and `save` stops without it.
  const chain = useFetchChainInfo(slug);
  const symbol = useNativeSymbol(slug);
  // One object serves both the input and `save`, so what is saved is what the check was made on.
  const provider = useTypedProvider(slug);
  const { isStoring, store } = useStoring(navigation, i18n.notificationMessage.pleaseTryAgain);
  // The empty dependency list makes this run once, when the screen mounts. The arrow returns the
  // call's result, which React takes as the cleanup if it is a function.
  useEffect(() => setSoftKeyboardMode('pan'), []);

  const { check } = provider;
  const save = () => {
    // The button already requires a successful check but knows nothing of a missing chain, so that
    // case is caught here. The status test also lets TypeScript see that `check.provider` exists.
    if (check.status !== 'success' || !chain) return;
    const { newProviderKey, newProviders } = parseProviders(check.provider, chain.providers);
    // The enlarged set of providers and the key to use go in the same update, so the current key
    // is not sent without the entry it points to.
    const chainEditInfo = { slug, currentProvider: newProviderKey, providers: newProviders };
    void store(
      () => upsertChain({ mode: 'update', chainEditInfo }),
      () => {
        // Carries only the key, so listeners can select the new provider without being told about
        // the rest of the network.
        deviceEvents.emit(CHANGE_RPC_SELECTOR, newProviderKey);
        say(i18n.notificationMessage.addProviderSuccessfully, 'success');
      },
    );
  };

  // Name, symbol and chain type are there for orientation and are not part of what is saved; the
  // provider is the only input. While storing, the input is marked busy and the save button shows
  // its loading state.
  return (
    <ContainerWithSubHeader
      title={i18n.header.addNewProvider}
      onPressBack={() => navigation.goBack()}
      rightIcon={InfoIcon}
      rightIconLabel={i18n.common.info}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <ProviderInput provider={provider} placeholder={i18n.common.provider} isBusy={isStoring} />
        <View style={networkStyles.row}>
          <NetworkNameField name={chain?.name ?? ''} outerStyle={networkStyles.wide} />
          <TextField text={symbol} disabled outerStyle={networkStyles.narrow} />
        </View>
        <TextField text={chain && getChainTypeText(chain)} disabled />
      </ScrollView>
      <View style={{ flexDirection: 'row', gap: sizeXS, padding }}>
        <Button block type="secondary" onPress={() => navigation.goBack()}>
          {i18n.common.cancel}
        </Button>
        <Button block disabled={check.status !== 'success'} loading={isStoring} onPress={save}>
          {i18n.common.save}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}
