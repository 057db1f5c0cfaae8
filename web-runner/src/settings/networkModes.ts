import type { AreaHandlers } from '../transport/call';

export interface NetworkModes {
  ethereum: 'mainnet' | 'testnet';
  bitcoin: 'mainnet' | 'testnet';
}

/** Which of the two networks a build serves. Nothing changes it while the engine runs. */
export function createNetworkModeHandlers({ ethereum, bitcoin }: NetworkModes) {
  return {
    'pri(networkMode.getEth)': () => ethereum,
    'pri(networkMode.getBtc)': () => bitcoin,
  } satisfies Partial<AreaHandlers>;
}
