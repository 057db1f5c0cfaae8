import { InfoIcon, PencilSimpleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { ownValue } from '@/base/ownValue';
import { _getAssetSymbol } from '@/chain-registry/assets';
import { Icon, Typography } from '@/components/design-system-ui';
import { QuoteRate } from '@/components/swap/QuoteRate';
import { useAppSelector } from '@/core/store/store';
import { isChainflip } from '@/core/swap/isChainflip';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getFeeFigures } from '../quotes/quoteFigures';
import { toPercent } from '../slippage';
import type { useSwap } from '../useSwap';
import { ChooseFeeTokenModal } from './ChooseFeeTokenModal';
import { SlippageModal } from './SlippageModal';
import { SwapIdleWarningModal } from './SwapIdleWarningModal';
import { SwapQuoteDetailModal } from './SwapQuoteDetailModal';
import { SwapQuotesSelectorModal } from './SwapQuotesSelectorModal';
import { SwapTermOfServiceModal } from './SwapTermOfServiceModal';

/** What opens above the swap screen. */
export function SwapSheets({ swap }: { swap: ReturnType<typeof useSwap> }) {
  const { answer, quote, isOpen, setSheet } = swap;
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const price = useAppSelector((state) => state.price);
  const { estimatedFee, feeItems } = getFeeFigures(quote, assetRegistry, price);

  const feeOptions = quote?.feeInfo.feeOptions ?? [];
  const [pickedFeeToken, setPickedFeeToken] = useState('');
  const feeToken = feeOptions.includes(pickedFeeToken) ? pickedFeeToken : feeOptions[0];

  return (
    <>
      <SwapTermOfServiceModal
        modalVisible={isOpen('terms')}
        setModalVisible={setSheet('terms')}
        onPressAcceptBtn={swap.acceptTerms}
      />
      {!swap.recipientError && (
        <SwapQuoteDetailModal
          modalVisible={isOpen('detail')}
          setModalVisible={setSheet('detail')}
          handleRequestLoading={swap.isLoading}
          currentQuote={quote}
          renderRateInfo={() => quote && <QuoteRate quote={quote} isPrecise />}
          renderSlippage={() => (
            <SlippageControl
              percent={toPercent(swap.shownSlippage)}
              onPress={quote && !isChainflip(quote) ? () => setSheet('slippage')(true) : undefined}
            />
          )}
          minimumReceived={swap.minimumReceived.toFixed()}
          symbol={_getAssetSymbol(swap.toAsset)}
          quoteAliveUntil={answer?.aliveUntil}
          value={estimatedFee}
          feeItems={feeItems}
          currencyData={price.currencyData}
          feeAssetInfo={ownValue(assetRegistry, feeToken ?? '')}
          openChooseFeeToken={() => setSheet('feeToken')(true)}
          openSwapSelectorModal={() => setSheet('quotes')(true)}
        />
      )}
      <SwapQuotesSelectorModal
        modalVisible={isOpen('quotes')}
        setModalVisible={setSheet('quotes')}
        items={answer?.quotes ?? []}
        optimalQuoteItem={answer?.recommended}
        selectedItem={quote}
        onSelectItem={(picked) => {
          swap.pickQuote(picked);
          setSheet('quotes')(false);
        }}
      />
      <ChooseFeeTokenModal
        modalVisible={isOpen('feeToken')}
        setModalVisible={setSheet('feeToken')}
        estimatedFee={estimatedFee}
        items={feeOptions}
        selectedItem={feeToken}
        onSelectItem={(slug) => {
          setPickedFeeToken(slug);
          setSheet('feeToken')(false);
        }}
        currencyData={price.currencyData}
      />
      <SlippageModal
        modalVisible={isOpen('slippage')}
        setModalVisible={setSheet('slippage')}
        slippageValue={swap.slippage}
        onApplySlippage={swap.setSlippage}
      />
      <SwapIdleWarningModal
        modalVisible={isOpen('idle')}
        setModalVisible={setSheet('idle')}
        onPressOk={() => setSheet('idle')(false)}
      />
    </>
  );
}

/** Without `onPress` the slippage is fixed. */
function SlippageControl({ percent, onPress }: { percent: string; onPress?: () => void }) {
  const { colorTextLight4, colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress} style={styles.control}>
      <Typography.Text style={{ color: colorTextLight4 }}>Slippage</Typography.Text>
      <Icon phosphorIcon={InfoIcon} size="xs" iconColor={colorTextLight4} />
      <Typography.Text style={{ color: colorTextLight1 }}>{`: ${percent}%`}</Typography.Text>
      {onPress && <Icon phosphorIcon={PencilSimpleIcon} size="xs" iconColor={colorTextLight4} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 8 },
});
