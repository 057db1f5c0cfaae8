/*
 * Lays out the staking screen: the form, the submit button, the chain's details and a one-time
 * instruction for Vara pools. The staking state and actions come from one hook, whose result is
 * handed on to the fields, while this component keeps only which modal is open. Once the hook
 * reports the stake as done, the result view takes the place of the form. While a submission runs,
 * the ways out of the screen are locked.
 */
import { useIsFocused } from '@react-navigation/native';
import { PlusCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ALL_KEY } from '@/base/constants';
import { Button } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import { TransactionLayout } from '@/components/transactions/TransactionLayout';
import { kvStore, trySet } from '@/core/kvStore';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { InstructionModal } from './InstructionModal';
import { NetworkDetailModal } from './NetworkDetailModal';
import { getChainMinimum } from './stakeAmount';
import { StakeFields } from './StakeFields';
import { useStake } from './useStake';

const SHOWN_VARA_KEY = 'shown-vara-instruction';

/** Stakes the coin of a chain in one step: in a nomination pool, or with validators of the user's choice. */
export function Stake({ route }: ScreenProps<'Stake'>) {
  // A visit without parameters counts as open to any chain and any type. A chain named by the
  // route is fixed in the fields below.
  const { chain: routeChain = ALL_KEY, type = ALL_KEY } = route.params ?? {};
  const { padding, size } = useQuilletTheme().qlThemes;
  const stake = useStake(routeChain, type);
  // The figures may be undefined. Until they are there, the details button stays disabled and the
  // modal is not mounted.
  const { figures, isSubmitting, values, transaction } = stake;
  const [isDetailShown, setIsDetailShown] = useState(false);
  // The function form reads the storage on the first render only. A missing flag counts as not yet
  // shown.
  const [isInstructionShown, setIsInstructionShown] = useState(() => !kvStore.getBoolean(SHOWN_VARA_KEY));
  // Closing the instruction and pressing its stake button both end here, so either one marks it as
  // seen. The state change hides it now, the stored flag on later visits.
  const hideInstruction = () => {
    setIsInstructionShown(false);
    trySet(SHOWN_VARA_KEY, true);
  };
  // Returning true marks the press as handled, so the user can't leave in the middle of a
  // submission. The focus check keeps this screen from swallowing presses meant for another one on
  // top of it.
  useBackButton(useIsFocused() && isSubmitting, () => true);

  return (
    <>
      {stake.isDone ? (
        <TransactionDone transactionDoneInfo={transaction.transactionDoneInfo} />
      ) : (
        <TransactionLayout
          title={transaction.title}
          disableMainHeader={isSubmitting}
          disableLeftButton={isSubmitting}
          showRightHeaderButton
          disableRightButton={!figures || isSubmitting}
          onPressRightHeaderBtn={() => setIsDetailShown(true)}
        >
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={{ paddingHorizontal: padding, paddingTop: size, gap: size }}
          >
            <StakeFields stake={stake} isChainFixed={routeChain !== ALL_KEY} />
          </ScrollView>
          <View style={{ padding }}>
            <Button
              loading={isSubmitting}
              disabled={!stake.canSubmit}
              icon={getButtonIcon(PlusCircleIcon)}
              onPress={stake.submit}
            >
              {i18n.buttonTitles.stake}
            </Button>
          </View>
          {figures && (
            <NetworkDetailModal
              modalVisible={isDetailShown}
              setVisible={setIsDetailShown}
              chainStakingMetadata={figures}
              stakingType={values.stakingType}
              minimumActive={{ ...stake.unit, value: getChainMinimum(figures, values.stakingType) }}
            />
          )}
        </TransactionLayout>
      )}
      {stake.isInVaraPool && (
        <InstructionModal
          modalTitle="Stake in Vara nomination pools easily with Quillet"
          modalVisible={isInstructionShown}
          setDetailModalVisible={hideInstruction}
          onPressStake={hideInstruction}
        />
      )}
    </>
  );
}
