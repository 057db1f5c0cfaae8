import { useState } from 'react';
import { createAsking } from '@/base/createAsking';
import { beginsLikeUrl } from '@/base/networks/beginsLikeUrl';
import { checkProvider, type ProviderCheck } from '@/core/chains/checkProvider';
import { i18n } from '@/i18n/i18n';

/**
 * The address of a provider while it is typed, and what is known of it. Every change withdraws the last check: only an
 * address that has passed can be stored.
 *
 * @param existedChainSlug the network that the provider is for; absent for a new one
 */
export function useTypedProvider(existedChainSlug?: string) {
  const [text, setText] = useState('');
  const [check, setCheck] = useState<ProviderCheck>({ status: 'unasked' });
  const [asking] = useState(createAsking);

  const change = (typed: string) => {
    asking.drop();
    setText(typed);
    setCheck({ status: 'unasked', message: typed ? undefined : i18n.warningMessage.requireMessage });
  };
  /** For the moment when the user leaves the field. */
  const validate = () => {
    if (check.status === 'success' || check.status === 'checking') return;
    const provider = text.replaceAll(' ', '');
    if (beginsLikeUrl(provider)) {
      setCheck({ status: 'checking' });
      void asking.ask(checkProvider(provider, existedChainSlug), setCheck);
    } else if (!existedChainSlug) {
      setCheck({ status: 'unasked', message: i18n.errorMessage.invalidProviderUrl });
    }
  };

  const message = 'message' in check ? check.message : undefined;
  return { text, check, errors: message ? [message] : [], change, validate };
}
