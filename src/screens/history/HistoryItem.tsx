/*
 * Draws one transaction as a pressable row: a tinted icon with the chain's logo, a name with the
 * amount, and below them the kind with the fee. The item arrives with its icon and kind already
 * worked out in displayData, so the row only picks the name, the status colour and the figures.
 * When balances are hidden, the same placeholder replaces amount and fee, and neither figure
 * component is rendered.
 */
import { CaretRightIcon } from 'phosphor-react-native';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import { Icon, Logo, Typography } from '@/components/design-system-ui';
import { HIDDEN_FIGURE } from '@/components/hidden-balance/hiddenFigure';
import { tokenItem } from '@/components/listSizes';
import { WholeNumber } from '@/components/rows/WholeNumber';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';
import { isBridge } from '@/core/accounts/isBridge';
import { convertHexColorToRGBA } from '@/theme/convertHexColorToRGBA';
import { FontMedium, FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { isAbleToShowFee } from './isAbleToShowFee';
import { getStatusBadge } from './names';
import type { ShownItem } from './shownItems';

/** The account that the row names. */
export function getCounterpart({ chain, type, direction, from, fromName, to, toName }: ShownItem): string {
  // Comes before the checks on recipient and direction, so a bridge receipt is named after its
  // source whatever they say. An empty name falls through to the address, and a missing address to
  // 'Bridge'.
  if (type === ExtrinsicType.BRIDGE_RECEIVE) return fromName || from || 'Bridge';
  // The bridge's own account is shown under a fixed name, which takes precedence over a stored
  // toName and applies in both directions.
  if (isBridge(to, chain)) return HALVERN_ACCOUNT_NAME;
  return direction === TransactionDirection.SEND ? fromName || from : toName || to;
}

export interface HistoryItemProps {
  item: ShownItem;
  onPress: () => void;
  /**
   * Hides figures only: whether the fee has a place in the row is still decided by
   * isAbleToShowFee, so a hidden fee appears just where a visible one would.
   */
  isShowBalance: boolean;
  /**
   * Applied last, so it can override the row's own colours, radius and spacing.
   */
  style?: StyleProp<ViewStyle>;
}

/** One transaction in the list. */
export function HistoryItem({ item, onPress, isShowBalance, style }: HistoryItemProps) {
  const theme = useQuilletTheme().qlThemes;
  const { chain, status, displayData } = item;
  // A status may have no badge. The colour is then undefined, the disc stays without a background
  // and the icon gets no colour of its own.
  const colorToken = getStatusBadge(status)?.color;
  // The badge names a key of the theme, not a colour. The value found there is used at full
  // strength for the icon and at an opacity of 0.1 for the disc behind it.
  const color = colorToken && String(theme[colorToken]);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, { backgroundColor: theme.colorBgSecondary, borderRadius: theme.borderRadiusLG }, style]}
    >
      <View style={[styles.disc, color ? { backgroundColor: convertHexColorToRGBA(color, 0.1) } : undefined]}>
        <Icon phosphorIcon={displayData.icon} size="md" iconColor={color} />
        <View style={styles.chain}>
          <Logo network={chain} size={16} shape="circle" />
        </View>
      </View>
      {/* In lines of their own: a long amount would squeeze the kind and the time below it, too. */}
      <View style={styles.lines}>
        <View style={styles.line}>
          <Typography.Text size="md" ellipsis style={[FontSemiBold, styles.name, { color: theme.colorTextLight1 }]}>
            {getCounterpart(item)}
          </Typography.Text>
          {isShowBalance ? (
            <AmountFigure item={item} />
          ) : (
            <Typography.Text size="md" style={[FontSemiBold, { color: theme.colorTextLight1 }]}>
              {HIDDEN_FIGURE}
            </Typography.Text>
          )}
        </View>
        <View style={styles.line}>
          <Typography.Text size="sm" style={[FontMedium, styles.name, { color: theme.colorTextLight4 }]}>
            {displayData.typeName}
          </Typography.Text>
          {isAbleToShowFee(item) &&
            (isShowBalance ? (
              <FeeFigure item={item} />
            ) : (
              <Typography.Text size="sm" style={[FontMedium, { color: theme.colorTextLight4 }]}>
                {HIDDEN_FIGURE}
              </Typography.Text>
            ))}
        </View>
      </View>
      <Icon phosphorIcon={CaretRightIcon} size="sm" iconColor={theme.colorTextLight4} />
    </TouchableOpacity>
  );
}

/**
 * Passes the raw amount together with its decimals: '15000000000' with 10 decimals stands for 1.5.
 * An approval passes '0' instead, whatever the amount says, and makes that digit invisible, so
 * that the symbol alone can be read. A missing amount becomes 0 without a symbol.
 */
function AmountFigure({ item: { amount, type } }: Pick<HistoryItemProps, 'item'>) {
  const { fontSizeLG } = useQuilletTheme().qlThemes;
  // An approval moves nothing: only the token counts. Its hidden digit takes little room.
  const isApproval = type === ExtrinsicType.TOKEN_APPROVE;
  return (
    <View style={styles.figure}>
      <WholeNumber
        intOpacity={isApproval ? 0 : undefined}
        decimalOpacity={0.45}
        value={(!isApproval && amount?.value) || '0'}
        decimal={amount?.decimals || 0}
        suffix={amount?.symbol}
        size={fontSizeLG}
        textStyle={FontSemiBold}
      />
    </View>
  );
}

/**
 * Dims whole part, decimals and unit alike, where AmountFigure dims just the decimals, so the fee
 * stays weaker than the amount above it. A missing fee is drawn as 0 without a symbol.
 */
function FeeFigure({ item: { fee } }: Pick<HistoryItemProps, 'item'>) {
  const { fontSizeSM } = useQuilletTheme().qlThemes;
  return (
    <View style={styles.figure}>
      <WholeNumber
        value={fee?.value || '0'}
        decimal={fee?.decimals || 0}
        suffix={fee?.symbol}
        size={fontSizeSM}
        intOpacity={0.45}
        decimalOpacity={0.45}
        unitOpacity={0.45}
      />
    </View>
  );
}

/**
 * The name takes the space that is left, while a figure is held to 60% of its line, so a long
 * amount cannot push the name out. The logo is positioned absolutely in the disc's corner and does
 * not shift the icon from the centre. The row has a minimum height, not a fixed one, and can grow
 * with its text.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: tokenItem,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  chain: { position: 'absolute', right: 0, bottom: 0 },
  lines: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  figure: { maxWidth: '60%' },
});
