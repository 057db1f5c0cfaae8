import { CHAIN_FLIP_MAINNET_EXPLORER, CHAIN_FLIP_TESTNET_EXPLORER } from '@/base/settings';
import { _getBlockExplorerFromChain, _isChainTestNet, _isPureEvmChain } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import type { SwapTxData } from '@/core/messages/records/swap';

/** The explorers that don't call an account "address". */
const accountRoutes: readonly (readonly [host: string, route: string])[] = [
  ['explorer.subspace.network', 'accounts'],
  ['deeperscan.io', 'account'],
  ['subscan.io', 'account'],
  ['3dpscan.io', 'account'],
  ['explorer.polimec.org', 'account'],
];

const getBlockExplorerAccountRoute = (explorer: string): string =>
  accountRoutes.find(([host]) => explorer.includes(host))?.[1] ?? 'address';

function getBlockExplorerTxRoute(chain: ChainInfo): string {
  if (_isPureEvmChain(chain)) return 'tx';
  return ['aventus', 'deeper_network'].includes(chain.slug) ? 'transaction' : 'extrinsic';
}

/** Users and sites can add chains, and so name what the system is to open. */
const toWebLink = (link: string): string | undefined => (/^https?:\/\//i.test(link) ? link : undefined);

/** The page of an account or a transaction on the chain's own explorer. */
export function getExplorerLink(
  chain: ChainInfo | undefined,
  value: string,
  kind: 'account' | 'tx',
): string | undefined {
  const explorer = _getBlockExplorerFromChain(chain);
  if (!chain || !explorer) return undefined;
  if (kind === 'account') return toWebLink(`${explorer}${getBlockExplorerAccountRoute(explorer)}/${value}`);
  return value.startsWith('0x') ? toWebLink(`${explorer}${getBlockExplorerTxRoute(chain)}/${value}`) : undefined;
}

/** The page on which a swap's deposit can be watched. */
export function getChainflipExplorerLink(
  { depositChannelId }: Pick<SwapTxData, 'depositChannelId'>,
  chain: ChainInfo,
): string | undefined {
  const explorer = _isChainTestNet(chain) ? CHAIN_FLIP_TESTNET_EXPLORER : CHAIN_FLIP_MAINNET_EXPLORER;
  return depositChannelId ? toWebLink(`${explorer}/channels/${depositChannelId}`) : undefined;
}
