import {
  createPublicClient,
  createTestClient,
  encodeDeployData,
  http,
  isAddressEqual,
  parseAbi,
  parseEther,
  parseUnits,
  publicActions,
  walletActions,
  type Address,
} from 'viem';
import { sepolia } from 'viem/chains';
import { bridge, dApps, evmTokens, localWorld, pictures, swapVault } from '../settings.ts';
import { compileContracts } from './compile.ts';
import { createQueue } from './createQueue.ts';
import { startProgram, untilThere } from './startProgram.ts';

const endpoint = `http://127.0.0.1:${localWorld.evmPort}`;
const abi = parseAbi([
  'function describe(string name, string symbol, uint8 decimals)',
  'function mint(address to, uint256 value)',
  'function mint(address to)',
]);

/** The first account of the chain's program, which holds coins from the start. */
const deployer = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/** Mints for newcomers. Nobody has its key: others use the deployer too, and would take its nonces. */
const minter = '0x00000000000000000000000000000000004d696e';

const client = createTestClient({ mode: 'anvil', chain: sepolia, transport: http(endpoint) })
  .extend(publicActions)
  .extend(walletActions);

/** The wallet knows some contracts by their addresses, which the order of their deployment gives them. */
async function deploy(data: `0x${string}`, expected?: Address): Promise<Address> {
  const hash = await client.sendTransaction({ account: deployer, data, to: null });
  const { contractAddress } = await client.waitForTransactionReceipt({ hash, pollingInterval: 20 });
  if (!contractAddress || (expected && !isAddressEqual(contractAddress, expected)))
    throw new Error(`A contract lies at ${contractAddress}, not at ${expected}`);
  return contractAddress;
}

async function copyCode(from: Address, to: Address) {
  const bytecode = await client.getCode({ address: from });
  if (bytecode) await client.setCode({ address: to, bytecode });
}

const mint = (token: Address, to: Address, value: bigint) =>
  // With a fixed limit nobody has to ask the chain for one.
  client.writeContract({
    account: minter,
    address: token,
    abi,
    functionName: 'mint',
    args: [to, value],
    gas: 200_000n,
  });

/** A chain with nothing but the funded accounts of the public test phrase. */
export function startAnvil(port: number, chainId: number) {
  const options = `--host 127.0.0.1 --port ${port} --chain-id ${chainId}`;
  const { ended } = startProgram('anvil', options.split(' '));
  const caller = createPublicClient({ transport: http(`http://127.0.0.1:${port}`) });
  return Promise.race([ended, untilThere(() => caller.getChainId())]);
}

/** A chain with the id of the Ethereum test network, the bridge and the tokens that the wallet lists. */
export async function startEvmChain() {
  const [code] = await Promise.all([compileContracts(), startAnvil(localWorld.evmPort, sepolia.id)]);
  const { Bridge = '0x', Token = '0x', Multicall3 = '0x', Collection = '0x', Auction = '0x' } = code;
  const withText = (bytecode: `0x${string}`, type: 'address' | 'string', text: string) =>
    encodeDeployData({
      abi: [{ type: 'constructor', inputs: [{ type }], stateMutability: 'nonpayable' }],
      bytecode,
      args: [text],
    });

  await deploy(withText(Bridge, 'address', bridge.courier), bridge.contract);
  await deploy(Token, evmTokens.ORVAerc20.address);
  // USDC has the address that it has on the public test network.
  await copyCode(await deploy(Token, evmTokens.USDT.address), evmTokens.USDC.address);
  await copyCode(await deploy(Multicall3), sepolia.contracts.multicall3.address);
  await deploy(withText(Collection, 'string', pictures), localWorld.nftCollection);
  await deploy(Auction, dApps.auction);

  for (const address of [minter, bridge.courier, bridge.contract, swapVault.evm] as const) {
    await client.setBalance({ address, value: parseEther('1000000') });
    await client.impersonateAccount({ address });
  }
  for (const [symbol, { address, name, decimals }] of Object.entries(evmTokens)) {
    const args = [name, symbol, decimals] as const;
    await client.writeContract({ account: deployer, address, abi, functionName: 'describe', args });
    // What newcomers own on Halvern counts as bridged, so it can go home.
    await mint(address, bridge.contract, parseUnits('1000000', decimals));
    await mint(address, swapVault.evm, parseUnits('1000000', decimals));
  }
  // From now on transactions wait for their block, as they do elsewhere.
  await client.setAutomine(false);
  await client.setIntervalMining({ interval: 1 });
}

/** Of two transactions that an account sends at once, the chain's program may give both the same number. */
const inTurn = createQueue();

/** Coins, tokens and a picture for a newcomer. */
export const fundEvmAccount = (account: Address) =>
  inTurn(async () => {
    await client.setBalance({ address: account, value: parseEther('1.5') });
    for (const { address, decimals } of Object.values(evmTokens))
      await mint(address, account, parseUnits('250', decimals));
    const gift = { abi, functionName: 'mint', args: [account], gas: 300_000n } as const;
    await client.writeContract({ account: minter, address: localWorld.nftCollection, ...gift });
  });
