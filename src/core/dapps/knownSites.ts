/**
 * Holds the catalogue of sites that predefinedDApps turns into one flat list, with one dApp for
 * each name and address. Sites with the same categories and accounts stand together, so both are
 * written once and passed on to each dApp when that module loads. The compiler rejects a category
 * outside this union, but does not notice one that lacks a name and colour in predefinedDApps, so
 * a new one has to be added there by hand. Groups and the sites in them keep their order in the
 * list. The counts in predefinedDApps.test change with each site added, moved or removed.
 */
export type KnownCategory =
  | 'defi'
  | 'nft'
  | 'evm'
  | 'community'
  | 'utilities'
  | 'crowdloans'
  | 'staking'
  | 'test'
  | 'data';

/**
 * One group of sites that are alike in categories and accounts. The address also serves as the id
 * of the dApp, so changing it changes the id, unless keptIds in predefinedDApps maps the new
 * address to the old id. A path is allowed: an address ending in "/yields" keeps it in id and url,
 * while the icon is sought at "/favicon.ico" of the bare host, and DAppTitleMap leaves the site
 * out. Names are keys, so each can stand only once in a group. Without accounts both support flags
 * of the dApp are false; "both" makes both true.
 */
interface KnownSites {
  /**
   * A site counts in each category named here: one under defi, evm and staking raises three of the
   * category counts in predefinedDApps.test, but the number of dApps by one. The dApps of a group
   * share this very array, so sorting or changing it through one of them would change it for the
   * others too. The same categories may return in another group when the accounts differ: defi
   * alone stands three times, for Substrate, for EVM and for neither. The category test has an
   * effect of its own, as DAppTitleMap leaves out the names of such sites.
   */
  categories: KnownCategory[];
  /** Which accounts the wallet offers there without being asked. */
  accounts?: 'substrate' | 'evm' | 'both';
  /** Their addresses without "https://", by name. */
  sites: Record<string, string>;
}

/** The dApps that the app knows by itself. */
export const knownSites: readonly KnownSites[] = [
  {
    categories: ['defi', 'evm', 'staking'],
    accounts: 'evm',
    sites: {
      Lido: 'stake.lido.fi',
      'Rocket Pool': 'stake.rocketpool.net',
      Frax: 'app.frax.finance',
      Convex: 'www.convexfinance.com',
      Pendle: 'app.pendle.finance',
      Yearn: 'yearn.fi',
      StellaSwap: 'app.stellaswap.com',
      Moonwell: 'moonwell.fi',
    },
  },
  {
    categories: ['defi', 'evm', 'nft'],
    accounts: 'evm',
    sites: {
      NFTfi: 'app.nftfi.com',
    },
  },
  {
    categories: ['defi', 'staking', 'crowdloans'],
    accounts: 'substrate',
    sites: {
      Acala: 'apps.acala.network',
      Parallel: 'app.parallel.fi',
    },
  },
  {
    categories: ['defi', 'evm'],
    accounts: 'evm',
    sites: {
      Uniswap: 'app.uniswap.org',
      Aave: 'app.aave.com',
      Compound: 'app.compound.finance',
      Curve: 'curve.finance',
      Balancer: 'balancer.fi',
      Sushi: 'www.sushi.com',
      '1inch': 'app.1inch.io',
      'CoW Swap': 'swap.cow.fi',
      GMX: 'app.gmx.io',
      Beamswap: 'app.beamswap.io',
      'Lumenbay Lend': 'lend.lumenbay.example',
      'Lumenbay Swap': 'swap.lumenbay.example',
    },
  },
  {
    categories: ['defi', 'staking'],
    accounts: 'substrate',
    sites: {
      Karura: 'apps.karura.network',
      Interlay: 'app.interlay.io',
    },
  },
  {
    categories: ['defi'],
    accounts: 'substrate',
    sites: {
      Hydration: 'app.hydration.net',
      Zenlink: 'dex.zenlink.pro',
      Kintsugi: 'kintsugi.interlay.io',
      Centrifuge: 'app.centrifuge.io',
      Zeitgeist: 'app.zeitgeist.pm/markets',
      Pendulum: 'portal.pendulumchain.org',
      Tidewater: 'app.tidewater.example',
      'Saltmarsh Swap': 'saltmarsh.example',
      Cobbleway: 'cobbleway.example',
      Fernlight: 'app.fernlight.example',
    },
  },
  {
    categories: ['defi'],
    accounts: 'evm',
    sites: {
      PancakeSwap: 'pancakeswap.finance',
    },
  },
  {
    categories: ['defi'],
    sites: {
      ArthSwap: 'app.arthswap.org',
      Solarbeam: 'app.solarbeam.io',
      DefiLlama: 'defillama.com/yields',
      Zapper: 'zapper.xyz',
      DeBank: 'debank.com',
      Synthetix: 'synthetix.io',
      ParaSwap: 'app.paraswap.io',
      Morpho: 'app.morpho.org',
      Spark: 'app.spark.fi',
      Beefy: 'app.beefy.com',
      cBridge: 'cbridge.celer.network',
      dYdX: 'dydx.trade',
      Hop: 'app.hop.exchange/send',
      Squid: 'app.squidrouter.com',
      Reedbank: 'reedbank.example',
      Millrace: 'app.millrace.example',
      Copperleaf: 'copperleaf.example',
      'Driftwood Pools': 'pools.driftwood.example',
      'Hollow Oak': 'hollowoak.example',
      'Larkspur Loans': 'larkspur.example/loans',
      Quarrystone: 'quarrystone.example',
      Windrow: 'app.windrow.example',
      Sandpiper: 'sandpiper.example',
      Thornfield: 'thornfield.example',
      Oxbow: 'app.oxbow.example',
      'Juniper Vaults': 'vaults.juniper.example',
      Stonecrop: 'stonecrop.example',
      Bellwether: 'app.bellwether.example',
      'Marrow Lane': 'marrowlane.example',
    },
  },
  {
    categories: ['evm'],
    accounts: 'evm',
    sites: {
      Moonbeam: 'apps.moonbeam.network/moonbeam',
      Across: 'app.across.to',
      Stargate: 'stargate.finance/bridge',
      ENS: 'app.ens.domains',
    },
  },
  {
    categories: ['staking'],
    accounts: 'substrate',
    sites: {
      'Polkadot Staking Dashboard': 'staking.polkadot.cloud',
      'Astar Portal': 'portal.astar.network',
      Phala: 'app.phala.network',
      Anchorhold: 'stake.anchorhold.example',
      Evenkeel: 'evenkeel.example',
      Longacre: 'longacre.example',
      Tallowfield: 'app.tallowfield.example',
    },
  },
  {
    categories: ['nft', 'evm'],
    accounts: 'evm',
    sites: {
      OpenSea: 'opensea.io',
      Rarible: 'rarible.com',
      Blur: 'blur.io',
      Canvasry: 'market.canvasry.example',
    },
  },
  {
    categories: ['nft'],
    accounts: 'evm',
    sites: {
      LooksRare: 'looksrare.org',
    },
  },
  {
    categories: ['nft'],
    sites: {
      Foundation: 'foundation.app',
      SuperRare: 'superrare.com',
      Zora: 'zora.co',
    },
  },
  {
    categories: ['nft'],
    accounts: 'substrate',
    sites: {
      KodaDot: 'kodadot.xyz',
      Singular: 'singular.app',
      Unique: 'unqnft.io',
    },
  },
  {
    categories: ['crowdloans'],
    accounts: 'substrate',
    sites: {
      'Harbourlight Rewards': 'rewards.harbourlight.example',
      'Kestrel Crowdloan': 'crowdloan.kestrel.example',
      'Millstone Claims': 'claims.millstone.example',
      'Northfold Crowdloan': 'crowdloan.northfold.example',
      'Pebblebrook Rewards': 'rewards.pebblebrook.example',
      'Rookery Claims': 'claims.rookery.example',
      'Saffron Crowdloan': 'crowdloan.saffron.example',
      'Willowmere Rewards': 'rewards.willowmere.example',
    },
  },
  {
    categories: ['utilities'],
    accounts: 'substrate',
    sites: {
      'Polkadot.js': 'polkadot.js.org/apps',
      'AZERO.ID': 'azero.id',
    },
  },
  {
    categories: ['utilities'],
    sites: {
      'Polkadot.js Documentation': 'polkadot.js.org/docs',
      Subscan: 'www.subscan.io',
      Etherscan: 'etherscan.io',
    },
  },
  {
    categories: ['utilities', 'community'],
    accounts: 'substrate',
    sites: {
      Multix: 'multix.cloud',
    },
  },
  {
    categories: ['utilities', 'data'],
    sites: {
      'Ecosystem Map': 'map.quillet.example',
    },
  },
  {
    categories: ['community'],
    accounts: 'substrate',
    sites: {
      Polkassembly: 'polkadot.polkassembly.io',
      'Kusama Polkassembly': 'kusama.polkassembly.io',
      Subsquare: 'polkadot.subsquare.io',
      'Kusama Subsquare': 'kusama.subsquare.io',
    },
  },
  {
    categories: ['community'],
    accounts: 'evm',
    sites: {
      Snapshot: 'snapshot.org',
    },
  },
  {
    categories: ['community'],
    sites: {
      Tally: 'www.tally.xyz',
    },
  },
  {
    categories: ['test'],
    accounts: 'both',
    sites: {
      'Connection Test': 'connect.quillet.example',
    },
  },
  {
    categories: ['test'],
    sites: {
      'Moonbase Faucet': 'faucet.moonbeam.network',
      'Polkadot Faucet': 'faucet.polkadot.io',
    },
  },
];
