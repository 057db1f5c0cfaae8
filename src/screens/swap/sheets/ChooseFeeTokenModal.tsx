import type { BigNumber } from 'bignumber.js';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { _getAssetPriceId, _getAssetSymbol } from '@/chain-registry/assets';
import { Number, QlModal, Typography } from '@/components/design-system-ui';
import { deviceHeight } from '@/core/device';
import { useAppSelector } from '@/core/store/store';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ChooseFeeItem } from './ChooseFeeItem';

export interface ChooseFeeTokenModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  /** In the currency of the prices. */
  estimatedFee: BigNumber;
  /** Asset slugs. */
  items?: string[];
  selectedItem?: string;
  onSelectItem: (slug: string) => void;
  currencyData: { symbol: string };
}

/** The tokens that can pay the fee, and how much of each that is. */
export function ChooseFeeTokenModal({
  modalVisible,
  setModalVisible,
  estimatedFee,
  items = [],
  selectedItem,
  onSelectItem,
  currencyData,
}: ChooseFeeTokenModalProps) {
  const { colorTextSecondary, sizeXS } = useQuilletTheme().qlThemes;
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const priceMap = useAppSelector(({ price }) => price.priceMap);
  return (
    <QlModal isUseModalV2 modalVisible={modalVisible} setVisible={setModalVisible} modalTitle="Choose fee token">
      <ScrollView style={styles.list} contentContainerStyle={{ gap: sizeXS }}>
        <View style={styles.head}>
          <Typography.Text style={{ color: colorTextSecondary }}>Estimated fee</Typography.Text>
          <Number
            value={estimatedFee}
            decimal={0}
            prefix={currencyData.symbol}
            size={38}
            subFloatNumber
            decimalOpacity={0.45}
            textStyle={FontSemiBold}
          />
          <Typography.Text style={{ color: colorTextSecondary }}>Pay with token:</Typography.Text>
        </View>
        {items.map((slug) => {
          const asset = ownValue(assetRegistry, slug);
          const price = ownValue(priceMap, _getAssetPriceId(asset));
          return (
            <ChooseFeeItem
              key={slug}
              tokenSlug={slug}
              symbol={_getAssetSymbol(asset)}
              value={price ? estimatedFee.div(price) : undefined}
              selected={slug === selectedItem}
              onSelect={onSelectItem}
            />
          );
        })}
      </ScrollView>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: deviceHeight * 0.6 },
  head: { alignItems: 'center', gap: 8, paddingBottom: 8 },
});
