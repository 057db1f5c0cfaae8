import { CopyIcon, TrashIcon } from 'phosphor-react-native';
import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { _getContractAddressOfToken, _isSmartContractToken } from '@/chain-registry/assets';
import { _isCustomAsset } from '@/chain-registry/keys';
import type { ChainAsset } from '@/chain-registry/types';
import { DeleteModal } from '@/components/confirm-modals/DeleteModal';
import { useConfirmModal } from '@/components/confirm-modals/useConfirmModal';
import { Button, Typography } from '@/components/design-system-ui';
import { Warning } from '@/components/design-system-ui/warning/Warning';
import { AddressField } from '@/components/fields/AddressField';
import { InputText } from '@/components/fields/InputText';
import { NetworkField } from '@/components/fields/NetworkField';
import { TextField } from '@/components/fields/TextField';
import { TokenSelectField } from '@/components/fields/TokenSelectField';
import { getTokenLogo } from '@/components/logos';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { deleteCustomAssets, upsertCustomToken } from '@/core/messages/requests';
import type { ScreenProps } from '@/core/navigation/routes';
import { useAppSelector } from '@/core/store/store';
import { copyToClipboard } from '@/core/toast/useCopyClipboard';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { say, useStoring } from '../useStoring';
import { TokenKindTag } from './TokenKindTag';

/** One token. Those that the user has added can be priced and removed. */
export function ConfigureToken({ navigation, route }: ScreenProps<'ConfigureToken'>) {
  const { padding, sizeXS, size, colorTextLight1 } = useQuilletTheme().qlThemes;
  const { isNetConnected = false } = useContext(WebRunnerContext);
  const [{ slug }] = useState(() => JSON.parse(route.params.tokenDetail) as ChainAsset);
  const asset = useAppSelector(({ assetRegistry }) => ownValue(assetRegistry.assetRegistry, slug));
  const [priceId, setPriceId] = useState(asset?.priceId ?? '');

  const isCustom = asset !== undefined && _isCustomAsset(slug);
  const isContract = asset !== undefined && _isSmartContractToken(asset);
  const saving = useStoring(navigation, i18n.errorMessage.occurredError);
  const deleting = useStoring(navigation, i18n.errorMessage.occurredError);
  const isBusy = saving.isStoring || deleting.isStoring;

  const save = () => {
    if (!asset || !isCustom || !isNetConnected || isBusy) return;
    void saving.store(
      () => upsertCustomToken({ ...asset, priceId }),
      () => undefined,
    );
  };
  const { onPress: askToDelete, ...confirmation } = useConfirmModal(
    () =>
      void deleting.store(
        () => deleteCustomAssets(slug),
        () => say(i18n.common.importTokenSuccessMessage, 'success'),
      ),
  );

  return (
    <ContainerWithSubHeader
      title={i18n.header.tokenDetails}
      disabled={isBusy}
      onPressBack={() => navigation.goBack()}
      rightIcon={TrashIcon}
      rightIconLabel={i18n.header.deleteToken}
      disableRightButton={!isCustom || !isContract || isBusy}
      onPressRightIcon={() => askToDelete().catch(() => undefined)}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding }}>
        <View style={[styles.head, { gap: sizeXS, marginBottom: size }]}>
          {getTokenLogo(asset ? slug : '', undefined, 112)}
          {!!asset?.symbol && (
            <Typography.Title level={3} style={{ color: colorTextLight1 }}>
              {asset.symbol}
            </Typography.Title>
          )}
          {asset && <TokenKindTag asset={asset} />}
        </View>
        {isContract && (
          <AddressField
            label={i18n.importToken.contractAddress}
            address={_getContractAddressOfToken(asset)}
            disableText
            rightIcon={CopyIcon}
            onPressRightIcon={() => void copyToClipboard(_getContractAddressOfToken(asset))}
          />
        )}
        <NetworkField disabled label={i18n.inputLabel.network} networkKey={asset?.originChain} />
        {asset && (
          <>
            <View style={[styles.row, { gap: sizeXS }]}>
              {!!asset.symbol && (
                <TokenSelectField disabled logoKey={slug} value={asset.symbol} outerStyle={styles.half} />
              )}
              {!!asset.name && <TextField disabled text={asset.name} outerStyle={styles.half} />}
            </View>
            <View style={[styles.row, { gap: sizeXS }]}>
              <View style={styles.half}>
                <InputText
                  placeholder={i18n.placeholder.priceId}
                  value={priceId}
                  onChangeText={setPriceId}
                  isBusy={!isCustom || isBusy}
                  readonly={!isCustom}
                  onSubmitField={save}
                />
              </View>
              {!!asset.decimals && <TextField disabled text={String(asset.decimals)} outerStyle={styles.half} />}
            </View>
          </>
        )}
        {!isNetConnected && <Warning isDanger message={i18n.warningMessage.noInternetMessage} />}
      </ScrollView>
      {isCustom && (
        <View style={[styles.row, { gap: sizeXS, padding }]}>
          <Button block type="secondary" disabled={isBusy} onPress={() => navigation.goBack()}>
            {i18n.common.cancel}
          </Button>
          <Button block disabled={!isNetConnected} loading={isBusy} onPress={save}>
            {i18n.common.save}
          </Button>
        </View>
      )}
      <DeleteModal title={i18n.header.deleteToken} message={i18n.message.deleteTokenMessage} {...confirmation} />
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center' },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
});
