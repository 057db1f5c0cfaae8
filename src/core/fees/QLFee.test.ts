import type { ChainAsset } from '@/chain-registry/types';
import { QLFee, QLFeeType } from './QLFee';

const token = (assetType: ChainAsset['assetType']) => ({ assetType, originChain: 'polkadot' }) as ChainAsset;
const native = QLFee.buildFeeOption(token('NATIVE'), '1', QLFeeType.SUBSTRATE);
const second = QLFee.buildFeeOption(token('NATIVE'), '2', QLFeeType.SUBSTRATE);
const local = QLFee.buildFeeOption(token('LOCAL'), '3', QLFeeType.SUBSTRATE);

test.each([
  ['the first default option', [local, native, second], undefined, native],
  ['none without a default one', [local], undefined, undefined],
  ['the given one, even when it is not listed', [native], local, local],
])('takes %s', (_, options, given, taken) => {
  expect(QLFee.build(options, 'polkadot', given).selectedFeeOption).toBe(taken);
});

test('a simple fee takes its only option', () => {
  const fee = QLFee.buildSimpleFee(token('LOCAL'), '3', QLFeeType.LEGACY);
  expect(fee.chain).toBe('polkadot');
  expect(fee.selectedFeeOption).toMatchObject({ isDefault: false, amount: '3' });
  expect(fee.getDefaultFeeOption()).toBeUndefined();
});
