import {
  connect,
  createConfig,
  getConnectors,
  http,
  injected,
  reconnect,
  sendTransaction,
  waitForTransactionReceipt,
  watchConnection,
} from '@wagmi/core';
import { formatEther, parseEther } from 'viem';
import { sepolia } from 'viem/chains';
import { dApps, localWorld } from '../world/settings.ts';
import { addButton, openPage } from './page.ts';
import { findSubstrateWallet } from './substrateWallet.ts';

const show = openPage('Lamp shop', 'Lamps for 0.05 ETH. By wagmi.');

const config = createConfig({
  chains: [sepolia],
  connectors: [injected()],
  transports: { [sepolia.id]: http(`http://127.0.0.1:${localWorld.evmPort}`) },
  pollingInterval: 200,
});

watchConnection(config, {
  onChange: ({ addresses = [] }) => show(addresses.length > 0 ? `Customer: ${addresses.join(', ')}` : 'Nobody is here'),
});
show('Nobody is here');
void reconnect(config);

addButton('Connect', async () => {
  // The one that announces itself, as a list of wallets would show it.
  const connector = getConnectors(config).find(({ name }) => name === 'Orvantic');
  if (!connector) throw new Error('There is no wallet');
  return (await connect(config, { connector })).accounts;
});

addButton('Buy a lamp', async () => {
  const hash = await sendTransaction(config, { to: dApps.shopkeeper, value: parseEther('0.05') });
  const { status, blockNumber } = await waitForTransactionReceipt(config, { hash });
  return `Receipt: ${formatEther(parseEther('0.05'))} ETH, ${status}, block ${blockNumber}`;
});

addButton('Join the lamp club', async () => {
  const { accounts } = await findSubstrateWallet('Lamp shop');
  return (await accounts.get()).map(({ address }) => address);
});
