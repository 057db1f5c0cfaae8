import { BRIDGE_ADDRESS, BTC_RECEIVE_ADDRESS } from '@/base/settings';
import type { AssetRegistry, ChainAsset } from '@/chain-registry/types';
import type { BridgeApprovalState } from './bridgeSteps';
import { findBridgeToken, getBridgeTokens } from './bridgeTokens';
import { getBridgeButton } from './getBridgeButton';
import { getDestination } from './getDestination';
import { getErrorText } from './getErrorText';
import { isTooLittle, makeBridgeRequest, needsReset } from './makeBridgeRequest';

const [ada, halvern, satoshi] = [
  '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
  '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY',
  'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx',
];
const main = { eth: 'mainnet', btc: 'mainnet' };
const test_ = { eth: 'testnet', btc: 'testnet' };

const groups: Record<string, string> = { ETH: 'Group-ETH', HETH: 'Group-ETH' };
const assets = Object.fromEntries(
  [
    'halvernDevelopment-NATIVE-HAL',
    'halvernDevelopment-LOCAL-HETH',
    'halvernDevelopment-LOCAL-HBTC',
    'halvern-LOCAL-HETH',
    'ethereum-NATIVE-ETH',
    'ethereum-ERC20-USDT',
    'ethereum-ERC20-DAI',
    'custom-ethereum-ERC20-USDC-0xBAD',
    'custom-halvernDevelopment-LOCAL-HUSDC',
    'sepolia_ethereum-NATIVE-ETH',
    'sepolia_ethereum-ERC20-USDT',
    'bitcoin-NATIVE-BTC',
    'btc_test-NATIVE-tBTC',
  ].map((slug) => {
    const [originChain, assetType, symbol = ''] = slug.replace('custom-', '').split('-');
    const metadata = assetType === 'ERC20' ? { contractAddress: `contract of ${slug}` } : null;
    return [slug, { slug, originChain, assetType, symbol, name: symbol, metadata, multiChainAsset: groups[symbol] }];
  }),
) as unknown as AssetRegistry;
const asset = (slug: string): ChainAsset => assets[slug]!;

test.each([
  [halvern, test_, ['halvernDevelopment-LOCAL-HETH', 'halvernDevelopment-LOCAL-HBTC']],
  [ada, main, ['ethereum-NATIVE-ETH', 'ethereum-ERC20-USDT']],
  [ada, test_, ['sepolia_ethereum-NATIVE-ETH', 'sepolia_ethereum-ERC20-USDT']],
  [satoshi, main, ['bitcoin-NATIVE-BTC']],
  [satoshi, test_, ['btc_test-NATIVE-tBTC']],
  ['', main, []],
])('%s is offered with %j', (sender, modes, slugs) => {
  expect(getBridgeTokens(assets, sender, modes).map(({ slug }) => slug)).toEqual(slugs);
});

test.each([
  ['Group-ETH', test_, 'sepolia_ethereum-NATIVE-ETH'],
  ['Group-ETH', main, 'ethereum-NATIVE-ETH'],
  ['HBTC-HBTC', main, 'halvernDevelopment-LOCAL-HBTC'],
  ['ethereum-NATIVE-ETH', test_, undefined],
  ['halvernDevelopment-NATIVE-HAL', main, undefined],
  ['', main, undefined],
])('"%s" stands for a token of the network in use: %j', (slug, modes, found) => {
  expect(findBridgeToken(assets, slug, modes)?.slug).toBe(found);
});

test.each([
  ['', main, 'Halvern Network', 'Transfer to Halvern', 'halvernDevelopment-NATIVE-HAL'],
  ['bitcoin-NATIVE-BTC', main, 'Halvern Development', 'Transfer to Halvern', 'halvernDevelopment-NATIVE-HAL'],
  ['halvernDevelopment-LOCAL-HETH', main, 'Ethereum Sepolia', 'Transfer to Ethereum', 'ethereum-NATIVE-ETH'],
  ['halvernDevelopment-LOCAL-HBTC', main, 'Bitcoin', 'Transfer to Bitcoin', 'bitcoin-NATIVE-BTC'],
  ['halvernDevelopment-LOCAL-HBTC', test_, 'Bitcoin Testnet', 'Transfer to Bitcoin', 'btc_test-NATIVE-tBTC'],
])('"%s" goes with %j to %s', (slug, modes, chainName, buttonText, logoKey) => {
  expect(getDestination(assets[slug], assets, modes)).toEqual({ chainName, buttonText, logoKey });
});

const contract = 'contract of ethereum-ERC20-USDT';
test.each([
  ['halvernDevelopment-LOCAL-HETH', 'idle', { to: '', value: '5', transferAll: true }, []],
  ['btc_test-NATIVE-tBTC', 'idle', { to: BTC_RECEIVE_ADDRESS, value: '5', transferAll: false }, []],
  ['ethereum-NATIVE-ETH', 'idle', { to: BRIDGE_ADDRESS, value: '5' }, ['depositETH']],
  ['ethereum-ERC20-USDT', 'resetting', { to: contract, value: '0' }, ['approve', BRIDGE_ADDRESS, '0']],
  ['ethereum-ERC20-USDT', 'approving', { to: contract, value: '5' }, ['approve', BRIDGE_ADDRESS, '5']],
  ['ethereum-ERC20-USDT', 'depositing', { to: BRIDGE_ADDRESS, value: '5' }, ['depositERC20', contract, '5']],
] as [string, BridgeApprovalState, object, string[]][])(
  'what is asked for %s while %s',
  (slug, step, expected, call) => {
    const request = makeBridgeRequest({ from: ada, token: asset(slug), amount: '5' }, step, '5');
    expect(request).toMatchObject({ ...expected, from: ada, chain: asset(slug).originChain, tokenSlug: slug });
    const { method, args } = request.customContract ?? { args: [] };
    expect(method ? [method, ...args] : []).toEqual(call);
  },
);

test('a token without a contract is not sent, and too little Bitcoin does not go home', () => {
  const token = { ...asset('ethereum-ERC20-USDT'), metadata: null };
  expect(() => makeBridgeRequest({ from: ada, token, amount: '5' }, 'approving', '0')).toThrow(
    'Token contract address not found',
  );
  const isRefused = (slug: string, amount: string) => isTooLittle({ token: asset(slug), amount });
  expect(['', '9999', '10000'].map((amount) => isRefused('halvernDevelopment-LOCAL-HBTC', amount))).toEqual([
    true,
    true,
    false,
  ]);
  expect(isRefused('btc_test-NATIVE-tBTC', '1')).toBe(false);
});

test('only USDT of the main network needs its approval set back', () => {
  expect(
    ['ethereum-ERC20-USDT', 'ethereum-NATIVE-ETH', 'sepolia_ethereum-ERC20-USDT'].map((slug) =>
      needsReset(asset(slug), main),
    ),
  ).toEqual([true, false, false]);
});

const idle = { approval: 'idle', isErc20: true, needsReset: false, isBusy: false, isConfirmed: false } as const;
test.each([
  [{}, 'Approve Token', true],
  [{ needsReset: true }, 'Reset Approval', true],
  [{ isErc20: false }, 'Home', true],
  [{ isErc20: false, isBusy: true }, 'Transferring...', false],
  [{ approval: 'resetting', isBusy: true }, 'Resetting Approval...', false],
  [{ approval: 'approving', isBusy: true }, 'Approving Token...', false],
  [{ approval: 'reset_approved' }, 'Waiting for Reset...', false],
  [{ approval: 'reset_approved', status: 'success' }, 'Approve Token', true],
  [{ approval: 'approved' }, 'Waiting for Approval...', false],
  [{ approval: 'approved', status: 'processing' }, 'Processing Approval...', false],
  [{ approval: 'approved', status: 'success' }, 'Home', true],
  [{ approval: 'depositing' }, 'Home', true],
] as const)('the button of %j says "%s"', (state, label, canPress) => {
  const button = getBridgeButton({ ...idle, status: undefined, buttonText: 'Home', ...state });
  expect(button).toMatchObject({ label, canPress });
});

test.each([
  ['execution reverted: ERC20: insufficient allowance', /^Please approve the bridge/],
  ['execution reverted: ERC20: transfer amount exceeds balance', /^Insufficient token balance/],
  ['execution reverted', /^Bridge transaction failed/],
  ['insufficient funds for gas * price + value', /^Insufficient ETH for gas fees. Please ensure/],
  ['Not enough balance', /^Insufficient ETH for gas fees. Please add/],
  ['Network is disconnected', /^Network is disconnected$/],
])('the user reads of "%s"', (message, text) => {
  expect(getErrorText(message)).toMatch(text);
});
