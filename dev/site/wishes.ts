import { createWalletClient, custom, type EIP1193RequestFn, parseAbi, parseEther, parseUnits } from 'viem';
import { sepolia } from 'viem/chains';
import { BRAND_TOKEN_ADDRESS } from '@/base/settings';
import { localWorld } from '../world/settings';

type Ask = (message: string, request: unknown) => Promise<unknown>;
interface Site {
  provider: { request: (request: { method: string; params?: unknown }) => Promise<unknown> };
  ask: Ask;
}

/** An account of the local chain that nobody uses. */
const friend = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

const connect = async ({ provider }: Site) => {
  const client = createWalletClient({
    chain: sepolia,
    transport: custom({ request: provider.request as EIP1193RequestFn }),
  });
  const [account] = await client.requestAddresses();
  if (!account) throw new Error('No account');
  return { client, account };
};

/** What the site can ask for, by the words on its buttons. Each answers with what it has heard from the wallet. */
export const wishes: Record<string, (site: Site) => Promise<unknown>> = {
  'Connect EVM': async (site) => (await connect(site)).account,

  'Connect all': ({ ask }) => ask('pub(site.authorize)', { name: 'Lamp shop', accountAuthType: 'both' }),

  'Sign in': async (site) => {
    const { client, account } = await connect(site);
    return client.signMessage({ account, message: `The lamp shop wants you to sign in with\n${account}` });
  },

  'Order a lamp': async (site) => {
    const { client, account } = await connect(site);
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

  'Pay 0.0125 ETH': async (site) => {
    const { client, account } = await connect(site);
    return client.sendTransaction({ account, to: friend, value: parseEther('0.0125') });
  },

  'Approve 5 tokens': async (site) => {
    const { client, account } = await connect(site);
    return client.writeContract({
      account,
      address: BRAND_TOKEN_ADDRESS as `0x${string}`,
      abi: parseAbi(['function approve(address spender, uint256 amount) returns (bool)']),
      functionName: 'approve',
      args: [friend, parseUnits('5', 18)],
    });
  },

  'Offer a token': async (site) => {
    const { client } = await connect(site);
    const options = { address: BRAND_TOKEN_ADDRESS, symbol: 'LAMP', decimals: 2 };
    return client.watchAsset({ type: 'ERC20', options });
  },

  'Offer a network': async (site) => {
    const { client } = await connect(site);
    const url = `http://127.0.0.1:${localWorld.evmPort}`;
    await client.addChain({
      chain: { ...sepolia, id: 4242, name: 'Lamp chain', rpcUrls: { default: { http: [url] } } },
    });
    return 'added';
  },

  'Sign with Substrate': async ({ ask }) => {
    await ask('pub(site.authorize)', { name: 'Lamp shop', accountAuthType: 'substrate' });
    const [account] = (await ask('pub(accounts.list)', { accountAuthType: 'substrate' })) as { address: string }[];
    if (!account) throw new Error('No account');
    return ask('pub(sign.raw)', { address: account.address, data: 'I would like a lamp', type: 'bytes' });
  },
};
