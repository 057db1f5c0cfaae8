import { useEffect, useEffectEvent } from 'react';
import type { ChainInfo } from '@/chain-registry/types';
import { InputAddress } from '@/components/address-input/InputAddress';
import { FormItem } from '@/components/fields/FormItem';
import { useGetChainPrefixBySlug } from '@/core/chains/useGetChainPrefixBySlug';
import { useAppSelector } from '@/core/store/store';
import { checkSwapRecipient } from '../checkSwapRecipient';
import type { SwapForm } from '../SwapForm';

/** Who gets the tokens, for a chain on which the giver has no address. */
export function SwapRecipientField({ form, chain }: { form: SwapForm; chain: ChainInfo }) {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const addressPrefix = useGetChainPrefixBySlug(chain.slug);

  const checkAgain = useEffectEvent((chainSlug: string) => {
    if (chainSlug && form.getValues('recipient')) void form.trigger('recipient');
  });
  useEffect(() => checkAgain(chain.slug), [chain.slug]);

  return (
    <FormItem
      name="recipient"
      control={form.control}
      rules={{ validate: (to: string) => checkSwapRecipient(to, chain, accounts) }}
      shouldUnregister
      render={({ field }) => (
        <InputAddress
          label="Recipient account"
          placeholder="Input your recipient account"
          value={field.value}
          onChangeText={field.onChange}
          onBlur={field.onBlur}
          onSideEffectChange={field.onBlur}
          reValidate={() => void form.trigger('recipient')}
          chain={chain.slug}
          addressPrefix={addressPrefix}
          networkGenesisHash={chain.substrateInfo?.genesisHash}
          showAddressBook
          fitNetwork
          saveAddress
        />
      )}
    />
  );
}
