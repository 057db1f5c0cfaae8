import {
  concat,
  createTestClient,
  encodeAbiParameters,
  getContractAddress,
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
import { localWorld, pictures } from '../settings.ts';
import { compileContracts } from './compile.ts';
import { startProgram, whenReady } from './startProgram.ts';

const endpoint = `http://127.0.0.1:${localWorld.evmPort}`;
const abi = parseAbi([
  'function describe(string name, string symbol, uint8 decimals)',
  'function mint(address to, uint256 value)',
  'function mint(address to)',
]);

/** The first account of the chain's program, which holds coins from the start. */
const deployer = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/** Mints for newcomers. It is nobody's key: the deployer belongs to the public test phrase, and would lose nonces. */
const minter = '0x00000000000000000000000000000000004d696e';
const deployed = (nonce: bigint) => getContractAddress({ from: deployer, nonce });

/** The wallet expects the contracts at these addresses: the order in which they are deployed gives them. */
const tokens = [
  { address: deployed(1n), name: 'Orvantic', symbol: 'ORVAerc20', decimals: 18 },
  { address: deployed(2n), name: 'Tether USD', symbol: 'USDT', decimals: 6 },
  // The address that this token has on the public test network.
  { address: '0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238', name: 'USD Coin', symbol: 'USDC', decimals: 6 },
] as const;

const client = createTestClient({ mode: 'anvil', chain: sepolia, transport: http(endpoint) })
  .extend(publicActions)
  .extend(walletActions);

async function deploy(bytecode: `0x${string}`): Promise<Address> {
  const hash = await client.sendTransaction({ account: deployer, data: bytecode, to: null });
  const { contractAddress } = await client.waitForTransactionReceipt({ hash, pollingInterval: 20 });
  if (!contractAddress) throw new Error('A contract of the local chain was not deployed');
  return contractAddress;
}

async function copyCode(from: Address, to: Address) {
  const bytecode = await client.getCode({ address: from });
  if (bytecode) await client.setCode({ address: to, bytecode });
}

/** A chain with the id of the Ethereum test network, the bridge and the tokens that the wallet lists. */
export async function startEvmChain() {
  const options = `--host 127.0.0.1 --port ${localWorld.evmPort} --chain-id ${sepolia.id}`;
  const { ended } = startProgram('anvil', options.split(' '));
  const [code] = await Promise.all([compileContracts(), whenReady(ended, () => client.getBlockNumber())]);
  const { Bridge = '0x', Token = '0x', Multicall3 = '0x', Collection = '0x' } = code;
  await deploy(Bridge);
  await deploy(Token);
  await copyCode(await deploy(Token), tokens[2].address);
  await copyCode(await deploy(Multicall3), sepolia.contracts.multicall3.address);
  const collection = await deploy(concat([Collection, encodeAbiParameters([{ type: 'string' }], [pictures])]));
  if (!isAddressEqual(collection, localWorld.nftCollection))
    throw new Error(`The collection of pictures lies at ${collection}`);
  for (const { address, name, symbol, decimals } of tokens) {
    await client.writeContract({
      account: deployer,
      address,
      abi,
      functionName: 'describe',
      args: [name, symbol, decimals],
    });
  }
  await client.setBalance({ address: minter, value: parseEther('1000000') });
  await client.impersonateAccount({ address: minter });
  // From now on transactions wait for their block, as they do elsewhere.
  await client.setAutomine(false);
  await client.setIntervalMining({ interval: 1 });
}

/** Coins, tokens and a picture for a newcomer. */
export async function fundEvmAccount(account: Address) {
  const gas = 300_000n; // without asking the chain for each
  await client.setBalance({ address: account, value: parseEther('1.5') });
  for (const { address, decimals } of tokens) {
    const args = [account, parseUnits('250', decimals)] as const;
    await client.writeContract({ account: minter, address, abi, functionName: 'mint', args, gas });
  }
  const address = localWorld.nftCollection;
  await client.writeContract({ account: minter, address, abi, functionName: 'mint', args: [account], gas });
}
