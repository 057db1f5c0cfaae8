/*
 * Shows the recipient field of a transfer, the free balance once a sender or a chain is set, and a
 * warning when the route crosses chains. The field's rule runs `checkRecipient` through
 * `answerNewest`, with the accounts and chains from the store. The check is asynchronous, so its
 * answer is used only if the field still holds the text that was checked.
 */
import { useState } from 'react';
import { answerNewest } from '@/base/answerNewest';
import { ownValue } from '@/base/ownValue';
import { InputAddress } from '@/components/address-input/InputAddress';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { FormItem } from '@/components/fields/FormItem';
import { FreeBalanceDisplay } from '@/components/free-balance/FreeBalanceDisplay';
import type { TransferableBalance } from '@/core/balances/useGetBalance';
import { useGetChainPrefixBySlug } from '@/core/chains/useGetChainPrefixBySlug';
import { useAppSelector } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { checkRecipient } from './checkRecipient';
import type { SendForm, SendValues } from './SendForm';

export interface RecipientStepProps {
  form: SendForm;
  values: SendValues;
  balance: TransferableBalance;
  disabled: boolean;
}

/** Who gets it. */
export function RecipientStep({ form, values, balance, disabled }: RecipientStepProps) {
  const { from, chain, destChain, asset } = values;
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const addressPrefix = useGetChainPrefixBySlug(destChain);
  // Kept in state so that checks started in different renders go through the same wrapper.
  const [checkNewest] = useState(() => answerNewest(checkRecipient));

  // `route` holds the values of the whole form, which react-hook-form passes as the second
  // argument, so the check works with the sender and chains at the time of validation and not with
  // those of an earlier render.
  const validate = async (to: string, route: SendValues) => {
    const trouble = await checkNewest(to, route, { accounts, chainInfoMap });
    // Typed on meanwhile: the new text is checked when the field is left.
    return form.getValues('to') === to ? trouble : undefined;
  };

  return (
    <>
      <FormItem
        name="to"
        control={form.control}
        rules={{ validate }}
        render={({ field }) => (
          <InputAddress
            label={i18n.inputLabel.sendTo}
            placeholder={i18n.placeholder.accountAddress}
            value={field.value}
            onChangeText={(text) => {
              // The old error is about the text before this edit, so it is removed without waiting
              // for another check.
              form.clearErrors('to');
              field.onChange(text);
            }}
            onBlur={field.onBlur}
            onSideEffectChange={field.onBlur}
            reValidate={() => void form.trigger('to')}
            chain={destChain}
            addressPrefix={addressPrefix}
            networkGenesisHash={ownValue(chainInfoMap, destChain)?.substrateInfo?.genesisHash}
            showAddressBook
            fitNetwork
            disabled={disabled}
          />
        )}
      />
      {!!(from || chain) && <FreeBalanceDisplay {...balance} tokenSlug={asset} />}
      {chain !== destChain && (
        <AlertBox
          type="warning"
          title={i18n.warningTitle.payAttention}
          description={i18n.warningMessage.crossChainTransferWarningMessage}
        />
      )}
    </>
  );
}
