import type { ApiPromise } from '@polkadot/api';
import { Keyring } from '@polkadot/keyring';
import type { AccountInfo } from '@polkadot/types/interfaces';
import { randomAsU8a } from '@polkadot/util-crypto';
import { createWalletClient, erc20Abi, http, publicActions, type Address } from 'viem';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { sepolia } from 'viem/chains';
import { createQueue } from '../chains/createQueue.ts';
import { ok, type Answer, type Reply, type Request } from '../http.ts';
import { evmTokens, localWorld, substrateChains, swapVault } from '../settings.ts';
import { openChain } from './followBlocks.ts';

/** What can be swapped, in any direction. `price` is in cents, the payout's cost in smallest units. */
const assets = {
  ETH: { chain: 'Ethereum', decimals: 18, price: 200_000n, payoutCost: 50_000_000_000_000n },
  USDC: { chain: 'Ethereum', decimals: 6, price: 100n, payoutCost: 100_000n },
  DOT: { chain: 'Polkadot', decimals: 10, price: 500n, payoutCost: 200_000_000n },
};
type Asset = keyof typeof assets;
const isAsset = (name = ''): name is Asset => Object.hasOwn(assets, name);

/** The least that is swapped, in cents: 0.001 ETH. */
const LEAST = 200n;
const unit = (asset: Asset) => 10n ** BigInt(assets[asset].decimals);
const convert = (amount: bigint, from: Asset, to: Asset) =>
  (amount * assets[from].price * unit(to)) / (assets[to].price * unit(from));

/** A thousandth stays with the network, and the payout costs something. */
function priceOf(amount: bigint, from: Asset, to: Asset) {
  const networkFee = convert(amount, from, 'USDC') / 1000n;
  return { networkFee, egressAmount: (convert(amount, from, to) * 999n) / 1000n - assets[to].payoutCost };
}

const refuse = (message: string): Reply => ({ status: 400, body: { message } });

function quote(query: Record<string, string>): Reply {
  const { srcAsset: from, destAsset: to, amount: text = '' } = query;
  if (!isAsset(from) || !isAsset(to) || from === to || !/^\d+$/.test(text)) return refuse('invalid request');
  const amount = BigInt(text);
  const least = (LEAST * unit(from)) / assets[from].price;
  if (amount < least) return refuse(`expected amount is below minimum swap amount (${least})`);
  const { networkFee, egressAmount } = priceOf(amount, from, to);
  const name = (asset: Asset) => ({ chain: assets[asset].chain, asset });
  return ok([
    {
      type: 'REGULAR',
      srcAsset: name(from),
      destAsset: name(to),
      depositAmount: text,
      egressAmount: egressAmount.toString(),
      includedFees: [
        { type: 'NETWORK', ...name('USDC'), amount: networkFee.toString() },
        { type: 'EGRESS', ...name(to), amount: assets[to].payoutCost.toString() },
      ],
      poolInfo: [],
      lowLiquidityWarning: false,
      estimatedDurationSeconds: 30,
      estimatedPrice: String(Number(assets[from].price) / Number(assets[to].price)),
      recommendedSlippageTolerancePercent: 0.5,
    },
  ]);
}

interface Channel {
  id: string;
  from: Asset;
  to: Asset;
  destAddress: string;
  depositAddress: string;
  refund: { refundAddress: string; minPriceX128: string };
  state: 'WAITING' | 'SENDING' | 'COMPLETED' | 'FAILED';
  swapEgress?: Egress;
  refundEgress?: Egress;
}

interface Egress {
  amount: string;
  txRef: string;
}

/** Whether the user accepts today's price. */
const isDearEnough = ({ from, to, refund }: Channel) =>
  BigInt(refund.minPriceX128) * assets[to].price * unit(from) <= (assets[from].price * unit(to)) << 128n;

const evm = createWalletClient({
  account: swapVault.evm,
  chain: sepolia,
  transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
}).extend(publicActions);
const usdc = { address: evmTokens.USDC.address, abi: erc20Abi } as const;
const keyring = new Keyring({ type: 'sr25519', ss58Format: 0 });

/** The swap service: it watches an address of its own for each swap, and pays out on the other chain what it quoted. */
export function createChainflip() {
  const channels = new Map<string, Channel>();
  /** For payouts to these addresses the price falls after each quote. */
  const fallen = new Set<string>();
  const vault = keyring.addFromUri(swapVault.phrase);
  const inTurn = createQueue();
  let polkadot: Promise<ApiPromise> | undefined;
  const openPolkadot = () => (polkadot ??= openChain(substrateChains.chainflip_dot.port));

  async function readDeposit({ from, depositAddress }: Channel): Promise<bigint> {
    if (from === 'ETH') return evm.getBalance({ address: depositAddress as Address });
    if (from === 'USDC')
      return evm.readContract({ ...usdc, functionName: 'balanceOf', args: [depositAddress as Address] });
    const account = (await (await openPolkadot()).query.system.account(depositAddress)) as unknown as AccountInfo;
    return account.data.free.toBigInt();
  }

  /** In turn: two transactions that the vault sends at once may get the same number. */
  const transfer = (asset: Asset, recipient: string, amount: bigint): Promise<string> =>
    inTurn(async () => {
      const address = recipient as Address;
      if (asset === 'ETH') return evm.sendTransaction({ to: address, value: amount });
      if (asset === 'USDC') return evm.writeContract({ ...usdc, functionName: 'transfer', args: [address, amount] });
      const { tx } = await openPolkadot();
      return (await tx.balances.transferKeepAlive(recipient, amount).signAndSend(vault, { nonce: -1 })).toHex();
    });
  const pay = async (asset: Asset, recipient: string, amount: bigint): Promise<Egress> => ({
    amount: amount.toString(),
    txRef: await transfer(asset, recipient, amount),
  });

  async function look(channel: Channel) {
    const deposit = await readDeposit(channel);
    if (deposit === 0n || channel.state !== 'WAITING') return;
    channel.state = 'SENDING';
    const { from, to, destAddress, refund } = channel;
    const { egressAmount } = priceOf(deposit, from, to);
    if (egressAmount <= 0n) {
      channel.state = 'FAILED';
      return;
    }
    if (fallen.has(destAddress) || !isDearEnough(channel))
      channel.refundEgress = await pay(from, refund.refundAddress, deposit - assets[from].payoutCost);
    else channel.swapEgress = await pay(to, destAddress, egressAmount);
    channel.state = 'COMPLETED';
  }
  setInterval(() => {
    const waiting = [...channels.values()].filter(({ state }) => state === 'WAITING');
    for (const channel of waiting)
      look(channel).catch((error: Error) => console.error(`A swap went wrong: ${error.message}`));
  }, 300);

  function open(body: Record<string, unknown>): Reply {
    const [from, to] = [body['srcAsset'], body['destAsset']].map(
      (each) => (each as { asset?: string } | undefined)?.asset,
    );
    const { destAddress, fillOrKillParams } = body;
    if (!isAsset(from) || !isAsset(to) || typeof destAddress !== 'string' || !fillOrKillParams)
      return refuse('invalid request');
    const refund = fillOrKillParams as Channel['refund'];
    const { chain } = assets[from];
    const id = `${1001 + channels.size}-${chain}-${1 + channels.size}`;
    const depositAddress =
      chain === 'Ethereum' ? privateKeyToAddress(generatePrivateKey()) : keyring.addFromSeed(randomAsU8a(32)).address;
    channels.set(id, { id, from, to, destAddress, depositAddress, refund, state: 'WAITING' });
    const end = Date.now() + 24 * 60 * 60 * 1000;
    return {
      status: 201,
      body: {
        id,
        depositAddress,
        brokerCommissionBps: 0,
        maxBoostFeeBps: 0,
        issuedBlock: 1001,
        srcChainExpiryBlock: '100000',
        estimatedExpiryTime: end,
        channelOpeningFee: '0',
      },
    };
  }

  return ({ method, path, query, body }: Request): Answer => {
    if (path === '/control/price-falls') {
      fallen.add((body as { address: string }).address);
      return ok({});
    }
    if (!path.startsWith('/chainflip/')) return null;
    const route = path.slice('/chainflip'.length);
    if (route === '/v2/quote') return quote(Object.fromEntries(new URLSearchParams(query)));
    if (method === 'POST' && route === '/api/openSwapDepositChannel') return open(body as Record<string, unknown>);
    const channel = channels.get(/^\/v2\/swaps\/([\w-]+)$/.exec(route)?.[1] ?? '');
    if (!channel) return null;
    const { state, swapEgress, refundEgress } = channel;
    return ok({ state, swapEgress, refundEgress });
  };
}
