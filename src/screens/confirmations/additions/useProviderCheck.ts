import { useEffect, useState } from 'react';
import { isUrl } from '@/base/networks/isUrl';
import { _CHAIN_VALIDATION_ERROR } from '@/core/messages/records/chains';
import { validateCustomChain } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

/** "invalid": the address can't be asked at all. */
export type ProviderCheck =
  | { status: 'checking' }
  | { status: 'success' }
  | { status: 'error' | 'invalid'; message: string };

function getRefusal(code: _CHAIN_VALIDATION_ERROR): string {
  switch (code) {
    case _CHAIN_VALIDATION_ERROR.CONNECTION_FAILURE:
      return i18n.errorMessage.cannotConnectToThisProvider;
    case _CHAIN_VALIDATION_ERROR.EXISTED_PROVIDER:
    case _CHAIN_VALIDATION_ERROR.EXISTED_CHAIN:
      return i18n.errorMessage.thisChainHasAlreadyBeenAdded;
    default:
      return i18n.errorMessage.validateProviderError;
  }
}

async function check(provider: string): Promise<ProviderCheck> {
  const refuse = (message: string): ProviderCheck => ({ status: 'error', message });
  try {
    const { success, error } = await validateCustomChain(provider.replaceAll(' ', ''));
    if (error) return refuse(getRefusal(error));
    return success ? { status: 'success' } : refuse(i18n.errorMessage.validateProviderError);
  } catch {
    return refuse(i18n.errorMessage.validateProviderError);
  }
}

/** Has the engine look at a network's provider. The answer always belongs to this provider. */
export function useProviderCheck(provider = ''): ProviderCheck {
  const [answer, setAnswer] = useState<{ provider: string; result: ProviderCheck }>();
  const isAskable = isUrl(provider);
  useEffect(() => {
    if (!isAskable) return undefined;
    let isCurrent = true;
    void check(provider).then((result) => isCurrent && setAnswer({ provider, result }));
    return () => {
      isCurrent = false;
    };
  }, [provider, isAskable]);
  if (!isAskable) return { status: 'invalid', message: i18n.errorMessage.invalidProviderUrl };
  return answer?.provider === provider ? answer.result : { status: 'checking' };
}
