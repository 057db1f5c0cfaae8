import { decodeFunctionData, erc20Abi, type Hex, parseAbi } from 'viem';
import { BRIDGE_ADDRESS } from '@/base/settings';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { TransferRequest } from '@/core/messages/records/transactions';
import type { StoredAccount } from '../keyring/account';
import type { PaymentSource } from '../transactions/sources';
import { orderContractCall } from './bridgeOrders';

const ADA = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const TOKEN = '0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238';
const abi = [...erc20Abi, ...parseAbi(['function depositETH() payable', 'function depositERC20(address, uint256)'])];

function order(assetType: 'NATIVE' | 'ERC20', value: string, method: string, ...args: string[]) {
  const asset = { slug: assetType, assetType, metadata: { contractAddress: TOKEN } } as Partial<ChainAsset>;
  const source = { account: { address: ADA } as StoredAccount, chain: { slug: 'ethereum', evmInfo: {} } as ChainInfo };
  const request = { from: ADA, to: TOKEN, value, transferAll: false } as TransferRequest;
  return orderContractCall({ ...source, asset } as PaymentSource, request, { method, args, abi });
}

test('coins travel with the call, tokens among its arguments; an approval is no payment', async () => {
  expect(await order('NATIVE', '5', 'depositETH')).toMatchObject({
    call: { value: 5n, needsContract: true },
    spends: { amount: 5n },
  });
  expect(await order('ERC20', '5', 'depositERC20', TOKEN, '5')).toMatchObject({
    call: { value: 0n },
    spends: { amount: 5n },
  });
  for (const value of ['5', '0']) {
    const approval = await order('ERC20', value, 'approve', BRIDGE_ADDRESS, value);
    expect(approval).toMatchObject({
      call: { value: 0n },
      historyType: 'evm.token_approve',
      historyAmount: { value },
      to: BRIDGE_ADDRESS,
    });
    expect(approval.spends).toBeUndefined();
    const { data } = approval.call as { data: Hex };
    expect(decodeFunctionData({ abi, data }).args).toEqual([expect.stringMatching(/^0x/), BigInt(value)]);
  }
});

test.each([
  ['no amount', ['ERC20', '', 'approve', BRIDGE_ADDRESS, '5'], 'Amount is invalid'],
  ['an empty argument, which would count as 0', ['ERC20', '5', 'approve', BRIDGE_ADDRESS, ''], 'incomplete'],
  ['a deposit of nothing', ['NATIVE', '0', 'depositETH'], 'greater than 0'],
] as const)('%s is refused', async (_case, [type, value, method, ...args], message) => {
  await expect(order(type, value, method, ...args)).rejects.toThrow(message);
});
