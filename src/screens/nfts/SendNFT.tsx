/*
 * Finds one NFT in the store by the route's parameters, asks for a recipient and submits the
 * transfer. The item fixes the network and the transfer's parameters, so the recipient is the only
 * thing to enter. All conditions meet in `canSend`, which governs both buttons and `send` itself.
 * The form of the owner's address decides between the EVM and the Substrate request, and the
 * result goes to `onSuccess`. Once `isDone` is set, the closing screen takes the place of the
 * form.
 */
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { isEthereumAddress } from '@/base/addresses/codec';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { ownValue } from '@/base/ownValue';
import { InputAddress } from '@/components/address-input/InputAddress';
import { Button, Typography } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { FormItem } from '@/components/fields/FormItem';
import { NetworkField } from '@/components/fields/NetworkField';
import { ImagePreview } from '@/components/image-preview/ImagePreview';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import { useGetChainPrefixBySlug } from '@/core/chains/useGetChainPrefixBySlug';
import type { NftItem } from '@/core/messages/records/nfts';
import { evmNftSubmitTransaction, substrateNftSubmitTransaction } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { showSubmission } from '@/core/transactions/showSubmission';
import { useHandleSubmitTransaction } from '@/core/transactions/useHandleSubmitTransaction';
import { useSubmission } from '@/core/transactions/useSubmission';
import { useTransaction } from '@/core/transactions/useTransaction';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { checkNftRecipient } from './checkNftRecipient';
import { nftParamsHandler } from './getNftParams';

const UNKNOWN = 'unknown';
/**
 * One shared object, so a search without a result can be recognised by identity. It spares the
 * rest of the screen its null checks, and because `params` is null for it, it cannot be sent.
 */
const unknownItem: NftItem = { id: UNKNOWN, chain: UNKNOWN, collectionId: UNKNOWN, owner: UNKNOWN };

/** Gives one piece of a collection to somebody else. */
export function SendNFT({ route, navigation }: ScreenProps<'SendNFT'>) {
  const { chain: chainSlug = '', collectionId = '', itemId = '', owner = '' } = route.params ?? {};
  const { padding, size, colorTextLight1 } = useQuilletTheme().qlThemes;
  const { isNetConnected } = useContext(WebRunnerContext);
  const chain = useAppSelector(({ chainStore }) => ownValue(chainStore.chainInfoMap, chainSlug));
  const addressPrefix = useGetChainPrefixBySlug(chainSlug);
  const { nftItems, nftCollections } = useAppSelector(({ nft }) => nft);
  // All four must match, since an id by itself may occur in several collections or networks.
  // Owners are compared with `isSameAddress` and not as text, because one Substrate account can be
  // written with different prefixes.
  const item =
    nftItems.find(
      (candidate) =>
        isSameAddress(candidate.owner, owner) &&
        candidate.chain === chainSlug &&
        candidate.collectionId === collectionId &&
        candidate.id === itemId,
    ) ?? unknownItem;
  // Needed only for the backup picture, so it may be undefined.
  const collection = nftCollections.find(
    (candidate) => candidate.chain === chainSlug && candidate.collectionId === collectionId,
  );

  const { title, form, onChangeChainValue, onTransactionDone, transactionDoneInfo } = useTransaction('send-nft', {
    mode: 'onChange',
    reValidateMode: 'onChange',
    defaultValues: { from: owner, recipientAddress: '' },
  });
  const recipient = useWatch({ control: form.control, name: 'recipientAddress' });
  // Used as the field's rule and in `canSend`, so the message and the button follow the same
  // check. It has to answer at once: a promise would count as a trouble in `canSend` and block
  // sending for good. A falsy result means that the recipient is accepted.
  const checkRecipient = (to: string) => checkNftRecipient(to, owner, chain);

  // As an effect event it can change from render to render without running the effect again.
  const followChain = useEffectEvent(onChangeChainValue);
  // Runs on mount and again when the network changes, for example when the item turns up in the
  // store only later. Until then the form is given the network "unknown".
  useEffect(() => followChain(item.chain), [item.chain]);

  const [isDone, setIsDone] = useState(false);
  // The setter is handed over here, and `send` does not touch it: the change to the closing screen
  // is left to this hook.
  const { onSuccess, onError } = useHandleSubmitTransaction(onTransactionDone, setIsDone);
  const { isSubmitting, runAlone } = useSubmission(onError);
  // While a transfer is being submitted, the phone's back button is held, in line with the
  // disabled header.
  useBackButton(isSubmitting, () => true);

  // Without parameters there is nothing to submit, and `canSend` stays false.
  const params = item === unknownItem ? null : nftParamsHandler(item);
  // The recipient is checked afresh on each render. The form's errors would not do, as they stay
  // empty until the field is first validated.
  const canSend = !!owner && !!params && !!isNetConnected && !isSubmitting && !checkRecipient(recipient);
  const send = () => {
    // The disabled buttons are not enough, because the keyboard's submit key calls `send`
    // directly.
    if (!canSend) return;
    dismissKeyboard();
    void runAlone(async () => {
      // Chosen by the format of the owner's address and not by the network.
      const submit = isEthereumAddress(owner) ? evmNftSubmitTransaction : substrateNftSubmitTransaction;
      // The sender is rewritten with the network's prefix, while the recipient is passed on as it
      // stands in the form.
      const request = {
        senderAddress: reformatAddress(owner, addressPrefix),
        networkKey: item.chain,
        recipientAddress: recipient,
        nftItemName: item.name,
        params,
        nftItem: item,
      };
      // A rejection skips `onSuccess` and is left to `runAlone`, whose hook was given `onError`.
      onSuccess(await showSubmission(submit(request)));
    });
  };

  // Has to stay below all the hooks, since React needs the same ones in the same order on each
  // render.
  if (isDone) return <TransactionDone transactionDoneInfo={transactionDoneInfo} />;
  // A tap beside the fields puts the keyboard away, and `accessible={false}` keeps the large
  // pressable area from becoming a single element for screen readers. An item without a name is
  // titled by its id, so id 12 reads "#12".
  return (
    <ContainerWithSubHeader
      isShowMainHeader
      disabledMainHeader={isSubmitting}
      title={title}
      titleTextAlign="left"
      disabled={isSubmitting}
      onPressBack={navigation.goBack}
      rightButtonTitle={i18n.transferNft.send}
      disableRightButton={!canSend}
      onPressRightIcon={send}
    >
      <ScrollView keyboardShouldPersistTaps="handled">
        <Pressable accessible={false} onPress={dismissKeyboard} style={{ padding, gap: size }}>
          <ImagePreview
            mainUrl={item.image}
            backupUrl={collection?.image}
            borderPlace="full"
            borderRadius={10}
            style={styles.picture}
          />
          <Typography.Title level={5} style={[styles.name, { color: colorTextLight1 }]}>
            {item.name || `#${item.id}`}
          </Typography.Title>
          <FormItem
            name="recipientAddress"
            control={form.control}
            rules={{ validate: checkRecipient }}
            render={({ field }) => (
              <InputAddress
                label={i18n.inputLabel.sendTo}
                placeholder={i18n.placeholder.accountAddress}
                value={field.value}
                onChangeText={field.onChange}
                onBlur={field.onBlur}
                onSubmitEditing={send}
                chain={chainSlug}
                addressPrefix={addressPrefix}
                networkGenesisHash={chain?.substrateInfo?.genesisHash}
                showAddressBook
                fitNetwork
                disabled={isSubmitting}
              />
            )}
          />
          <NetworkField label={i18n.inputLabel.network} networkKey={item.chain} />
          {!isNetConnected && <Warning isDanger message={i18n.warningMessage.noInternetMessage} />}
        </Pressable>
      </ScrollView>
      <View style={{ padding }}>
        <Button loading={isSubmitting} disabled={!canSend} onPress={send}>
          {i18n.transferNft.send}
        </Button>
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  picture: { width: 182, height: 182, alignSelf: 'center' },
  name: { textAlign: 'center' },
});
