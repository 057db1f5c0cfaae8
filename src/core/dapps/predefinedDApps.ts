/** A site that the app knows by itself. */
export interface PredefinedDApp {
  id: string;
  name: string;
  /** Begins with "https://". */
  url: string;
  icon: string;
  categories: string[];
  /** On this site the wallet offers its Substrate accounts without being asked. */
  isSupportSubstrateAccount?: boolean;
  /** The same for EVM accounts. */
  isSupportEthereumAccount?: boolean;
}

export const predefinedDApps: { dapps: readonly PredefinedDApp[] } = {
  dapps: [
    {
      id: 'polkadot.js.org',
      name: 'Polkadot.js',
      url: 'https://polkadot.js.org/apps/',
      icon: 'https://polkadot.js.org/apps/favicon.ico',
      categories: ['utilities'],
      isSupportSubstrateAccount: true,
    },
    {
      id: 'app.uniswap.org',
      name: 'Uniswap',
      url: 'https://app.uniswap.org',
      icon: 'https://app.uniswap.org/favicon.png',
      categories: ['defi', 'evm'],
      isSupportEthereumAccount: true,
    },
  ],
};
