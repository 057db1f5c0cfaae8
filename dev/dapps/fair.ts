import { createWalletClient, custom, type EIP1193RequestFn, parseAbi, parseEther, parseUnits } from 'viem';
import { sepolia } from 'viem/chains';
import { evmTokens, localWorld } from '../world/settings.ts';
import { addButton, openPage } from './page.ts';
import { findSubstrateWallet } from './substrateWallet.ts';

openPage('Lamp fair', 'All that a site can ask a wallet for. By viem.');

/** An account of the local chain that nobody uses. */
const friend = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

async function connect() {
  const client = createWalletClient({
    chain: sepolia,
    transport: custom({ request: window.Quillet!.request as EIP1193RequestFn }),
  });
  const [account] = await client.requestAddresses();
  if (!account) throw new Error('No account');
  return { client, account };
}

/** By the text on their buttons. Each returns what the wallet has answered. */
const wishes: Record<string, () => Promise<unknown>> = {
  'Connect EVM': async () => (await connect()).account,

  'Sign in': async () => {
    const { client, account } = await connect();
    return client.signMessage({ account, message: `The lamp shop wants you to sign in with\n${account}` });
  },

  'Order a lamp': async () => {
    const { client, account } = await connect();
    return client.signTypedData({
      account,
      domain: { name: 'Lamp shop', chainId: sepolia.id },
      types: {
        Order: [
          { name: 'item', type: 'string' },
          { name: 'pieces', type: 'uint256' },
          { name: 'buyer', type: 'Person' },
        ],
        Person: [{ name: 'name', type: 'string' }],
      },
      primaryType: 'Order',
      message: { item: 'Lamp', pieces: 3n, buyer: { name: 'Bo' } },
    });
  },

  'Pay 0.0125 ETH': async () => {
    const { client, account } = await connect();
    return client.sendTransaction({ account, to: friend, value: parseEther('0.0125') });
  },

  'Approve 5 tokens': async () => {
    const { client, account } = await connect();
    return client.writeContract({
      account,
      address: evmTokens.ORVAerc20.address,
      abi: parseAbi(['function approve(address spender, uint256 amount) returns (bool)']),
      functionName: 'approve',
      args: [friend, parseUnits('5', 18)],
    });
  },

  'Offer a token': async () => {
    const { client } = await connect();
    const options = { address: evmTokens.ORVAerc20.address, symbol: 'LAMP', decimals: 2 };
    return client.watchAsset({ type: 'ERC20', options });
  },

  'Offer a network': async () => {
    const { client } = await connect();
    const url = `http://127.0.0.1:${localWorld.evmPort}`;
    await client.addChain({
      chain: { ...sepolia, id: 4242, name: 'Lamp chain', rpcUrls: { default: { http: [url] } } },
    });
    return 'added';
  },

  'Sign with Substrate': async () => {
    const { accounts, signer } = await findSubstrateWallet('Lamp fair');
    const [account] = await accounts.get();
    if (!account) throw new Error('No account');
    return signer.signRaw({ address: account.address, data: 'I would like a lamp', type: 'bytes' });
  },
};

for (const [name, wish] of Object.entries(wishes)) addButton(name, wish);
