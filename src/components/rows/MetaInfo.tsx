/*
 * Stacks labelled rows with an even gap and gives them a common look. The look travels through a
 * context, not through props, so rows nested deeper in the children get it too. A row's own scheme
 * wins over the block's. Rows also work without a block, since the context has default values.
 */
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountGroupItem } from './AccountGroupItem';
import { AccountItem } from './AccountItem';
import { ChainItem } from './ChainItem';
import { DataItem } from './DataItem';
import { DefaultItem } from './DefaultItem';
import { DisplayTypeItem } from './DisplayTypeItem';
import { getSpaceSize, type SpaceSize } from './getSpaceSize';
import { defaultMetaInfoStyle, MetaInfoContext, type MetaInfoStyle } from './MetaInfoContext';
import { MinimumItem } from './MinimumItem';
import { NumberItem } from './NumberItem';
import { StatusItem } from './StatusItem';
import { TextItem } from './TextItem';
import { TotalItem } from './TotalItem';
import { TransferItem } from './TransferItem';

/**
 * The look is optional field by field. What is left out comes from the defaults, not from an outer
 * block, so a nested block doesn't inherit the outer one's look.
 */
export interface MetaInfoProps extends Partial<MetaInfoStyle> {
  /** Draws the block on a panel. */
  hasBackgroundWrapper?: boolean;
  /** Between the rows. */
  spaceSize?: SpaceSize;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A block of labels with their values: the facts of a transaction, an account, a network … */
export function MetaInfo({
  hasBackgroundWrapper = false,
  spaceSize = 'ms',
  labelColorScheme = defaultMetaInfoStyle.labelColorScheme,
  labelFontWeight = defaultMetaInfoStyle.labelFontWeight,
  valueColorScheme = defaultMetaInfoStyle.valueColorScheme,
  style,
  children,
}: MetaInfoProps) {
  const { qlThemes } = useQuilletTheme();
  // Applied only with `hasBackgroundWrapper`. The caller's `style` stands last in the list and can
  // override the panel and the gap.
  const panel = {
    backgroundColor: qlThemes.colorBgSecondary,
    borderRadius: qlThemes.borderRadiusLG,
    padding: qlThemes.paddingSM,
  };
  return (
    <View style={[hasBackgroundWrapper && panel, { gap: getSpaceSize(spaceSize, qlThemes) }, style]}>
      <MetaInfoContext value={{ labelColorScheme, labelFontWeight, valueColorScheme }}>{children}</MetaInfoContext>
    </View>
  );
}

// The kinds of rows hang on the component itself, so one import is enough to write
// `<MetaInfo><MetaInfo.Chain … /></MetaInfo>`.
MetaInfo.Default = DefaultItem;
MetaInfo.Text = TextItem;
MetaInfo.Number = NumberItem;
MetaInfo.Minimum = MinimumItem;
MetaInfo.Data = DataItem;
MetaInfo.Status = StatusItem;
MetaInfo.DisplayType = DisplayTypeItem;
MetaInfo.Chain = ChainItem;
MetaInfo.Account = AccountItem;
MetaInfo.AccountGroup = AccountGroupItem;
MetaInfo.Transfer = TransferItem;
MetaInfo.Total = TotalItem;
