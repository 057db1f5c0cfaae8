/*
 * Checks a contract in two stages: first the written form of its address, which needs no request,
 * then the answer of validateCustomToken. The status of the result tells a caller whether to read
 * the trouble or the contract's facts. A failed request also ends as a refusal, so callers need
 * not catch it.
 */
import { isEthereumAddress } from '@/base/addresses/codec';
import { isValidSubstrateAddress } from '@/base/addresses/convert';
import type { ContractAssetType, ValidateAssetAnswer, ValidateAssetRequest } from '@/core/messages/records/chains';
import { validateCustomToken } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

const isOnEvm = (type: ContractAssetType | '') => type === 'ERC20' || type === 'ERC721';

type ContractFacts = Pick<ValidateAssetAnswer, 'name' | 'symbol' | 'decimals'>;

export type ContractCheck =
  /** `known`: what the wallet has under this address already. */
  { status: 'refused'; trouble: string; known?: ContractFacts } | ({ status: 'found' } & ContractFacts);

/** Checks whether there is such a contract, and whether the wallet knows it already. Without a type there is none. */
export async function checkContract({
  contractAddress,
  originChain,
  type,
}: Omit<ValidateAssetRequest, 'type'> & { type: ContractAssetType | '' }): Promise<ContractCheck> {
  const refuse = (trouble: string): ContractCheck => ({ status: 'refused', trouble });
  if (!contractAddress) return refuse(i18n.warningMessage.requireMessage);

  const noContract = refuse(i18n.errorMessage.invalidContractForSelectedChain);
  // An empty type takes the Substrate branch here, but the next line refuses it whatever the
  // outcome.
  const isWritten = isOnEvm(type) ? isEthereumAddress(contractAddress) : isValidSubstrateAddress(contractAddress);
  if (!type || !isWritten) return noContract;
  try {
    const answer = await validateCustomToken({ contractAddress, originChain, type });
    const { isExist, contractError, name, symbol, decimals } = answer;
    // Asked before contractError, so a token that the wallet has is reported as already added,
    // with its facts, even if the answer carries an error too.
    if (isExist) {
      return { status: 'refused', trouble: i18n.errorMessage.tokenAlreadyAdded, known: { name, symbol, decimals } };
    }
    return contractError ? noContract : { status: 'found', name, symbol, decimals };
  } catch {
    return noContract;
  }
}
