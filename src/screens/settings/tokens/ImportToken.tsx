import { useContext, useEffect, useEffectEvent } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { _isChainTestNet } from '@/chain-registry/chains';
import { _parseMetadataForSmartContractAsset } from '@/chain-registry/keys';
import type { ChainAsset } from '@/chain-registry/types';
import { InputAddress } from '@/components/address-input/InputAddress';
import { ContractPlaceFields } from '@/components/contract-import/ContractPlaceFields';
import { ImportObstacles } from '@/components/contract-import/ImportObstacles';
import { Button } from '@/components/design-system-ui';
import { FormItem } from '@/components/fields/FormItem';
import { InputText } from '@/components/fields/InputText';
import { TextField } from '@/components/fields/TextField';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useContractCheck } from '@/core/assets/useContractCheck';
import { useGetContractSupportedChains } from '@/core/assets/useGetContractSupportedChains';
import { completeConfirmation, upsertCustomToken } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { useTransaction } from '@/core/transactions/useTransaction';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say, useStoring } from '../useStoring';
import { getDefaultTokenType, listTokenTypes } from './tokenTypes';

/** Adds a token by the address of its contract. A site that has asked for it gets its answer from here. */
export function ImportToken({ route, navigation }: ScreenProps<'ImportToken'>) {
  const request = route.params?.payload;
  const { padding, sizeXS } = useQuilletTheme().qlThemes;
  const { isNetConnected = false, isReady = false } = useContext(WebRunnerContext);
  const chains = useGetContractSupportedChains();

  const firstChain = request?.payload.originChain ?? '';
  const { title, form, onChangeChainValue, showPopupEnableChain, checkChainConnected } = useTransaction(
    'import-token',
    {
      defaultValues: {
        chain: firstChain,
        selectedTokenType: getDefaultTokenType(ownValue(chains, firstChain)),
        contractAddress: request?.payload.contractAddress ?? '',
        priceId: '',
      },
    },
  );
  const { control } = form;
  const [chain, type, contractAddress, priceId] = useWatch({
    control,
    name: ['chain', 'selectedTokenType', 'contractAddress', 'priceId'],
  });
  const { errors } = useFormState({ control });

  const { check, askContract } = useContractCheck();
  const validate = async (address: string) => {
    const { chain: originChain, selectedTokenType } = form.getValues();
    const result = await askContract({ contractAddress: address, originChain, type: selectedTokenType });
    return result.status === 'refused' ? result.trouble : undefined;
  };
  const checkAgain = useEffectEvent((..._circumstances: unknown[]) => {
    if (contractAddress) void form.trigger('contractAddress');
  });
  // No contract is found on a network that is off.
  const isChainOn = checkChainConnected(chain);
  useEffect(() => checkAgain(chain, type, isChainOn), [chain, type, isChainOn]);

  const { isStoring, store } = useStoring(navigation, i18n.errorMessage.occurredError);

  const chainInfo = ownValue(chains, chain);
  const canAdd =
    check.status === 'found' &&
    !errors.contractAddress &&
    !!check.symbol &&
    !!type &&
    !!chainInfo &&
    isNetConnected &&
    isReady &&
    !isStoring;
  const answerSite = (isApproved: boolean) =>
    request ? completeConfirmation('addTokenRequest', { id: request.id, isApproved }).catch(() => false) : undefined;

  const addToken = () => {
    if (!canAdd) return;
    const { name, symbol, decimals } = check;
    const token: ChainAsset = {
      originChain: chain,
      slug: '',
      name,
      symbol,
      decimals,
      priceId,
      minAmount: null,
      assetType: type,
      metadata: _parseMetadataForSmartContractAsset(contractAddress),
      multiChainAsset: null,
      hasValue: !_isChainTestNet(chainInfo),
      icon: '',
    };
    void store(
      () => upsertCustomToken(token),
      () => {
        void answerSite(true);
        say(i18n.notificationMessage.addTokenSuccessfully, 'success');
      },
    );
  };
  const leave = () => {
    void answerSite(false);
    if (navigation.canGoBack()) navigation.goBack();
  };
  useHandlerHardwareBackPress(isStoring, leave);

  // Until the contract has been asked, the site's own description is shown.
  const facts = { notChecked: request?.payload, refused: 'known' in check ? check.known : undefined, found: undefined };
  const { name, symbol, decimals } = (check.status === 'found' ? check : facts[check.status]) ?? {};
  return (
    <ContainerWithSubHeader title={title} disabled={isStoring} onPressBack={leave}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <ContractPlaceFields
          chains={chains}
          chain={chain}
          onSelectChain={(selected) => {
            onChangeChainValue(selected.slug);
            form.setValue('selectedTokenType', getDefaultTokenType(selected));
          }}
          networkLabel={i18n.common.network}
          networkPlaceholder={i18n.placeholder.searchNetwork}
          types={listTokenTypes(chainInfo)}
          type={type}
          onSelectType={(selected) => form.setValue('selectedTokenType', selected)}
        />
        <FormItem
          name="contractAddress"
          control={control}
          rules={{ validate }}
          style={{ marginBottom: sizeXS }}
          render={({ field }) => (
            <InputAddress
              label={i18n.importToken.contractAddress}
              placeholder={i18n.placeholder.typeOrPasteContractAddress}
              value={field.value}
              onChangeText={field.onChange}
              onBlur={field.onBlur}
              onSideEffectChange={field.onBlur}
              isValidValue={check.status !== 'refused'}
              reValidate={() => void form.trigger('contractAddress')}
              // A contract must not be offered as a recipient later.
              saveAddress={false}
              disabled={!chain}
            />
          )}
        />
        <View style={[styles.row, { gap: sizeXS }]}>
          <TextField text={symbol} placeholder={i18n.placeholder.symbol} outerStyle={styles.half} />
          <TextField
            text={decimals === undefined ? '' : String(decimals)}
            placeholder={i18n.placeholder.decimals}
            outerStyle={styles.half}
          />
        </View>
        <TextField text={name} placeholder="Token name" />
        <FormItem
          name="priceId"
          control={control}
          render={({ field }) => (
            <InputText
              placeholder={i18n.placeholder.priceId}
              value={field.value}
              onChangeText={field.onChange}
              onBlur={field.onBlur}
              isBusy={!canAdd}
              readonly
              onSubmitField={addToken}
            />
          )}
        />
        <ImportObstacles isChainOff={!!chain && !isChainOn} onEnableChain={() => showPopupEnableChain(chain)} />
      </ScrollView>
      <View style={[styles.row, { gap: sizeXS, padding }]}>
        <Button block type="secondary" disabled={isStoring} onPress={leave}>
          {i18n.common.cancel}
        </Button>
        <Button block disabled={!canAdd} loading={isStoring} onPress={addToken}>
          {i18n.common.addToken}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, half: { flex: 1 } });
