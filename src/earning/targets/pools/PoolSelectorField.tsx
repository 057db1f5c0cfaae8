import { StyleSheet, View } from 'react-native';
import { toShort } from '@/base/toShort';
import { Avatar, Typography } from '@/components/design-system-ui';
import type { FieldBaseProps } from '@/components/fields/FieldBase';
import type { NominationPoolInfo } from '@/core/messages/records/earning';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { TargetField, type TargetFieldButtons } from '../TargetField';

export interface PoolSelectorFieldProps extends TargetFieldButtons, Omit<FieldBaseProps, 'children'> {
  item?: Pick<NominationPoolInfo, 'id' | 'name' | 'address'>;
  placeholder?: string;
  showLightingBtn?: boolean;
  recommendIds?: readonly number[];
}

export function PoolSelectorField({
  item,
  placeholder = i18n.stakingScreen.selectedPool,
  showLightingBtn = true,
  recommendIds = [],
  ...fieldProps
}: PoolSelectorFieldProps) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <TargetField
      {...fieldProps}
      hasLightningButton={showLightingBtn}
      picture={item && <Avatar value={item.address} size={24} />}
      textColor={colorTextLight4}
      content={
        item ? (
          <View style={styles.line}>
            <Typography.Text ellipsis style={[styles.name, { color: colorTextLight1 }]}>
              {item.name || toShort(item.address)}
            </Typography.Text>
            {recommendIds.includes(item.id) && (
              <Typography.Text style={{ color: colorTextLight4 }}>{'\u00A0\u00A0(Recommended)'}</Typography.Text>
            )}
          </View>
        ) : (
          placeholder
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row' },
  name: { flexShrink: 1 },
});
