import { _CHAIN_VALIDATION_ERROR, type ChainValidationResult } from '@/core/messages/records/chains';
import { validateCustomChain } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

/** What is known of an address: whether the wallet can reach a network there, and which one. */
export type ProviderCheck =
  | { status: 'unasked'; message?: string }
  | { status: 'checking' }
  | { status: 'success'; provider: string; constants: ChainValidationResult }
  | { status: 'error'; message: string; constants?: ChainValidationResult };

/** `isNew`: the address is to add a network, not to serve one that is there. */
export function getRefusal(code: _CHAIN_VALIDATION_ERROR | undefined, isNew: boolean): string {
  const texts = i18n.errorMessage;
  switch (code) {
    case _CHAIN_VALIDATION_ERROR.CONNECTION_FAILURE:
      return texts.cannotConnectToThisProvider;
    case _CHAIN_VALIDATION_ERROR.EXISTED_PROVIDER:
      return isNew ? texts.thisChainHasAlreadyBeenAdded : texts.thisProviderHasAlreadyBeenAdded;
    case _CHAIN_VALIDATION_ERROR.EXISTED_CHAIN:
      return isNew ? texts.thisChainHasAlreadyBeenAdded : texts.validateProviderError;
    case _CHAIN_VALIDATION_ERROR.PROVIDER_NOT_SAME_CHAIN:
      return isNew ? texts.validateProviderError : texts.thisProviderIsNotForThisNetwork;
    default:
      return texts.validateProviderError;
  }
}

/** Has the engine look at an address, for a new network or for the one that is named. */
export async function checkProvider(provider: string, existedChainSlug?: string): Promise<ProviderCheck> {
  try {
    const constants = await validateCustomChain(provider, existedChainSlug);
    if (constants.success && !constants.error) return { status: 'success', provider, constants };
    return { status: 'error', message: getRefusal(constants.error, !existedChainSlug), constants };
  } catch {
    return { status: 'error', message: i18n.errorMessage.validateProviderError };
  }
}
