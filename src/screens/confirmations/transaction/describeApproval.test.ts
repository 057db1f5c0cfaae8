/*
 * Checks which rows an approval of the brand token yields for three spenders: the bridge, another
 * contract, and one that the registry doesn't hold.
 */
import { BRAND_TOKEN_ADDRESS, BRIDGE_ADDRESS } from '@/base/settings';
import { describeApproval } from './describeApproval';
import type { KnownRecords, TransactionOf } from './details';

const friend = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const contract = (contractAddress: string) => ({ metadata: { contractAddress } });
/**
 * The spender is given as a token slug, so every contract needs an entry here. 'gone' has none,
 * which is why its case expects no spender row.
 */
const records = {
  assetRegistry: { brand: contract(BRAND_TOKEN_ADDRESS), bridge: contract(BRIDGE_ADDRESS), other: contract(friend) },
} as unknown as KnownRecords;

test.each([
  ['bridge', [['Send to', 'Orvantic Account']]],
  [
    'other',
    [
      ['Contract', BRAND_TOKEN_ADDRESS],
      ['Spender contract', friend],
    ],
  ],
  ['gone', [['Contract', BRAND_TOKEN_ADDRESS]]],
])('the brand token may be taken by the contract "%s"', (spenderTokenSlug, expected) => {
  const data = { inputTokenSlug: 'brand', spenderTokenSlug };
  const { blocks } = describeApproval(
    { chain: 'sepolia_ethereum', data } as TransactionOf<'evm.token_approve'>,
    records,
  );
  // Account rows are compared by address and text rows by text, so one table can hold both.
  expect(blocks.flat().map((row) => [row.label, 'address' in row ? row.address : 'text' in row && row.text])).toEqual(
    expected,
  );
});
