/*
 * Collects a network, a contract address, a type and a name, has the contract checked and stores
 * the collection as a custom token. The validation of the address field asks the contract, and its
 * outcome in `check` decides, along with the form's errors and the connection, whether the button
 * can be pressed. A change of network or type runs the validation again. When a site's request has
 * led here, it is told of approval after the storing and of refusal when the user leaves.
 */
import { PlusCircleIcon } from 'phosphor-react-native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { _isChainTestNet } from '@/chain-registry/chains';
import { _parseMetadataForSmartContractAsset } from '@/chain-registry/keys';
import { InputAddress } from '@/components/address-input/InputAddress';
import { ContractPlaceFields } from '@/components/contract-import/ContractPlaceFields';
import { ImportObstacles } from '@/components/contract-import/ImportObstacles';
import { Button } from '@/components/design-system-ui';
import { FormItem } from '@/components/fields/FormItem';
import { InputText } from '@/components/fields/InputText';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useContractCheck } from '@/core/assets/useContractCheck';
import { useGetContractSupportedChains } from '@/core/assets/useGetContractSupportedChains';
import { completeConfirmation, upsertCustomToken } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { toast } from '@/core/toast/toast';
import { useSubmission } from '@/core/transactions/useSubmission';
import { useTransaction } from '@/core/transactions/useTransaction';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getNftType, getNftTypeSupported } from './nftTypes';

/** Adds a collection by the address of its contract. A site that has asked for it gets its answer from here. */
export function ImportNft({ route, navigation }: ScreenProps<'ImportNft'>) {
  // Set when a site has asked for the collection, and its values then fill the form in advance.
  // Without it there is nobody to answer.
  const request = route.params?.payload;
  const { padding } = useQuilletTheme().qlThemes;
  const { isNetConnected = false, isReady = false, reload } = useContext(WebRunnerContext);
  const chains = useGetContractSupportedChains();

  const firstChain = request?.payload.originChain ?? '';
  const { title, form, onChangeChainValue, showPopupEnableChain, checkChainConnected } = useTransaction('import-nft', {
    mode: 'onChange',
    reValidateMode: 'onChange',
    defaultValues: {
      chain: firstChain,
      smartContract: request?.payload.contractAddress ?? '',
      selectedNftType: getNftType(firstChain, chains),
      collectionName: request?.payload.name ?? '',
    },
  });
  const [chain, smartContract, type, collectionName] = useWatch({
    control: form.control,
    name: ['chain', 'smartContract', 'selectedNftType', 'collectionName'],
  });
  const { errors } = useFormState({ control: form.control });

  const { check, askContract } = useContractCheck();
  // Network and type are read from the form at the time of the call and not from the last render,
  // so a check sees the values selected just before it. A returned trouble becomes the field's
  // error, and undefined means that the address is accepted.
  const validate = async (contractAddress: string) => {
    const { chain: originChain, selectedNftType } = form.getValues();
    const result = await askContract({ contractAddress, originChain, type: selectedNftType });
    if (result.status === 'refused') return result.trouble;
    // The contract's own name replaces what stands in the name field, even if the user typed it or
    // the site sent it. A contract that gives no name leaves the field alone.
    if (result.name) form.setValue('collectionName', result.name);
    return undefined;
  };
  // The arguments are not read; they give the effect's dependencies a visible use. Being an effect
  // event, it sees the latest address without the effect depending on it. Otherwise each typed
  // letter would start a second validation beside the form's own.
  const checkAgain = useEffectEvent((..._circumstances: unknown[]) => {
    if (smartContract) void form.trigger('smartContract');
  });
  // No contract is found on a network that is off.
  const isChainOn = checkChainConnected(chain);
  // Also runs on mount, so an address that came with a site's request is checked before the user
  // touches the field.
  useEffect(() => checkAgain(chain, type, isChainOn), [chain, type, isChainOn]);

  const showTrouble = () => toast.show(i18n.errorMessage.occurredError, { type: 'danger' });
  const { isSubmitting, runAlone } = useSubmission(() => {
    toast.hideAll();
    showTrouble();
  });

  // Undefined unless the chosen network is among the supported ones, and then nothing can be
  // imported.
  const chainInfo = ownValue(chains, chain);
  // The contract must have been found and the field must be free of errors as well. A name made
  // only of spaces does not count as one.
  const canImport =
    check.status === 'found' &&
    !errors.smartContract &&
    !!type &&
    !!chainInfo &&
    !!collectionName.trim() &&
    isNetConnected &&
    isReady &&
    !isSubmitting;

  // A failed answer turns into false instead of a rejection. So a collection that is already
  // stored is not reported as a failure, and `leave` can ignore the promise.
  const answerSite = (isApproved: boolean) =>
    request ? completeConfirmation('addTokenRequest', { id: request.id, isApproved }).catch(() => false) : undefined;

  const importCollection = () =>
    runAlone(async () => {
      // The disabled button does not narrow these types for the compiler: `check.symbol` below can
      // be read only once the status is known to be "found".
      if (check.status !== 'found' || !type || !chainInfo) return;
      // Without a symbol from the contract, one is made from the name: "Blue Birds" becomes
      // "BLUEBIRDS". Decimals, price and minimum amount are null, and on a test network the token
      // is marked as having no value.
      const isStored = await upsertCustomToken({
        originChain: chain,
        slug: '',
        name: collectionName,
        symbol: check.symbol || collectionName.replaceAll(' ', '').toUpperCase(),
        decimals: null,
        priceId: null,
        minAmount: null,
        assetType: type,
        metadata: _parseMetadataForSmartContractAsset(smartContract),
        multiChainAsset: null,
        hasValue: !_isChainTestNet(chainInfo),
        icon: '',
      });
      // Clears earlier messages, so that an old error does not stand beside the new outcome.
      toast.hideAll();
      // The form stays open and the site gets no answer yet, so the user can try again or leave.
      if (!isStored) {
        showTrouble();
        return;
      }
      // The site hears of approval only once the collection is stored. The wait comes before the
      // success message and the move to the home screen.
      await answerSite(true);
      toast.show(i18n.common.addNftSuccess, { type: 'success' });
      navigation.navigate('Home');
      // The context may offer no `reload`, hence the optional call. It comes last, after the
      // message and the navigation.
      reload?.();
    });

  // Serves both the header and the phone's back button, so a site gets its refusal either way. The
  // answer is not awaited, and the screen changes at once.
  const leave = () => {
    void answerSite(false);
    navigation.navigate('Home');
  };
  useHandlerHardwareBackPress(isSubmitting, leave);

  return (
    <ContainerWithSubHeader title={title} disabled={isSubmitting} onPressBack={leave}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <ContractPlaceFields
          chains={chains}
          chain={chain}
          onSelectChain={({ slug }) => {
            // The types on offer depend on the network, so the type is set anew with it; the one
            // chosen before may not exist on the new network.
            onChangeChainValue(slug);
            form.setValue('selectedNftType', getNftType(slug, chains));
          }}
          networkLabel={i18n.inputLabel.network}
          networkPlaceholder={i18n.placeholder.selectNetwork}
          types={getNftTypeSupported(chainInfo)}
          type={type}
          onSelectType={(selected) => form.setValue('selectedNftType', selected)}
        />
        <FormItem
          name="smartContract"
          control={form.control}
          rules={{ validate }}
          style={{ marginBottom: 8 }}
          render={({ field }) => (
            <InputAddress
              label={i18n.inputLabel.contractAddress}
              placeholder={i18n.placeholder.enterOrPasteAnAddress}
              value={field.value}
              onChangeText={field.onChange}
              onBlur={field.onBlur}
              onSideEffectChange={field.onBlur}
              isValidValue={check.status !== 'refused'}
              reValidate={() => void form.trigger('smartContract')}
              // A contract must not be offered as a recipient later.
              saveAddress={false}
              disabled={!chain}
            />
          )}
        />
        <FormItem
          name="collectionName"
          control={form.control}
          render={({ field }) => (
            <InputText
              label={i18n.inputLabel.nftCollectionName}
              value={field.value}
              onChangeText={field.onChange}
              onBlur={field.onBlur}
            />
          )}
        />
        <ImportObstacles isChainOff={!!chain && !isChainOn} onEnableChain={() => showPopupEnableChain(chain)} />
      </ScrollView>
      <View style={{ padding }}>
        <Button
          loading={isSubmitting}
          disabled={!canImport}
          icon={getButtonIcon(PlusCircleIcon)}
          onPress={() => void importCollection()}
        >
          {i18n.importEvmNft.importNft}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}
