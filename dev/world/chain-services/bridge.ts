import type { ApiPromise } from '@polkadot/api';
import type { SubmittableExtrinsic } from '@polkadot/api/types';
import { Keyring } from '@polkadot/keyring';
import type { u128, u32 } from '@polkadot/types';
import type { AccountId32, EventRecord } from '@polkadot/types/interfaces';
import { encodeAddress } from '@polkadot/util-crypto';
import { createWalletClient, http, parseAbi, publicActions, zeroAddress, type Address } from 'viem';
import { sepolia } from 'viem/chains';
import { createQueue } from '../chains/createQueue.ts';
import { untilThere } from '../chains/startProgram.ts';
import { bridge, evmTokens, localWorld } from '../settings.ts';
import { findHolder } from './userLookup.ts';

const abi = parseAbi([
  'event Deposit(address indexed from, address indexed token, uint256 value)',
  'function release(address token, address to, uint256 value)',
]);

/** Halvern's tokens by their ids on the chain, each with what it stands for on Ethereum. */
const BITCOIN = 1;
const ethereumTokens = new Map<number, Address>([
  [2, zeroAddress],
  [3, evmTokens.USDC.address],
  [4, evmTokens.USDT.address],
  [5, evmTokens.ORVAerc20.address],
]);
const idOf = (token: Address) =>
  [...ethereumTokens].find(([, address]) => address.toLowerCase() === token.toLowerCase())?.[0];

const evm = createWalletClient({
  account: bridge.courier,
  chain: sepolia,
  transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
}).extend(publicActions);

// Of two transactions that the courier sends at once, Ethereum's program may give both the same number, and Halvern's loses
// the one that comes before its turn.
const inTurn = createQueue();
const inTurnOnHalvern = createQueue();

const bitcoin = async (path: string, body?: object): Promise<unknown> => {
  const init = body && { method: 'POST', body: JSON.stringify(body) };
  return (await fetch(`http://127.0.0.1:${localWorld.bitcoinPort}${path}`, init)).json();
};

interface BitcoinTransaction {
  txid: string;
  status: { confirmed: boolean };
  vin: { prevout: { scriptpubkey_address: string } }[];
  vout: { scriptpubkey_address: string; value: number }[];
}

/** May issue and burn Halvern's bridged tokens. */
export const issuerPhrase = '//Bridge';

/**
 * The courier between Halvern and its home chains. What arrives at one end is issued or paid out at the other, one for
 * one, to the user to whom the sender's address belongs. A stranger's money stays with the bridge.
 */
export async function startBridge(halvern: ApiPromise) {
  const issuer = new Keyring({ type: 'sr25519' }).addFromUri(issuerPhrase);
  const nextNumber = async () => (await halvern.rpc.system.accountNextIndex(issuer.address)).toNumber();
  const send = (call: SubmittableExtrinsic<'promise'>) =>
    inTurnOnHalvern(async () => {
      const nonce = await nextNumber();
      await call.signAndSend(issuer, { nonce });
      await untilThere(async () => (await nextNumber()) > nonce);
    });
  await untilThere(() => evm.getCode({ address: bridge.contract }));
  const report = (error: Error) => console.error(`The bridge failed: ${error.message}`);

  async function issue(id: number | undefined, sender: string, amount: bigint) {
    const holder = await findHolder(sender);
    if (holder && id) await send(halvern.tx.assets.mint(id, holder.ss58Address, amount));
  }

  async function payOut(id: number, sender: string, amount: bigint) {
    const holder = await findHolder(sender);
    const token = ethereumTokens.get(id);
    const addresses = holder?.bitcoinAddress ?? [];
    const isKnown = id === BITCOIN ? addresses.length > 0 : Boolean(holder?.evmAddress && token);
    if (!isKnown) return;
    await send(halvern.tx.assets.burn(id, bridge.halvernAddress, amount));
    if (id === BITCOIN) {
      const address = addresses.find((each) => each.startsWith('tb1q')) ?? addresses[0];
      await bitcoin('/control/pay', { address, amount: Number(amount) });
    } else {
      const args = [token!, holder!.evmAddress as Address, amount] as const;
      await inTurn(() => evm.writeContract({ address: bridge.contract, abi, functionName: 'release', args }));
    }
  }

  evm.watchContractEvent({
    address: bridge.contract,
    abi,
    eventName: 'Deposit',
    pollingInterval: 250,
    onLogs(logs) {
      for (const { args } of logs) issue(idOf(args.token!), args.from!, args.value!).catch(report);
    },
    onError: report,
  });

  const seen = new Set<string>();
  async function readBitcoinDeposits() {
    const newest = (await bitcoin(`/address/${bridge.bitcoinAddress}/txs`)) as BitcoinTransaction[];
    for (const { txid, status, vin, vout } of newest) {
      if (!status.confirmed || seen.has(txid)) continue;
      seen.add(txid);
      const received = vout.filter((output) => output.scriptpubkey_address === bridge.bitcoinAddress);
      const amount = received.reduce((total, { value }) => total + value, 0);
      const sender = vin[0]?.prevout.scriptpubkey_address;
      if (sender) await issue(BITCOIN, sender, BigInt(amount));
    }
  }
  // What fails is asked for again.
  setInterval(() => void readBitcoinDeposits().catch(() => null), 1000);

  /** Called with each new block's events on Halvern. */
  return (events: EventRecord[]) => {
    for (const { event } of events) {
      if (event.section !== 'assets' || event.method !== 'Transferred') continue;
      const [id, from, to, amount] = event.data as unknown as [u32, AccountId32, AccountId32, u128];
      // The runtime writes addresses with a prefix of its own.
      if (encodeAddress(to, 42) === bridge.halvernAddress)
        payOut(id.toNumber(), encodeAddress(from, 42), amount.toBigInt()).catch(report);
    }
  };
}
