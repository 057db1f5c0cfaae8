import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { _getAssetSymbol } from '@/chain-registry/assets';
import { _getChainName } from '@/chain-registry/chains';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { TokenSelector } from '@/components/choosers/TokenSelector';
import { Typography } from '@/components/design-system-ui';
import type { TokenRecord } from '@/components/select-items/chooserRows';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SwapTokenSelectField } from './SwapTokenSelectField';

/** What both sides of a swap have. */
export interface SwapSideProps {
  tokenSelectorItems: TokenRecord[];
  /** Slug of the token; "" for none. */
  assetValue: string;
  /** Slug of its chain. */
  chainValue: string;
  chainInfo?: ChainInfo;
  onSelectToken?: (slug: string) => void;
}

interface SwapFieldProps extends SwapSideProps {
  label: string;
  asset?: ChainAsset;
  /** The amount. */
  children: ReactNode;
}

export function SwapField({
  label,
  asset,
  tokenSelectorItems,
  assetValue,
  chainValue,
  chainInfo,
  onSelectToken,
  children,
}: SwapFieldProps) {
  const { colorBgSecondary, colorTextSecondary, borderRadiusLG, paddingSM, sizeXS } = useQuilletTheme().qlThemes;
  const selector = useRef<ChooserHandle>(null);
  return (
    <View style={{ backgroundColor: colorBgSecondary, borderRadius: borderRadiusLG, padding: paddingSM, gap: sizeXS }}>
      <Typography.Text size="sm" style={{ color: colorTextSecondary }}>
        {label}
      </Typography.Text>
      <View style={[styles.row, { gap: sizeXS }]}>
        <View style={styles.token}>
          {/* The screen keeps the choice possible: the selector has nothing to pick by itself. */}
          <TokenSelector
            tokenSelectorRef={selector}
            items={tokenSelectorItems}
            selectedValueMap={{ [assetValue]: true }}
            showAddBtn={false}
            onSelectItem={({ slug }) => onSelectToken?.(slug)}
            renderSelected={() => (
              <SwapTokenSelectField
                logoKey={assetValue}
                subLogoKey={chainValue}
                value={_getAssetSymbol(asset)}
                subValue={chainInfo && _getChainName(chainInfo)}
                outerStyle={styles.field}
                showIcon
              />
            )}
          />
        </View>
        <View style={styles.amount}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  token: { flex: 2 },
  field: { marginBottom: 0 },
  // An amount whose first digits are out of sight reads as another one.
  amount: { flex: 3 },
});
