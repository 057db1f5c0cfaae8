// Which tokens the list holds besides each chain's native one, and what no source says about them.
import { buyTokens } from '../../src/chain-registry/data/buyTokens.ts';
import { groups } from '../../src/chain-registry/data/groups.ts';
import * as references from '../../src/chain-registry/data/references.ts';

const routes = [references.xcmBothWays, references.xcmOneWay, references.swapBothWays, references.swapOneWay];

export const listedTokens = new Set([
  'acala-LOCAL-LcDOT',
  'acala-LOCAL-tDOT',
  'bitcountry-LOCAL-BIT',
  'moonbeam-ERC721-MFBB-0x02a6dec99b2ca768d638fcd87a96f6069f91287c',
  'astarEvm-ERC20-USDT-0xFFFFFFFF000000000000000000000001000007C0',
  ...routes.flatMap((table) => Object.entries(table).flat(2)),
  ...references.swapPools.flat(),
  ...groups.flatMap(([, , originChainAsset]) => originChainAsset ?? []),
  ...buyTokens.map(([slug]) => slug),
]);

/** Display name and decimals by symbol, without the "xc" of Moonbeam's foreign tokens. */
export const tokensBySymbol = {
  '2Pool': ['2-Pool', 18],
  '4Pool': ['4-Pool', 18],
  ACA: ['Acala', 12],
  aSEED: ['aUSD SEED', 12],
  ASTR: ['Astar', 18],
  BEEFY: ['BEEFY', 6],
  BIT: ['BIT', 18],
  BNCS: ['Inscription Token', 12],
  CFG: ['Centrifuge', 18],
  DED: ['DED', 10],
  DOT: ['Polkadot', 10],
  EQD: ['Equilibrium USD', 9],
  GLMR: ['Moonbeam', 18],
  iBTC: ['interBTC', 8],
  IBTC: ['interBTC', 8],
  INTR: ['Interlay', 10],
  kBTC: ['Kintsugi Wrapped BTC', 8],
  KSM: ['Kusama', 12],
  LcDOT: ['Liquid Crowdloan DOT', 10],
  MANTA: ['Manta', 18],
  NEER: ['Pioneer', 18],
  PINK: ['PINK', 10],
  RMRK: ['RMRK.app', 10],
  STINK: ['STINK', 10],
  tDOT: ['Taiga DOT', 10],
  USDC: ['USD Coin', 6],
  USDT: ['Tether USD', 6],
  USDt: ['Tether USD', 6],
  vDOT: ['Voucher DOT', 10],
  WETH: ['Wrapped Ether', 18],
};

/** The tokens that share a symbol with a group but do not stand for the same thing everywhere. */
const groupsByChain = {
  'BNC bifrost': 'BNC-BifrostKusama',
  'BNC bifrost_dot': 'BNC-BifrostPolkadot',
  'aSEED acala': 'aSEED-aSEEDAcala',
  'aSEED karura': 'aSEED-aSEEDKarura',
  'ETH boba': null,
  'DPR deeper_network': null,
  'CRU crust_mainnet': null,
  'EQ equilibrium_parachain': 'EQ-Equilibrium',
  'INTR interlay': 'INTR-Interlay',
};

export function groupOf(chainSlug, symbol) {
  const chosen = groupsByChain[`${symbol} ${chainSlug}`];
  if (chosen !== undefined) return chosen;
  const baseSymbol = symbol
    .replace(/^xc(?=[A-Zv])/, '')
    .replace(/^USDt$/, 'USDT')
    .replace(/^IBTC$/, 'iBTC');
  const matching = groups.filter(([slug]) => slug.split('-')[0] === baseSymbol);
  return matching.length === 1 ? matching[0][0] : null;
}

/** Keys at the price source, by symbol, of tokens that belong to no group; a group's tokens have the group's key. */
export const priceIds = {
  '1INCH': '1inch',
  ACU: 'acurast',
  AIR: 'altair',
  AJUN: 'ajuna-network-2',
  AVAIL: 'avail',
  AVAX: 'avalanche-2',
  AVT: 'aventus',
  AZERO: 'aleph-zero',
  BAT: 'basic-attention-token',
  BSX: 'basilisk',
  BTC: 'bitcoin',
  Cake: 'pancakeswap-token',
  CAPS: 'coin-capsule',
  CHZ: 'chiliz',
  CLV: 'clover-finance',
  COMP: 'compound-governance-token',
  CRU: 'crust-network',
  CSM: 'crust-storage-market',
  CTC: 'creditcoin-2',
  DBC: 'deepbrain-chain',
  DOCK: 'dock',
  EDG: 'edgeware',
  eHMND: 'humanode',
  ETH: 'ethereum',
  EWT: 'energy-web-token',
  HDX: 'hydradx',
  HEI: 'heima',
  JOY: 'joystream',
  KILT: 'kilt-protocol',
  KREST: 'krest',
  LINK: 'chainlink',
  LIT: 'litentry',
  LLD: 'liberland-lld',
  MGX: 'mangata-x',
  MKR: 'maker',
  MYTH: 'mythos',
  NEURO: 'neurowebai',
  NODL: 'nodle-network',
  OKB: 'okb',
  P3D: '3dpass',
  PDEX: 'polkadex',
  PEAQ: 'peaq-2',
  PEN: 'pendulum-chain',
  PICA: 'picasso',
  PLMC: 'polimec',
  POLYX: 'polymesh',
  QTZ: 'quartz',
  RING: 'darwinia-network-native-token',
  SAND: 'the-sandbox',
  SHIB: 'shiba-inu',
  stDOT: 'stellaswap-staked-dot',
  SUB: 'subsocial',
  TAO: 'bittensor',
  TEER: 'integritee',
  TNKR: 'tinkernet',
  TOMO: 'tomochain',
  TUR: 'turing-network',
  UNI: 'uniswap',
  UNQ: 'unique-network',
  VARA: 'vara-network',
  VERSE: 'verse-bitcoin',
  XOR: 'sora',
  XRT: 'robonomics-network',
  ZTG: 'zeitgeist',
};

/** Ids that choose between several tokens of one symbol. */
export const wantedIds = {
  'hydradx_main-LOCAL-WETH': '20',
  'hydradx_main-LOCAL-USDC': '22',
  'hydradx_main-LOCAL-USDT': '10',
};

/** Tokens whose fields are settled. */
export const settledTokens = {
  'polkadot-NATIVE-DOT': { name: 'Polkadot' },
  'kusama-NATIVE-KSM': { name: 'Kusama' },
  'statemint-NATIVE-DOT': {
    name: 'Statemint',
    minAmount: '100000000',
    metadata: { multilocation: { Concrete: { parents: 1, interior: 'Here' } } },
  },
  'acala-NATIVE-ACA': {
    minAmount: '100000000000',
    metadata: { onChainInfo: { NativeAssetId: { Token: 'ACA' } }, multilocation: { Token: 'ACA' } },
  },
  'pioneer-NATIVE-NEER': { metadata: { multilocation: { NativeToken: 0 } } },
  'astar-NATIVE-ASTR': { metadata: { multilocation: { Concrete: { parents: 0, interior: 'Here' } } } },
  'calamari-NATIVE-KMA': { name: 'Calamari', minAmount: '100000000000', metadata: { assetId: '1' } },
  'acala-LOCAL-LcDOT': { metadata: { onChainInfo: { LiquidCrowdloan: 13 } } },
  'acala-LOCAL-tDOT': { metadata: { onChainInfo: { StableAssetPoolToken: 0 } } },
  'acala-LOCAL-aSEED': { metadata: { onChainInfo: { Token: 'AUSD' } } },
  'karura-LOCAL-aSEED': { metadata: { onChainInfo: { Token: 'KUSD' } } },
  'astar-LOCAL-DOT': {
    minAmount: '1',
    metadata: {
      assetId: '340282366920938463463374607431768211455',
      multilocation: { Concrete: { parents: 1, interior: 'Here' } },
    },
  },
  'astar-LOCAL-USDT': {
    minAmount: '1',
    metadata: {
      assetId: '4294969280',
      multilocation: {
        Concrete: {
          parents: 1,
          interior: { X3: [{ Parachain: 1000 }, { PalletInstance: 50 }, { GeneralIndex: 1984 }] },
        },
      },
    },
  },
  'bifrost_dot-LOCAL-vDOT': { minAmount: '1000000' },
  'hydradx_main-LOCAL-DED': { metadata: { assetId: '1000019' } },
  'hydradx_main-LOCAL-PINK': { metadata: { assetId: '1000021' } },
  'hydradx_rococo-LOCAL-DOT': { metadata: { assetId: '5' } },
  'hydradx_rococo-LOCAL-USDT': { metadata: { assetId: '10' } },
  'bitcountry-LOCAL-BIT': { minAmount: '0', metadata: { onChainInfo: { MiningResource: 0 } } },
  'moonbeam-ERC721-MFBB-0x02a6dec99b2ca768d638fcd87a96f6069f91287c': {
    name: 'MoonFit Beast and Beauty',
    decimals: null,
    metadata: { contractAddress: '0x02A6DeC99B2Ca768D638fcD87A96F6069F91287c' },
  },
  'moonbeam-ERC20-stDOT-0xbc7E02c4178a7dF7d3E564323a5c359dc96C4db4': { name: 'Liquid Staked DOT', decimals: 10 },
  'ethereum-ERC20-DPR-0xf3AE5d769e153Ef72b4e3591aC004E89F48107a1': { name: 'Deeper Network', decimals: 18 },
  'ethereum-ERC20-BUSD-0x4Fabb145d64652a948d72533023f6E7A623C7C53': { name: 'Binance USD', decimals: 18 },
  'ethereum-ERC20-VERSE-0x249cA82617eC3DfB2589c4c17ab7EC9765350a18': { name: 'Verse', decimals: 18 },
  'boba-ERC20-BOBA-0xa18bf3994c0cc6e3b63ac420308e5383f53120d7': { name: 'Boba Token', decimals: 18 },
  'binance-ERC20-BUSD-0xe9e7cea3dedca5984780bafc599bd69add087d56': { name: 'Binance USD', decimals: 18 },
  'binance-ERC20-Cake-0x0E09FaBB73Bd3Ade0a17ECC321fD13a19e81cE82': { name: 'PancakeSwap', decimals: 18 },
  'binance-ERC20-USDC-0x8AC76a51cc950d9822D68b83fE1Ad97B32Cd580d': { name: 'USD Coin', decimals: 18 },
  'binance-ERC20-USDT-0x55d398326f99059fF775485246999027B3197955': { name: 'Tether USD', decimals: 18 },
};
