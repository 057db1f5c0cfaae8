// Writes the chain and token tables from public facts:
//   npm install --legacy-peer-deps --prefix scripts/chain-registry
//   npx node scripts/chain-registry/generate.mjs && npx oxfmt src/chain-registry
// With `--check` it writes nothing, and fails when a table differs: somebody has changed it by hand. Such facts belong
// in `chains.mjs`, `tokens.mjs` or `facts.json`, or the next run loses them.
// Rows leave out what `chainTable.ts` and `assetTable.ts` fill in.
import { readFileSync, writeFileSync } from 'node:fs';
import { getAddress } from 'viem';
import { chains } from './chains.mjs';
import { erc20Facts, evmFacts, firstOf, localTokenFacts, substrateFacts } from './sources.mjs';
import { groupOf, listedTokens, priceIds, settledTokens, tokensBySymbol, wantedIds } from './tokens.mjs';

/** Facts about chains that no package knows completely, collected by hand. `ended`: the network no longer runs. */
const ownFacts = JSON.parse(readFileSync(new URL('facts.json', import.meta.url)));

/** Without fields that say nothing, so that the table's own defaults hold. */
const compact = (record) =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== undefined && value !== null && value !== false),
  );

function evmPart(chain, facts) {
  return compact({
    evmChainId: chain.evm,
    symbol: chain.record?.symbol ?? chain.symbol ?? facts.symbol,
    decimals: facts.decimals === 18 ? undefined : facts.decimals,
    blockExplorer: chain.evmExplorer ?? facts.blockExplorer,
    abiExplorer: chain.abiExplorer,
    supportSmartContract: chain.evmContracts,
  });
}

function substratePart(chain, facts) {
  return compact({
    // Some are under a relay chain that is no key of the table.
    relaySlug: chain.relay ?? (facts.relay in chains ? facts.relay : undefined),
    paraId: chain.paraId ?? facts.paraId,
    genesisHash: facts.genesisHash,
    addressPrefix: chain.addressPrefix ?? facts.addressPrefix,
    chainType: chain.relay || chain.type || facts.relay ? 'PARACHAIN' : undefined,
    crowdloanUrl: chain.crowdloanUrl,
    blockExplorer: facts.blockExplorer ?? chain.blockExplorer,
    existentialDeposit: chain.existentialDeposit ?? facts.existentialDeposit,
    symbol: chain.symbol ?? facts.symbol,
    decimals: chain.decimals ?? facts.decimals,
    supportStaking: chain.supportStaking,
    supportSmartContract: chain.wasmContracts && ['PSP34', 'PSP22'],
    crowdloanParaId: chain.crowdloanParaId,
    crowdloanFunds: chain.crowdloanFunds,
  });
}

function chainRow(slug, chain) {
  // The public list gives the id of a chain with a record of its own to another chain.
  const evm = chain.record ?? (chain.evm ? evmFacts(chain.evm) : {});
  const known = ownFacts[slug] ?? {};
  const substrate = chain.only === 'evm' ? {} : firstOf([known, substrateFacts(chain)]);
  const providers = chain.providers ?? (chain.only === 'evm' ? evm.providers : substrate.providers) ?? {};
  const isReachable =
    !known.ended && Object.keys(providers).length > 0 && Boolean(substrate.genesisHash || chain.only === 'evm');
  return compact({
    name: chain.name,
    isTestnet: chain.isTestnet,
    chainStatus: chain.chainStatus ?? (isReachable ? undefined : 'INACTIVE'),
    providers,
    evmInfo: chain.evm || chain.only === 'evm' ? evmPart(chain, evm) : undefined,
    substrateInfo: chain.only === 'evm' ? undefined : substratePart(chain, substrate),
    extraInfo: chain.extraInfo,
  });
}

const chainRows = Object.fromEntries(Object.entries(chains).map(([slug, chain]) => [slug, chainRow(slug, chain)]));

const genesisHashes = Object.values(chainRows).flatMap(({ substrateInfo }) => substrateInfo?.genesisHash ?? []);
if (new Set(genesisHashes).size !== genesisHashes.length) throw new Error('Two chains have one genesis hash');

/** How chains with several kinds of currencies name a token of theirs. */
function currencyId(chainSlug, symbol, token) {
  if (chainSlug === 'bifrost_dot' && /^\d+$/.test(token.assetId ?? '')) {
    const kind = symbol.startsWith('vs') ? 'VSToken2' : symbol.startsWith('v') ? 'VToken2' : 'Token2';
    return { [kind]: token.assetId };
  }
  return token.isOwn ? { Token: token.symbol.toUpperCase() } : { ForeignAsset: Number(token.assetId) };
}
const chainsWithCurrencyIds = new Set(['acala', 'karura', 'bifrost', 'bifrost_dot', 'interlay', 'kintsugi']);

function localMetadata(chainSlug, symbol, token) {
  if (!token) return undefined;
  if (chainsWithCurrencyIds.has(chainSlug)) return { onChainInfo: currencyId(chainSlug, symbol, token) };
  if (!/^\d+$/.test(token.assetId ?? '')) return undefined;
  if (!symbol.startsWith('xc')) return { assetId: token.assetId };
  // Moonbeam and Moonriver show their foreign tokens to EVM callers as contracts.
  const contractAddress = getAddress(`0xffffffff${BigInt(token.assetId).toString(16).padStart(32, '0')}`);
  return { assetId: token.assetId, assetType: 'ForeignAsset', contractAddress };
}

function localToken(slug, chainSlug, symbol) {
  const token = localTokenFacts(chains[chainSlug], symbol, wantedIds[slug]);
  const [name, decimals] = tokensBySymbol[symbol.replace(/^xc/, '')];
  const isAstarOrMoonbeam = ['astar', 'shiden', 'moonbeam', 'moonriver'].includes(chainSlug);
  return {
    name,
    decimals: token?.decimals ?? decimals,
    minAmount: isAstarOrMoonbeam ? '1' : token?.existentialDeposit,
    metadata: localMetadata(chainSlug, symbol, token),
  };
}

function contractToken(slug, chainSlug, address) {
  const facts = erc20Facts(chains[chainSlug].evm, address);
  const symbol = slug.split('-')[2];
  const [name, decimals] = facts ? [facts.name, facts.decimals] : (tokensBySymbol[symbol] ?? []);
  return { name, decimals, metadata: { contractAddress: address } };
}

function nativeToken(chainSlug) {
  const { name, substrateInfo, evmInfo } = chainRows[chainSlug];
  return {
    name: evmInfo?.symbol === 'ETH' ? 'Ethereum' : name,
    decimals: substrateInfo ? substrateInfo.decimals : (evmInfo.decimals ?? 18),
    minAmount: substrateInfo ? substrateInfo.existentialDeposit : '0',
  };
}

function assetRow(slug) {
  const [chainSlug, type, symbol, address] = slug.split('-');
  const facts = address
    ? contractToken(slug, chainSlug, address)
    : type === 'NATIVE'
      ? nativeToken(chainSlug)
      : localToken(slug, chainSlug, symbol);
  const row = { ...facts, ...settledTokens[slug] };
  if (!row.name || row.decimals === undefined) throw new Error(`No source knows ${slug}`);
  const isValuable = !chains[chainSlug].isTestnet;
  const group = isValuable || slug === 'moonbase-NATIVE-DEV' ? groupOf(chainSlug, symbol) : undefined;
  return compact({ ...row, priceId: isValuable && !group ? priceIds[symbol] : undefined, multiChainAsset: group });
}

const nativeSlugs = Object.entries(chainRows).flatMap(([slug, { substrateInfo, evmInfo }]) => {
  const symbol = (substrateInfo ?? evmInfo).symbol;
  return symbol ? `${slug}-NATIVE-${symbol}` : [];
});
const missing = [...listedTokens].filter((slug) => slug.includes('-NATIVE-') && !nativeSlugs.includes(slug));
if (missing.length > 0) throw new Error(`Not the native token of its chain: ${missing.join(', ')}`);
const assetSlugs = [...new Set([...nativeSlugs, ...listedTokens])];

const tables = {
  'chains.json': chainRows,
  'assets.json': Object.fromEntries(assetSlugs.map((slug) => [slug, assetRow(slug)])),
  'slugs.json': { chains: Object.keys(chains), assets: assetSlugs },
};

const isChecking = process.argv.includes('--check');
for (const [name, table] of Object.entries(tables)) {
  const file = new URL(`../../src/chain-registry/data/${name}`, import.meta.url);
  if (!isChecking) {
    writeFileSync(file, `${JSON.stringify(table, null, 2)}\n`);
    continue;
  }
  const written = JSON.parse(readFileSync(file));
  const differing = [...new Set([...Object.keys(table), ...Object.keys(written)])].filter(
    (key) => JSON.stringify(table[key]) !== JSON.stringify(written[key]),
  );
  if (differing.length > 0) throw new Error(`${name} differs from its sources: ${differing.join(', ')}`);
}

const inactive = Object.values(chainRows).filter(({ chainStatus }) => chainStatus === 'INACTIVE').length;
console.log(`${Object.keys(chainRows).length} chains (${inactive} inactive), ${assetSlugs.length} tokens`);
