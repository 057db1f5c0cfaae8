import { encodeFunctionData, erc1155Abi, erc20Abi, erc721Abi, type Hex } from 'viem';
import { readCall } from './readCall';

const ADA = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const BO = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const approve = encodeFunctionData({ abi: erc20Abi, functionName: 'approve', args: [BO, 5n * 10n ** 18n] });

test('calls are read with all digits of their amounts', () => {
  expect(readCall(approve)).toEqual({
    methodName: 'approve',
    args: [
      { name: 'spender', value: BO },
      { name: 'amount', value: '5000000000000000000' },
    ],
  });
  const send = encodeFunctionData({ abi: erc721Abi, functionName: 'safeTransferFrom', args: [ADA, BO, 7n] });
  expect(readCall(send)).toMatchObject({ methodName: 'safeTransferFrom', args: [{ value: ADA }, {}, { value: '7' }] });
  const args = [ADA, BO, [1n, 2n], [3n, 4n], '0x'] as const;
  const batch = encodeFunctionData({ abi: erc1155Abi, functionName: 'safeBatchTransferFrom', args });
  expect(readCall(batch)?.args.map(({ value }) => value)).toEqual([ADA, BO, '1, 2', '3, 4', '0x']);
});

test('a call without arguments is read', () => {
  expect(readCall('0xf6326fb3')).toEqual({ methodName: 'depositETH', args: [] });
});

test.each<[string, Hex]>([
  ['something behind its arguments', `${approve}00`],
  ['an address with more than its bytes', `0x095ea7b301${approve.slice(12)}`],
  ['too little', approve.slice(0, 100) as Hex],
  ['an unknown method', '0xdeadbeef'],
  ['no method', '0x12'],
])('a call with %s is not read', (_case, data) => {
  expect(readCall(data)).toBeNull();
});
