/*
 * Shows one unstaking request as a row to choose: whom it was staked with, its status, and the
 * claimable amount on the right. It keeps no selection itself; the parent says whether it is
 * selected and handles the press. A request without a validator address shows neither picture nor
 * address, just status and amount.
 */
import { StyleSheet, View } from 'react-native';
import { toShort } from '@/base/toShort';
import { Number, Typography } from '@/components/design-system-ui';
import { useGetNativeTokenBasicInfo } from '@/core/chains/useGetNativeTokenBasicInfo';
import type { UnstakingInfo } from '@/core/messages/records/earning';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ChoiceRow } from './ChoiceRow';
import { RequestStatusIcon, useRequestStatus } from './RequestStatus';

interface CancelUnstakeItemProps {
  item: UnstakingInfo;
  isSelected: boolean;
  onPress: () => void;
}

/** An unstaking request in the list of all. */
export function CancelUnstakeItem({ item, isSelected, onPress }: CancelUnstakeItemProps) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  // The amount is a raw number of the chain's smallest units, so symbol and decimals must come
  // from the request's own chain.
  const { symbol, decimals } = useGetNativeTokenBasicInfo(item.chain);
  // Text and colour both follow from the status, as does the icon below, so the three agree.
  const { text, color } = useRequestStatus(item.status);
  return (
    <ChoiceRow
      address={item.validatorAddress}
      isSelected={isSelected}
      onPress={onPress}
      rightItem={<Number value={item.claimable} decimal={decimals} suffix={symbol} size={14} decimalOpacity={0.45} />}
    >
      {!!item.validatorAddress && (
        <Typography.Text style={{ color: colorTextLight1 }}>{toShort(item.validatorAddress)}</Typography.Text>
      )}
      <View style={styles.status}>
        <RequestStatusIcon status={item.status} />
        <Typography.Text style={{ color }}>{text}</Typography.Text>
      </View>
    </ChoiceRow>
  );
}

const styles = StyleSheet.create({ status: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
