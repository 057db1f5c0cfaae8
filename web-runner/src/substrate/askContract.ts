import type { ProviderInterface } from '@polkadot/rpc-provider/types';
import { compactAddLength, compactFromU8a, compactStripLength, hexToU8a, u8aConcat, u8aToHex } from '@polkadot/util';
import { blake2AsU8a, decodeAddress } from '@polkadot/util-crypto';

/** What a question to a node needs of a connection. */
export type NodeRpc = Pick<ProviderInterface, 'send'>;

/** A method goes by the first bytes of its name's hash. */
const selector = (method: string) => blake2AsU8a(method).subarray(0, 4);

/** No coins are sent along (16 bytes), and the work and its deposit have no limits of their own. */
const NO_COINS_NO_LIMITS = new Uint8Array(16 + 1 + 1);
/** A kind and an amount. */
const DEPOSIT_LENGTH = 1 + 16;
/** Stands for success, for a call that was not taken back, and for a question that the contract understood. */
const FINE = 0;

/** What the contract itself returned, out of the node's report on the call. */
function readReturned(report: Uint8Array): Uint8Array | null {
  let rest = report;
  // The work that was done and the work that is needed, two numbers each.
  for (let count = 0; count < 4; count++) rest = rest.subarray(compactFromU8a(rest)[0]);
  rest = rest.subarray(DEPOSIT_LENGTH);
  const [messagesLength] = compactStripLength(rest);
  rest = rest.subarray(messagesLength);
  const [outcome, flags] = rest;
  if (outcome !== FINE || flags !== FINE) return null;
  const [, returned] = compactStripLength(rest.subarray(1 + 4));
  return returned[0] === FINE ? returned.subarray(1) : null;
}

/**
 * Asks a contract that runs on a Substrate chain itself, without a transaction. Null when there is no such contract, or
 * when it refuses. One small request on the bare connection: reading the chain's metadata first is slow on a phone.
 */
export async function askContract(
  rpc: NodeRpc,
  contract: string,
  method: string,
  ...args: Uint8Array[]
): Promise<Uint8Array | null> {
  const address = decodeAddress(contract);
  const question = compactAddLength(u8aConcat(selector(method), ...args));
  const call = u8aConcat(address, address, NO_COINS_NO_LIMITS, question);
  return readReturned(hexToU8a(await rpc.send<string>('state_call', ['ContractsApi_call', u8aToHex(call)])));
}
