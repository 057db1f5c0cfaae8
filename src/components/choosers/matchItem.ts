import { ownValue } from '@/base/ownValue';
import type { ChainInfo } from '@/chain-registry/types';
import type { AccountRecord, ChainRecord, TokenRecord } from '@/components/select-items/chooserRows';

/** The searches of the built-in kinds. The text is in lower case; an empty one finds everything. */

const contains = (value: string, text: string): boolean => value.toLowerCase().includes(text);

export const matchesAccount = ({ name, address }: AccountRecord, text: string): boolean =>
  (!!name && contains(name, text)) || contains(address, text);

/** A part of a chain's name finds all tokens of that chain. */
export const matchesToken = (
  { symbol, originChain }: TokenRecord,
  text: string,
  chains: Readonly<Record<string, Pick<ChainInfo, 'name'>>>,
): boolean => contains(symbol, text) || contains(ownValue(chains, originChain)?.name ?? '', text);

export const matchesChain = ({ name }: ChainRecord, text: string): boolean => contains(name, text);
