/*
 * Frames a form with the account selector, the free balance and a footer, and swaps all of it for
 * the result screen once the action is done. The action is the shared state: the selector writes
 * the account into it, the balance row reports readiness to it, and isSubmitting locks the frame.
 * The screens add their own fields as children.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { AccountSelector } from '@/components/choosers/AccountSelector';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { AccountSelectField } from '@/components/fields/AccountSelectField';
import { GeneralFreeBalance } from '@/components/free-balance/GeneralFreeBalance';
import { TransactionDone } from '@/components/transactions/TransactionDone';
import { TransactionLayout } from '@/components/transactions/TransactionLayout';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useAppSelector } from '@/core/store/store';
import type { TransactionKind } from '@/core/transactions/kinds';
import { useBackButton } from '@/platform/back-button/useBackButton';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { PositionAction } from './usePositionAction';

interface PositionFormProps {
  action: PositionAction;
  /**
   * Replaces the title that the action brings along.
   */
  title?: string;
  accountLabel?: string;
  /** What the result screen gets. */
  resultKind?: TransactionKind;
  /**
   * Placed below the scroll view, so the buttons stay in view however long the form is.
   */
  footer: ReactNode;
  children: ReactNode;
}

/** The frame of all screens that do something with a stake: whose it is, what they can pay with, and the result. */
export function PositionForm({ action, title, accountLabel, resultKind, footer, children }: PositionFormProps) {
  const { from, isSubmitting } = action;
  const { padding, size } = useQuilletTheme().qlThemes;
  // The account can be changed only in the all-accounts mode; otherwise the selector just shows
  // whose stake it is.
  const isAllAccount = useAppSelector(({ accountState }) => accountState.isAllAccount);
  const accountName = useGetAccountByAddress(from)?.name ?? '';
  const accountSelector = useRef<ChooserHandle>(null);
  // Returning true tells the system that the press has been handled, so the back button does
  // nothing during a submission. The focus test keeps this screen from blocking the button while
  // another one lies on top.
  useBackButton(useIsFocused() && isSubmitting, () => true);

  // This return has to stay below the hooks, since React needs the same hooks to run in each
  // render, before and after the action is done.
  if (action.isDone) {
    return <TransactionDone transactionDoneInfo={action.transactionDoneInfo} extrinsicType={resultKind} />;
  }
  return (
    <TransactionLayout title={title ?? action.title} disableMainHeader={isSubmitting} disableLeftButton={isSubmitting}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingHorizontal: padding, paddingTop: size, gap: size }}
      >
        <AccountSelector
          accountSelectorRef={accountSelector}
          items={action.owners}
          selectedValueMap={{ [from]: true }}
          disabled={isSubmitting || !isAllAccount}
          onSelectItem={({ address }) => action.selectAccount(address)}
          renderSelected={() => (
            <AccountSelectField
              label={accountLabel}
              accountName={accountName}
              value={from}
              showIcon
              outerStyle={{ marginBottom: 0 }}
            />
          )}
        />
        <GeneralFreeBalance address={from} chain={action.chain} onBalanceReady={action.setIsBalanceReady} />
        {children}
      </ScrollView>
      <View style={{ padding }}>{footer}</View>
    </TransactionLayout>
  );
}
