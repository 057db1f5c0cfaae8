import {
  createTestClient,
  getContractAddress,
  http,
  parseAbi,
  parseEther,
  parseUnits,
  publicActions,
  walletActions,
  type Address,
} from 'viem';
import { sepolia } from 'viem/chains';
import { localWorld } from '../settings.ts';
import { compileContracts } from './compile.ts';
import { startProgram, whenReady } from './startProgram.ts';

const endpoint = `http://127.0.0.1:${localWorld.evmPort}`;
const abi = parseAbi([
  'function describe(string name, string symbol, uint8 decimals)',
  'function mint(address to, uint256 value)',
]);

/** The first account of the chain's program, which holds coins from the start. */
const deployer = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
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
  const { Bridge = '0x', Token = '0x', Multicall3 = '0x' } = code;
  await deploy(Bridge);
  await deploy(Token);
  await copyCode(await deploy(Token), tokens[2].address);
  await copyCode(await deploy(Multicall3), sepolia.contracts.multicall3.address);
  for (const { address, name, symbol, decimals } of tokens) {
    await client.writeContract({
      account: deployer,
      address,
      abi,
      functionName: 'describe',
      args: [name, symbol, decimals],
    });
  }
}

/** Coins for a newcomer. */
export async function fundEvmAccount(account: Address) {
  await client.setBalance({ address: account, value: parseEther('1.5') });
  for (const { address, decimals } of tokens) {
    const args = [account, parseUnits('250', decimals)] as const;
    await client.writeContract({ account: deployer, address, abi, functionName: 'mint', args });
  }
}
