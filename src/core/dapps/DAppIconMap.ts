/** Pictures of sites that the favicon service lacks or has only in an old version, by host. */
export const DAppIconMap: Readonly<Record<string, string>> = {
  'polkadot.js.org': 'https://polkadot.js.org/apps/favicon.ico',
  'staking.polkadot.cloud': 'https://staking.polkadot.cloud/favicon.ico',
  'polkadot.polkassembly.io': 'https://polkadot.polkassembly.io/favicon.ico',
  'kusama.polkassembly.io': 'https://kusama.polkassembly.io/favicon.ico',
  'polkadot.subsquare.io': 'https://polkadot.subsquare.io/favicon.ico',
  'kusama.subsquare.io': 'https://kusama.subsquare.io/favicon.ico',
  'app.hydration.net': 'https://app.hydration.net/favicon.ico',
  'app.uniswap.org': 'https://app.uniswap.org/favicon.png',
  'connect.quillet.example': 'https://connect.quillet.example/favicon.png',
};
