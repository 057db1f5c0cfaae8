import type { BigNumber } from 'bignumber.js';
import {
  CaretDownIcon,
  CaretRightIcon,
  CaretUpIcon,
  InfoIcon,
  ListBulletsIcon,
  PencilSimpleIcon,
} from 'phosphor-react-native';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { SwapFeeType } from '@/base/enums/swap';
import { swapCustomFormatter } from '@/base/numbers/swapCustomFormatter';
import { _getAssetSymbol } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import {
  ActivityIndicator,
  BackgroundIcon,
  Divider,
  Icon,
  Logo,
  PageIcon,
  QlFullSizeModal,
  Typography,
} from '@/components/design-system-ui';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { PictureText } from '@/components/rows/PictureText';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { SwapRoute } from '@/components/swap/SwapRoute';
import type { SwapQuote } from '@/core/messages/records/swap';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { QuoteResetTime } from '../quotes/QuoteResetTime';

export interface SwapFeeItem {
  label: string;
  /** In the currency of the prices. */
  value: BigNumber;
  prefix: string;
  suffix?: string;
  type: SwapFeeType;
}

export interface SwapQuoteDetailModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  handleRequestLoading: boolean;
  currentQuote?: SwapQuote;
  renderRateInfo: () => ReactNode;
  renderSlippage: () => ReactNode;
  /** In whole tokens of `symbol`. */
  minimumReceived: string;
  symbol: string;
  quoteAliveUntil?: number;
  /** All fees in the currency of the prices. */
  value: BigNumber;
  feeItems: SwapFeeItem[];
  currencyData: { symbol: string };
  /** The token that pays the fees. */
  feeAssetInfo?: ChainAsset;
  openChooseFeeToken: () => void;
  openSwapSelectorModal: () => void;
}

/** All about the quote that would be carried out. */
export function SwapQuoteDetailModal({ modalVisible, setModalVisible, ...details }: SwapQuoteDetailModalProps) {
  // The sheet forgets its content whenever it is closed.
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <QlFullSizeModal isUseModalV2 modalVisible={modalVisible} setVisible={setModalVisible}>
      <ContainerWithSubHeader title="Swap quote detail" onPressBack={() => setModalVisible(false)} style={styles.page}>
        {details.handleRequestLoading ? (
          <View style={styles.notice}>
            <PageIcon
              customIcon={<ActivityIndicator size={36} />}
              customSize={64}
              backgroundColor="rgba(77, 77, 77, 0.1)"
            />
            <Notice>Loading...</Notice>
          </View>
        ) : (
          <Details {...details} isExpanded={isExpanded} toggleFees={() => setIsExpanded(!isExpanded)} />
        )}
      </ContainerWithSubHeader>
    </QlFullSizeModal>
  );
}

const Notice = ({ children }: { children: string }) => (
  <Typography.Text style={{ color: useQuilletTheme().qlThemes.colorTextLight4 }}>{children}</Typography.Text>
);

interface DetailsProps extends Omit<
  SwapQuoteDetailModalProps,
  'modalVisible' | 'setModalVisible' | 'handleRequestLoading'
> {
  isExpanded: boolean;
  toggleFees: () => void;
}

function Details({ currentQuote, openSwapSelectorModal, ...details }: DetailsProps) {
  const { colorPrimary, colorTextLight1, colorTextLight4, colorTextTertiary, ...theme } = useQuilletTheme().qlThemes;
  return (
    <ScrollView contentContainerStyle={{ padding: theme.padding, gap: theme.size }}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={!currentQuote}
        onPress={openSwapSelectorModal}
        style={[styles.row, { gap: theme.sizeXS }]}
      >
        <BackgroundIcon shape="circle" phosphorIcon={InfoIcon} weight="fill" backgroundColor={colorPrimary} />
        <Typography.Text style={[styles.grow, { color: colorTextLight1 }]}>Swap quote</Typography.Text>
        <Typography.Text style={{ color: colorTextLight4 }}>View quote</Typography.Text>
        <Icon phosphorIcon={CaretRightIcon} size="xs" iconColor={colorTextLight4} />
      </TouchableOpacity>
      {currentQuote ? (
        <QuoteFacts {...details} quote={currentQuote} />
      ) : (
        <View style={styles.notice}>
          <PageIcon icon={ListBulletsIcon} color={colorTextTertiary} backgroundColor="rgba(77, 77, 77, 0.1)" />
          <Notice>No routes available at this time.</Notice>
          <Notice>Please try a different pair.</Notice>
        </View>
      )}
    </ScrollView>
  );
}

function QuoteFacts({
  quote,
  renderRateInfo,
  renderSlippage,
  minimumReceived,
  symbol,
  quoteAliveUntil,
  ...fees
}: Omit<DetailsProps, 'currentQuote' | 'openSwapSelectorModal'> & { quote: SwapQuote }) {
  return (
    <>
      <MetaInfo hasBackgroundWrapper labelColorScheme="gray" valueColorScheme="light">
        <MetaInfo.Default label="Quote rate">{renderRateInfo()}</MetaInfo.Default>
        <MetaInfo.Default label="Swap provider">
          {(textStyle) => (
            <PictureText
              picture={<Logo network={quote.provider.id.toLowerCase()} shape="squircle" size={24} />}
              text={quote.provider.name}
              textStyle={textStyle}
            />
          )}
        </MetaInfo.Default>
        <MetaInfo.Default label="Swap route" />
        <SwapRoute swapRoute={quote.route} />
        <MetaInfo.Number
          label="Minimum received"
          value={minimumReceived}
          suffix={symbol}
          formatType="custom"
          customFormatter={swapCustomFormatter}
          metadata={{ maxNumberFormat: 8 }}
        />
      </MetaInfo>
      <View style={[styles.row, styles.apart]}>
        <QuoteResetTime quoteAliveUntilValue={quoteAliveUntil} />
        {renderSlippage()}
      </View>
      <FeeBlock {...fees} />
    </>
  );
}

function FeeBlock({
  value,
  feeItems,
  currencyData,
  feeAssetInfo,
  openChooseFeeToken,
  isExpanded,
  toggleFees,
}: Pick<
  DetailsProps,
  'value' | 'feeItems' | 'currencyData' | 'feeAssetInfo' | 'openChooseFeeToken' | 'isExpanded' | 'toggleFees'
>) {
  const { colorTextLight1, colorTextLight4, sizeXS, padding } = useQuilletTheme().qlThemes;
  return (
    <MetaInfo hasBackgroundWrapper labelColorScheme="gray" valueColorScheme="light">
      <TouchableOpacity accessibilityRole="button" accessibilityState={{ expanded: isExpanded }} onPress={toggleFees}>
        <MetaInfo.Number
          label="Estimated fee"
          value={value}
          prefix={currencyData.symbol}
          suffixNode={
            <Icon phosphorIcon={isExpanded ? CaretUpIcon : CaretDownIcon} size="xs" iconColor={colorTextLight4} />
          }
        />
      </TouchableOpacity>
      {isExpanded && (
        <View style={{ paddingLeft: padding, gap: sizeXS }}>
          {feeItems.map(({ type, ...item }) => (
            <MetaInfo.Number key={type} {...item} />
          ))}
        </View>
      )}
      <Divider />
      <MetaInfo.Default label="Fee paid in">
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Choose fee token"
          onPress={openChooseFeeToken}
          style={[styles.row, { gap: sizeXS }]}
        >
          <Logo token={feeAssetInfo?.slug.toLowerCase()} size={24} shape="circle" />
          <Typography.Text style={{ color: colorTextLight1 }}>{_getAssetSymbol(feeAssetInfo)}</Typography.Text>
          <Icon phosphorIcon={PencilSimpleIcon} size="xs" iconColor={colorTextLight4} />
        </TouchableOpacity>
      </MetaInfo.Default>
    </MetaInfo>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%' },
  notice: { alignItems: 'center', gap: 8, padding: 32 },
  row: { flexDirection: 'row', alignItems: 'center' },
  apart: { justifyContent: 'space-between', flexWrap: 'wrap' },
  grow: { flex: 1 },
});
