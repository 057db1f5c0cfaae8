/*
 * Hosts the whole visit to a pool: a sheet with its details, then the form, then the result. The
 * outer component does nothing but restart the inner one when the route's parameters change. The
 * inner one takes its state from `useEarnTransaction` and adds what belongs to the screen: focus,
 * ways back and layout. While `entry` waits, a spinner stands in for the form, but the sheet stays
 * mounted beside it.
 */
import { useIsFocused } from '@react-navigation/native';
import { PlusCircleIcon } from 'phosphor-react-native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View, type TextInputInstance } from 'react-native';
import { Button } from '@/components/design-system-ui';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { getButtonIcon } from '@/components/getButtonIcon';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import { TransactionLayout } from '@/components/transactions/TransactionLayout';
import type { ScreenProps } from '@/core/navigation/routes';
import { resetToHome } from '@/core/navigation/useGoHome';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { dismissKeyboard } from '@/platform/keyboard';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { EarningPoolDetailModal } from '../pool-detail/EarningPoolDetailModal';
import { EarnFields } from './EarnFields';
import { useEarnTransaction } from './useEarnTransaction';

/** Joins a pool, in the steps that the engine plans. */
export function EarnTransaction(props: ScreenProps<'Earning'>) {
  // Another link can lead to the screen while it is open, or shows its result: the form then starts again.
  const { params } = props.route;
  // Parameters are compared by identity, so a new object restarts the form even when its contents
  // are equal.
  const [visit, setVisit] = useState({ params, count: 0 });
  // Setting state during the render makes React render again at once, before the children. The
  // count goes from 0 to 1, the key changes, and `EarnVisit` is mounted anew with fresh state. The
  // condition turns false in that second pass, which ends the loop.
  if (visit.params !== params) setVisit({ params, count: visit.count + 1 });
  return <EarnVisit key={visit.count} {...props} />;
}

function EarnVisit({ route, navigation }: ScreenProps<'Earning'>) {
  // A visit without parameters gets an empty slug, for which `leave` goes to Home.
  const { slug = '', target = '', redirectFromPreview } = route.params ?? {};
  const isFromPreview = !!redirectFromPreview;
  const { padding, size } = useQuilletTheme().qlThemes;
  const earn = useEarnTransaction(slug, target, isFromPreview);
  const { pool, entry, isSubmitting } = earn;

  // The sheet can be left by its button while the form still waits for the account's position.
  const amountInput = useRef<TextInputInstance>(null);
  // The amount field exists only once the spinner is gone, so both conditions must hold before it
  // can take the focus.
  const mustFocus = entry.hasChosen && !entry.isWaiting;
  useEffect(() => {
    if (mustFocus) amountInput.current?.focus();
  }, [mustFocus]);

  // Also the sheet's way back, where there is no process to cancel yet.
  const leave = () => {
    if (slug && !isFromPreview) navigation.goBack();
    else resetToHome();
  };
  // Past the first step, leaving gives up a process that has begun, so the user is asked first.
  const goBack = () => {
    if (earn.isAtStart) {
      leave();
      return;
    }
    showAlert('Cancel earning process?', 'Going back will cancel the current earning process. Do you wish to cancel?', [
      {
        text: 'Cancel earning',
        style: 'destructive',
        onPress: isFromPreview ? () => resetToHome() : navigation.goBack,
      },
      { text: i18n.buttonTitles.notNow, style: 'cancel' },
    ]);
  };
  // The hook is active only while the screen has the focus and shows no result. During a
  // submission the press does nothing, but the handler still returns true.
  useBackButton(useIsFocused() && !earn.isDone, () => {
    if (!isSubmitting) goBack();
    return true;
  });

  // This return must stay below the hooks, since React needs them in the same order in each
  // render.
  if (earn.isDone) return <TransactionDone transactionDoneInfo={earn.transactionDoneInfo} />;

  return (
    <TransactionLayout
      title={earn.title}
      disableMainHeader={isSubmitting}
      disableLeftButton={isSubmitting}
      onPressBack={goBack}
      showRightHeaderButton
      disableRightButton={!pool?.statistic || isSubmitting}
      onPressRightHeaderBtn={() => {
        // The keyboard goes first, so that it doesn't stay open with the sheet.
        dismissKeyboard();
        entry.showInfo();
      }}
    >
      {entry.isWaiting ? (
        <CenteredSpinner size={32} />
      ) : (
        <>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={{ paddingHorizontal: padding, paddingTop: size, gap: size }}
          >
            <EarnFields earn={earn} amountInput={amountInput} />
          </ScrollView>
          <View style={{ padding }}>
            <Button
              loading={isSubmitting}
              disabled={!earn.canSubmit}
              icon={getButtonIcon(PlusCircleIcon)}
              onPress={earn.submit}
            >
              {i18n.buttonTitles.stake}
            </Button>
          </View>
        </>
      )}
      <EarningPoolDetailModal
        slug={slug}
        modalVisible={entry.sheet.isVisible && !!pool}
        setVisible={entry.setSheetVisible}
        isShowStakeMoreBtn={!entry.sheet.isInfo}
        onStakeMore={entry.choose}
        onPressBack={leave}
      />
    </TransactionLayout>
  );
}
