import { ownValue } from '@/base/ownValue';

const subscan = (name: string) => `https://${name}.subscan.io`;

/** Where the Subscan explorer shows a chain. */
export const subscanByNetworkKey: Readonly<Record<string, string>> = {
  acala: subscan('acala'),
  astar: subscan('astar'),
  astarEvm: subscan('astar'),
  bifrost_dot: subscan('bifrost'),
  bifrost: subscan('bifrost-kusama'),
  calamari: subscan('calamari'),
  centrifuge: subscan('centrifuge'),
  clover: subscan('clover'),
  crust: subscan('crust'),
  darwinia: subscan('darwinia'),
  edgeware: subscan('edgeware'),
  equilibrium: subscan('equilibrium'),
  heiko: subscan('parallel-heiko'),
  hydradx: subscan('hydration'),
  karura: subscan('karura'),
  khala: subscan('khala'),
  kilt: subscan('spiritnet'),
  interlay: subscan('interlay'),
  kintsugi: subscan('kintsugi'),
  kusama: subscan('kusama'),
  moonbeam: subscan('moonbeam'),
  moonriver: subscan('moonriver'),
  parallel: subscan('parallel'),
  picasso: subscan('picasso'),
  pichiu: subscan('pichiu'),
  pioneer: subscan('pioneer'),
  polkadot: subscan('polkadot'),
  quartz: subscan('quartz'),
  sakura: subscan('sakura'),
  shiden: subscan('shiden'),
  sora: subscan('sora'),
  statemine: subscan('assethub-kusama'),
  subgame: subscan('subgame'),
  statemint: subscan('assethub-polkadot'),
  zeitgeist: subscan('zeitgeist'),
  westend: subscan('westend'),
  rococo: subscan('rococo'),
  robonomics: subscan('robonomics'),
  dolphin: subscan('dolphin'),
  encointer: subscan('encointer'),
  chainx: subscan('chainx'),
  litmus: subscan('litmus'),
  crab: subscan('crab'),
  mangatax_para: subscan('mangata'),
  mangatax: subscan('mangatax'),
  shibuya: subscan('shibuya'),
  arctic_testnet: subscan('arctic'),
  snow: subscan('snow'),
  subspace_gemini_2a: subscan('subspace-gemini-2a'),
};

const evmExplorers: Readonly<Record<string, string>> = {
  moonbeam: 'https://moonbeam.moonscan.io',
  moonriver: 'https://moonriver.moonscan.io',
  moonbase: 'https://moonbase.moonscan.io',
  ethereum: 'https://etherscan.io',
  ethereum_goerli: 'https://goerli.etherscan.io',
  binance: 'https://bscscan.com',
  binance_test: 'https://testnet.bscscan.com',
};

export const isSupportSubscan = (networkKey: string): boolean => Object.hasOwn(subscanByNetworkKey, networkKey);

export const isSupportScanExplorer = (networkKey: string): boolean =>
  Object.hasOwn(evmExplorers, networkKey) || isSupportSubscan(networkKey);

/** An account's page; an empty text where no explorer is known. */
export function getScanExplorerAddressInfoUrl(networkKey: string, address: string): string {
  const evmExplorer = ownValue(evmExplorers, networkKey);
  if (evmExplorer) return `${evmExplorer}/address/${address}`;
  const subscanExplorer = ownValue(subscanByNetworkKey, networkKey);
  return subscanExplorer ? `${subscanExplorer}/account/${address}` : '';
}

/** A transaction's page; Subscan comes first only when asked for. */
export function getScanExplorerTransactionHistoryUrl(networkKey: string, hash: string, useSubscan?: boolean): string {
  const evmExplorer = ownValue(evmExplorers, networkKey);
  const subscanExplorer = ownValue(subscanByNetworkKey, networkKey);
  if (subscanExplorer && (useSubscan || !evmExplorer)) return `${subscanExplorer}/extrinsic/${hash}`;
  return evmExplorer ? `${evmExplorer}/tx/${hash}` : '';
}
