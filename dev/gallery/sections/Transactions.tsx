import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { StakingType } from '@/base/enums/earning';
import { SwapFeeType, SwapProviderId, SwapStepType } from '@/base/enums/swap';
import type { ExtrinsicType } from '@/base/enums/transaction';
import { BRAND_TOKEN_ADDRESS, BRIDGE_ADDRESS } from '@/base/settings';
import type { InternalTransaction } from '@/core/messages/records/transactions';
import { getTransactionComponent } from '@/screens/confirmations/transaction/getTransactionComponent';
import { Case } from '../Case';
import { alice, charlie, evmAccount } from '../SampleWallet';

const DOT = 'polkadot-NATIVE-DOT';
const ETH = 'ethereum-NATIVE-ETH';
const fee = { value: '159000000', decimals: 10, symbol: 'DOT' };
const unstaking = { chain: 'polkadot', claimable: '123456789012345' };
const transfer = { from: alice.address, to: charlie.address, value: '12345678901234567890', tokenSlug: DOT };
const swap = {
  quote: {
    pair: { slug: `${DOT}___${ETH}`, from: DOT, to: ETH },
    fromAmount: '1234567890123',
    rate: 0.00168,
    route: { path: [DOT, 'hydradx_main-LOCAL-DOT', ETH] },
    feeInfo: { feeComponent: [{ tokenSlug: DOT, amount: '15900000000', feeType: SwapFeeType.NETWORK_FEE }] },
    estimatedArrivalTime: 61,
  },
  slippage: 0.01,
  address: alice.address,
  recipient: evmAccount.address,
  process: { steps: [{ id: 0, name: '', type: SwapStepType.XCM }] },
  provider: { id: SwapProviderId.CHAIN_FLIP_MAINNET, name: 'A <strong>provider</strong>' },
};

const samples: [name: string, type: ExtrinsicType, data: object, fields?: object][] = [
  ['Without a body of its own', 'earn.join_pool', {}],
  ['Transfer', 'transfer.balance', transfer],
  [
    'Ether with 18 decimals, gas in high demand',
    'transfer.balance',
    { from: evmAccount.address, to: charlie.address, value: '1234567890123456789012345678', tokenSlug: ETH },
    { chain: 'ethereum', estimateFee: { value: '1', decimals: 18, symbol: 'ETH', tooHigh: true } },
  ],
  ['To another chain', 'transfer.xcm', { ...transfer, destinationNetworkKey: 'bifrost_dot' }],
  ['To the bridge', 'transfer.token', { ...transfer, to: BRIDGE_ADDRESS }, { chain: 'sepolia_ethereum' }],
  ['To a contract of a token', 'transfer.token', { ...transfer, to: BRAND_TOKEN_ADDRESS }, { chain: 'ethereum' }],
  ['Chain and token that are gone', 'transfer.balance', { ...transfer, tokenSlug: 'x' }, { chain: 'no-such-chain' }],
  [
    'NFT',
    'send_nft',
    {
      senderAddress: alice.address,
      recipientAddress: charlie.address,
      nftItemName: 'A picture with a name that is longer than any phone is wide',
    },
  ],
  [
    'Approval',
    'evm.token_approve',
    {
      inputTokenSlug: 'ethereum-ERC20-USDC-0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
      spenderTokenSlug: 'ethereum-ERC20-USDT-0xdAC17F958D2ee523a2206206994597C13D831ec7',
    },
    { chain: 'ethereum', address: evmAccount.address },
  ],
  [
    'Bond',
    'staking.bond',
    { amount: '50000000000', type: StakingType.NOMINATED, selectedValidators: [alice, charlie, evmAccount] },
  ],
  ['Join a pool', 'staking.join_pool', { amount: '50000000001' }],
  ['Unbond', 'staking.unbond', { amount: '50000000001' }],
  ['Withdraw', 'staking.withdraw', { slug: 'liquid', unstakingInfo: unstaking }],
  ['Cancel an unstake', 'staking.cancel_unstake', { selectedUnstaking: unstaking }],
  ['Claim', 'staking.claim_reward', { slug: 'none', unclaimedReward: '260000000', bondReward: true }],
  [
    'Mint',
    'earn.mint_vdot',
    {
      amount: '3500000000000',
      exchangeRate: 1.4,
      inputTokenSlug: DOT,
      derivativeTokenSlug: 'bifrost_dot-LOCAL-vDOT',
      feeTokenSlug: DOT,
    },
  ],
  ['Redeem', 'earn.redeem_vdot', { amount: '2500000000000', slug: 'liquid' }],
  ['Redeem from a lending pool', 'earn.redeem_qdot', { amount: '2500000000000', slug: 'lending' }],
  ['Redeem, the pool unknown', 'earn.redeem_vdot', { amount: '2500000000000', slug: 'none' }],
  ['Unstake', 'earn.unstake_vdot', { amount: '2500000000000', slug: 'liquid' }],
  ['Swap', 'swap', swap],
  ['Swap, the quote over', 'swap', { ...swap, quote: { ...swap.quote, aliveUntil: 1 } }],
];

/** What the user reads before signing one of the wallet's own transactions. */
export default function Transactions() {
  return samples.map(([name, extrinsicType, data, fields]) => {
    const common = { chain: 'polkadot', address: alice.address, estimateFee: fee };
    const transaction = { extrinsicType, data, ...common, ...fields } as unknown as InternalTransaction;
    return (
      <Case key={name} name={name}>
        <View style={styles.phone}>{createElement(getTransactionComponent(extrinsicType), { transaction })}</View>
      </Case>
    );
  });
}

const styles = StyleSheet.create({ phone: { width: '100%', maxWidth: 412 } });
