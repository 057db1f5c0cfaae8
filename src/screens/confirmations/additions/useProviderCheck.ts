import { useEffect, useState } from 'react';
import { beginsLikeUrl } from '@/base/networks/beginsLikeUrl';
import { checkProvider, type ProviderCheck } from '@/core/chains/checkProvider';
import { i18n } from '@/i18n/i18n';

/** Has the engine look at a new network's provider. The answer always belongs to this provider. */
export function useProviderCheck(provider = ''): ProviderCheck {
  const [answer, setAnswer] = useState<{ provider: string; result: ProviderCheck }>();
  const isAskable = beginsLikeUrl(provider);
  useEffect(() => {
    if (!isAskable) return undefined;
    let isCurrent = true;
    void checkProvider(provider.replaceAll(' ', '')).then((result) => isCurrent && setAnswer({ provider, result }));
    return () => {
      isCurrent = false;
    };
  }, [provider, isAskable]);
  if (!isAskable) return { status: 'unasked', message: i18n.errorMessage.invalidProviderUrl };
  return answer?.provider === provider ? answer.result : { status: 'checking' };
}
