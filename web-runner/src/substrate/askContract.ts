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
/** Means success, a call that was not taken back, or a question that the contract understood. */
const FINE = 0;

interface Report {
  /** What the contract itself returned; null when it refuses. */
  returned: Uint8Array | null;
  /** The work that the call needs: computing and proof. */
  work: { refTime: bigint; proofSize: bigint };
}

function readReport(report: Uint8Array): Report {
  let rest = report;
  const work: bigint[] = [];
  // The work that was done and the work that is needed, two numbers each.
  for (let count = 0; count < 4; count++) {
    const [length, amount] = compactFromU8a(rest);
    work.push(BigInt(amount.toString()));
    rest = rest.subarray(length);
  }
  return { returned: readReturned(rest), work: { refTime: work[2] ?? 0n, proofSize: work[3] ?? 0n } };
}

function readReturned(report: Uint8Array): Uint8Array | null {
  let rest = report.subarray(DEPOSIT_LENGTH);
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
  const { returned } = await rehearseContract(rpc, contract, contract, contractCall(method, ...args));
  return returned;
}

/** A method's selector and its arguments. */
export const contractCall = (method: string, ...args: Uint8Array[]): Uint8Array => u8aConcat(selector(method), ...args);

/** What a call by this account would do. */
export async function rehearseContract(
  rpc: NodeRpc,
  from: string,
  contract: string,
  data: Uint8Array,
): Promise<Report> {
  const [sender, receiver] = [decodeAddress(from), decodeAddress(contract)];
  const call = u8aConcat(sender, receiver, NO_COINS_NO_LIMITS, compactAddLength(data));
  return readReport(hexToU8a(await rpc.send<string>('state_call', ['ContractsApi_call', u8aToHex(call)])));
}
