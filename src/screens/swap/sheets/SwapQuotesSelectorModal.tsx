import { ScrollView, StyleSheet } from 'react-native';
import { QlModal } from '@/components/design-system-ui';
import { deviceHeight } from '@/core/device';
import type { SwapQuote } from '@/core/messages/records/swap';
import { SwapQuotesItem } from './SwapQuotesItem';

export interface SwapQuotesSelectorModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  items: SwapQuote[];
  optimalQuoteItem?: SwapQuote;
  selectedItem?: SwapQuote;
  onSelectItem: (quote: SwapQuote) => void;
}

/** The offers of all providers. */
export function SwapQuotesSelectorModal({
  modalVisible,
  setModalVisible,
  items,
  optimalQuoteItem,
  selectedItem,
  onSelectItem,
}: SwapQuotesSelectorModalProps) {
  return (
    <QlModal isUseModalV2 modalVisible={modalVisible} setVisible={setModalVisible} modalTitle="Swap quote">
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {items.map((quote) => (
          <SwapQuotesItem
            key={quote.provider.id}
            quote={quote}
            isRecommend={quote.provider.id === optimalQuoteItem?.provider.id}
            selected={quote.provider.id === selectedItem?.provider.id}
            onSelect={onSelectItem}
          />
        ))}
      </ScrollView>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: deviceHeight * 0.6 },
  rows: { gap: 8 },
});
