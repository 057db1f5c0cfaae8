import { PlusCircleIcon } from 'phosphor-react-native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { answerNewest } from '@/base/answerNewest';
import { ownValue } from '@/base/ownValue';
import { _isChainTestNet } from '@/chain-registry/chains';
import { _parseMetadataForSmartContractAsset } from '@/chain-registry/keys';
import { InputAddress } from '@/components/address-input/InputAddress';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { ChainSelector } from '@/components/choosers/ChainSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { Button } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { FormItem } from '@/components/fields/FormItem';
import { InputText } from '@/components/fields/InputText';
import { NetworkField } from '@/components/fields/NetworkField';
import { TokenTypeSelectField } from '@/components/fields/TokenTypeSelectField';
import { getButtonIcon } from '@/components/getButtonIcon';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { TokenTypeSelector } from '@/components/select-items/TokenTypeSelector';
import type { SelectModalHandle } from '@/components/select-modal/SelectSheet';
import { checkContract, type ContractCheck } from '@/core/assets/checkContract';
import { useGetContractSupportedChains } from '@/core/assets/useGetContractSupportedChains';
import { completeConfirmation, upsertCustomToken } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { toast } from '@/core/toast/toast';
import { useSubmission } from '@/core/transactions/useSubmission';
import { useTransaction } from '@/core/transactions/useTransaction';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { WebRunnerContext } from '@/theme/WebRunnerContext';
import { getNftType, getNftTypeSupported } from './nftTypes';

const NOT_CHECKED = { status: 'notChecked' } as const;

/** Adds a collection by the address of its contract. A site that has asked for it gets its answer from here. */
export function ImportNft({ route, navigation }: ScreenProps<'ImportNft'>) {
  const request = route.params?.payload;
  const { padding, size } = useQuilletTheme().qlThemes;
  const { isNetConnected = false, isReady = false, reload } = useContext(WebRunnerContext);
  const chains = useGetContractSupportedChains();
  const chainSelector = useRef<ChooserHandle>(null);
  const typeSelector = useRef<SelectModalHandle>(null);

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

  const [check, setCheck] = useState<ContractCheck | typeof NOT_CHECKED>(NOT_CHECKED);
  const [checkNewest] = useState(() => answerNewest(checkContract));
  const validate = async (contractAddress: string) => {
    setCheck(NOT_CHECKED);
    const { chain: originChain, selectedNftType } = form.getValues();
    const result = await checkNewest({ contractAddress, originChain, type: selectedNftType });
    setCheck(result);
    if (result.status === 'refused') return result.trouble;
    if (result.name) form.setValue('collectionName', result.name);
    return undefined;
  };
  const checkAgain = useEffectEvent((..._choice: string[]) => {
    if (smartContract) void form.trigger('smartContract');
  });
  useEffect(() => checkAgain(chain, type), [chain, type]);

  const showTrouble = () => toast.show(i18n.errorMessage.occurredError, { type: 'danger' });
  const { isSubmitting, runAlone } = useSubmission(() => {
    toast.hideAll();
    showTrouble();
  });
  useHandlerHardwareBackPress(isSubmitting);

  const chainInfo = ownValue(chains, chain);
  const canImport =
    check.status === 'found' &&
    !errors.smartContract &&
    !!type &&
    !!chainInfo &&
    !!collectionName.trim() &&
    isNetConnected &&
    isReady &&
    !isSubmitting;

  const answerSite = (isApproved: boolean) =>
    request ? completeConfirmation('addTokenRequest', { id: request.id, isApproved }).catch(() => false) : undefined;

  const importCollection = () =>
    runAlone(async () => {
      if (check.status !== 'found' || !type || !chainInfo) return;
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
      toast.hideAll();
      if (!isStored) {
        showTrouble();
        return;
      }
      await answerSite(true);
      toast.show(i18n.common.addNftSuccess, { type: 'success' });
      navigation.navigate('Home');
      reload?.();
    });

  const leave = () => {
    void answerSite(false);
    navigation.navigate('Home');
  };

  return (
    <ContainerWithSubHeader title={title} disabled={isSubmitting} onPressBack={leave}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <ChainSelector
          chainSelectorRef={chainSelector}
          items={Object.values(chains)}
          selectedValueMap={{ [chain]: true }}
          onSelectItem={({ slug }) => {
            onChangeChainValue(slug);
            form.setValue('selectedNftType', getNftType(slug, chains));
          }}
          renderSelected={() => (
            <NetworkField
              networkKey={chain}
              label={i18n.inputLabel.network}
              placeholder={i18n.placeholder.selectNetwork}
              showIcon
            />
          )}
        />
        <TokenTypeSelector
          tokenTypeRef={typeSelector}
          items={getNftTypeSupported(chainInfo)}
          selectedValueMap={{ [type]: true }}
          disabled={getNftTypeSupported(chainInfo).length === 0}
          onSelectItem={({ value }) => {
            form.setValue('selectedNftType', value);
            typeSelector.current?.onCloseModal();
          }}
          renderSelected={() => <TokenTypeSelectField value={type} showIcon />}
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
        <View style={{ gap: size }}>
          {!isNetConnected && <Warning isDanger message={i18n.warningMessage.noInternetMessage} />}
          {!isReady && <Warning isDanger message={i18n.warningMessage.webRunnerDeadMessage} />}
          {!!chain && !checkChainConnected(chain) && (
            <>
              <AlertBox
                type="warning"
                title={i18n.warningTitle.updateNetwork}
                description={i18n.warningMessage.enableNetworkMessage}
              />
              <Button type="ghost" icon={getButtonIcon(PlusCircleIcon)} onPress={() => showPopupEnableChain(chain)}>
                {i18n.buttonTitles.enableNetwork}
              </Button>
            </>
          )}
        </View>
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
