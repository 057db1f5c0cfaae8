import type { QrScanResult } from '@/core/accounts/accountCodes';
import { createAccountExternalV2 } from '@/core/messages/requests';

/**
 * Adds an account whose key the wallet does not hold, usable on every network. Returns the engine's error texts: none
 * after a success.
 */
export async function addExternalAccount(
  { content, isEthereum, isReadOnly }: QrScanResult,
  name: string,
): Promise<string[]> {
  const errors = await createAccountExternalV2({
    name,
    address: content,
    genesisHash: '',
    isEthereum,
    isAllowed: true,
    isReadOnly,
  });
  return errors.map(({ message }) => message);
}
