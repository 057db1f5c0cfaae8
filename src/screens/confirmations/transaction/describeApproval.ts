/*
 * Turns a token approval into rows. Both contracts are looked up by slug in the asset registry,
 * and an approval for the bridge is shown as a deposit into the user's own account instead.
 */
import { ownValue } from '@/base/ownValue';
import { _getContractAddressOfToken } from '@/chain-registry/assets';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';
import { isBridge } from '@/core/accounts/isBridge';
import { type Details, type KnownRecords, toRows, type TransactionOf } from './details';

/** Who may take a token of the user's from now on. */
export function describeApproval(
  { chain, data }: TransactionOf<'evm.token_approve'>,
  { assetRegistry }: KnownRecords,
): Details {
  // An unknown slug gives '', which later leaves out the row of that contract.
  const contractOf = (slug: string): string => {
    const asset = ownValue(assetRegistry, slug);
    return asset ? _getContractAddressOfToken(asset) : '';
  };
  const token = contractOf(data.inputTokenSlug);
  const spender = contractOf(data.spenderTokenSlug);
  // This has to come before the general case, or the bridge would be listed as a foreign spender.
  if (isBridge(spender, chain)) return { blocks: [[{ type: 'text', label: 'Send to', text: HALVERN_ACCOUNT_NAME }]] };
  return {
    blocks: [
      toRows(
        token !== '' && { type: 'account', label: 'Contract', address: token, chain },
        spender !== '' && { type: 'account', label: 'Spender contract', address: spender, chain },
      ),
    ],
  };
}
