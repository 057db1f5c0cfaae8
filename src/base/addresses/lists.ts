import { isEthereumAddress } from './codec';

/** The network key is not read. */
export const filterAddressByNetworkKey = (addresses: string[], _networkKey: string, isEthereum?: boolean): string[] =>
  addresses.filter((address) => isEthereumAddress(address) === Boolean(isEthereum));

export const categoryAddresses = (addresses: string[]): [substrate: string[], evm: string[]] => [
  addresses.filter((address) => !isEthereumAddress(address)),
  addresses.filter(isEthereumAddress),
];

/** Networks are no longer told apart: both lists stay empty. */
export const categoryNetworks = (): [string[], string[]] => [[], []];

export const isAddressesEqual = (first: string[], second: string[]): boolean =>
  first.length === second.length && first.every((address) => second.includes(address));
