import { isHexBytes } from '@/base/isHexBytes';
import { isRecord } from '@/base/isRecord';
import { checkReadable } from '@/base/siteLimits';
import { readAddress } from '../keyring/addresses';

/** What a site wants to have done on an EVM network. The wallet finds nonce and prices itself. */
export interface SiteTransaction {
  from: unknown;
  /** Absent for a new contract. */
  to?: string;
  value: bigint;
  data?: string;
  /** The least work that the site plans for. */
  gas?: bigint;
}

/** Of 256 bits: to read an endless one would block the engine. */
function readNumber(value: unknown, name: string): bigint {
  if (value === undefined || value === null) return 0n;
  const isNumber =
    typeof value === 'string' ? /^(0x[\da-f]{1,64}|\d{1,78})$/i.test(value) : Number.isSafeInteger(value);
  if (!isNumber || Number(value) < 0) throw new Error(`The transaction’s “${name}” is not an amount`);
  return BigInt(value as string | number);
}

/** Reads the parameter of "eth_sendTransaction" for a site on the network with this id. */
export function readSiteTransaction(asked: unknown, chainId: number): SiteTransaction {
  const { from, to, value, data, input, gas, chainId: askedChain } = isRecord(asked) ? asked : {};
  if (askedChain !== undefined && Number(askedChain) !== chainId) throw new Error('The site is on another network');
  const call = data ?? input ?? '0x';
  checkReadable(call);
  if (typeof call !== 'string' || !isHexBytes(call) || (data && input && data !== input))
    throw new Error('The transaction’s data cannot be read');
  const recipient = typeof to === 'string' ? readAddress(to) : null;
  const isNewContract = !to && call !== '0x';
  if (!recipient?.startsWith('0x') && !isNewContract) throw new Error('The transaction’s recipient is not an address');
  const work = readNumber(gas, 'gas');
  return {
    from,
    value: readNumber(value, 'value'),
    ...(recipient && { to: recipient }),
    ...(call !== '0x' && { data: call }),
    ...(work > 0n && { gas: work }),
  };
}
