/*
 * Lays out the chosen token, an arrow and the destination chain in one row, with a selector at
 * each end. It holds no choice itself: the chosen slugs come in through `values`, and picks go out
 * through the two callbacks, after which the parent passes new values down. A selector whose list
 * is empty is disabled.
 */
import { PaperPlaneRightIcon } from 'phosphor-react-native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChainSelector } from '@/components/choosers/ChainSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { TokenSelector } from '@/components/choosers/TokenSelector';
import { NetworkField } from '@/components/fields/NetworkField';
import { TokenSelectField } from '@/components/fields/TokenSelectField';
import type { TokenRecord } from '@/components/select-items/chooserRows';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { SendValues } from './SendForm';
import type { SendLists } from './useSendLists';

/**
 * Both lists keep the types they have in `SendLists`, so a change of their rows there shows up
 * here as a type error.
 */
export interface TokenRouteProps extends Pick<SendLists, 'tokens' | 'destinations'> {
  values: SendValues;
  symbol: string;
  /**
   * Applies to both selectors; each is also disabled by an empty list of its own.
   */
  disabled: boolean;
  /** There is one destination left: it is picked by itself. */
  picksDestination: boolean;
  onSelectToken: (token: TokenRecord) => void;
  /**
   * Gets the slug alone, while `onSelectToken` gets the whole record.
   */
  onSelectDestination: (chainSlug: string) => void;
}

/** What is sent, and where to. */
export function TokenRoute({
  tokens,
  destinations,
  values: { asset, chain, destChain },
  symbol,
  disabled,
  picksDestination,
  onSelectToken,
  onSelectDestination,
}: TokenRouteProps) {
  const { colorTextLight4, sizeXXS } = useQuilletTheme().qlThemes;
  const tokenSelector = useRef<ChooserHandle>(null);
  const chainSelector = useRef<ChooserHandle>(null);
  // The selectors take their selection as a map keyed by slug, so a single choice becomes a map
  // with one entry, such as `{ 'polkadot-NATIVE-DOT': true }`.
  return (
    <View style={[styles.row, { gap: sizeXXS }]}>
      <View style={styles.part}>
        <TokenSelector
          tokenSelectorRef={tokenSelector}
          items={tokens}
          selectedValueMap={{ [asset]: true }}
          onSelectItem={onSelectToken}
          disabled={disabled || tokens.length === 0}
          showAddBtn={false}
          renderSelected={() => (
            <TokenSelectField value={symbol} logoKey={asset} subLogoKey={chain} outerStyle={styles.field} />
          )}
        />
      </View>
      <PaperPlaneRightIcon size={20} color={colorTextLight4} />
      <View style={[styles.part, styles.destination]}>
        <ChainSelector
          chainSelectorRef={chainSelector}
          items={destinations}
          selectedValueMap={{ [destChain]: true }}
          onSelectItem={({ slug }) => onSelectDestination(slug)}
          acceptDefaultValue={picksDestination}
          disabled={disabled || destinations.length === 0}
          renderSelected={() => (
            <NetworkField
              networkKey={destChain}
              placeholder={i18n.placeholder.selectChain}
              // A main network and its test network often begin alike.
              isWrapping
              outerStyle={styles.field}
            />
          )}
        />
      </View>
    </View>
  );
}

/**
 * `destination` comes after `part` in the style array, so its `flex` of 1.4 replaces the 1. Of 240
 * points left beside the arrow and the gaps, the token gets 100 and the chain 140.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  part: { flex: 1, minWidth: 0 },
  destination: { flex: 1.4 }, // Its names are longer.
  field: { marginBottom: 0 },
});
