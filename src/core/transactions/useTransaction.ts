import { useState } from 'react';
import { useForm, type DefaultValues, type UseFormProps, type UseFormReturn } from 'react-hook-form';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { ownValue } from '@/base/ownValue';
import { useEnableChainPrompt } from '@/core/chains/useEnableChainPrompt';
import { useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { getTransactionKind, type TransactionAction } from './kinds';
import { TRANSACTION_TITLE_MAP } from './titles';

/** The fields of every transaction. */
export type TransactionValues = {
  /** Address of the sender. */
  from: string;
  /** Slug of the chain on which the transaction runs. */
  chain: string;
  /** Slug of the token that is moved. */
  asset: string;
  /** In the token's smallest unit. */
  value: string;
};

/** What the result screen needs of a transaction that was accepted. */
export interface TransactionDoneInfo {
  id: string;
  chain: string;
  address: string;
}

type Texts = Record<string, string>;

export interface TransactionFormOptions<Own extends Texts> extends Pick<UseFormProps, 'mode' | 'reValidateMode'> {
  /** The screen's own fields, and what the common ones start with. */
  defaultValues?: Own & Partial<TransactionValues>;
}

/**
 * The form of a transaction screen. The setters only store a value: they don't mark its field as edited, and check
 * nothing. A chain that is switched off is offered to be switched on when it is picked.
 */
export function useTransaction<Own extends Texts = TransactionValues>(
  action: TransactionAction,
  { defaultValues: ownValues, ...options }: TransactionFormOptions<Own> = {},
) {
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address) ?? '';
  const { showPopupEnableChain, checkChainConnected } = useEnableChainPrompt();

  const transactionType = getTransactionKind(action);
  const [title] = useState(() => TRANSACTION_TITLE_MAP()[transactionType] ?? '');
  const [defaultValues] = useState(
    () =>
      ({
        from: isAccountAll(currentAddress) ? '' : currentAddress,
        chain: '',
        asset: '',
        value: '',
        ...ownValues,
      }) as TransactionValues & Own,
  );
  const form = useForm<TransactionValues & Own>({
    mode: 'onChange',
    ...options,
    defaultValues: defaultValues as DefaultValues<TransactionValues & Own>,
  });
  // The compiler only knows the common fields by name when the screen's own ones are left out of the type.
  const { setValue, getValues } = form as unknown as UseFormReturn<TransactionValues>;

  const [transactionDoneInfo, setTransactionDoneInfo] = useState<TransactionDoneInfo>({
    id: '',
    chain: '',
    address: '',
  });

  const onChangeChainValue = (chain: string): void => {
    setValue('chain', chain);
    showPopupEnableChain(chain);
  };

  return {
    title,
    transactionType,
    form,
    defaultValues,
    onChangeFromValue: (from: string): void => setValue('from', from),
    onChangeAssetValue: (asset: string): void => {
      setValue('asset', asset);
      onChangeChainValue(ownValue(assetRegistry, asset)?.originChain ?? '');
    },
    onChangeChainValue,
    onChangeAmountValue: (value: string): void => setValue('value', value),
    onTransactionDone: (id: string): void => {
      toast.hideAll(); // they may say that an earlier try has failed
      const { chain, from } = getValues();
      setTransactionDoneInfo({ id, chain, address: from });
    },
    showPopupEnableChain,
    checkChainConnected,
    transactionDoneInfo,
  };
}
