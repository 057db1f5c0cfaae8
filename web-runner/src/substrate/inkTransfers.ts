import type { ApiPromise } from '@polkadot/api';
import { u8aToHex } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import type { Extrinsic, Sender } from '../transactions/family';
import { contractCall, rehearseContract } from './askContract';

/** In which ways a collection can write the number of a piece. */
const ID = { _enum: { U8: 'u8', U16: 'u16', U32: 'u32', U64: 'u64', U128: 'u128', Bytes: 'Bytes' } };
const FINE = 0;
const NO_DATA = new Uint8Array(1);

type Chain = Pick<ApiPromise, 'tx' | 'registry'>;

/** A call with exactly the work that its rehearsal needed. Throws when the contract refuses even that. */
async function callContract({ tx }: Chain, sender: Sender, contract: string, data: Uint8Array): Promise<Extrinsic> {
  const { returned, work } = await rehearseContract(sender.rpc, sender.address, contract, data);
  if (returned?.[0] !== FINE) throw new Error('The contract refuses this transfer');
  return tx.contracts.call(contract, 0, work, null, u8aToHex(data));
}

export function sendInkToken(chain: Chain, sender: Sender, contract: string, to: string, amount: bigint) {
  const value = chain.registry.createType('u128', amount).toU8a();
  return callContract(chain, sender, contract, contractCall('PSP22::transfer', decodeAddress(to), value, NO_DATA));
}

/** `id`: the piece's number as its collection writes it, such as {U64: 5}. */
export function sendInkPiece(chain: Chain, sender: Sender, contract: string, to: string, id: unknown) {
  const piece = chain.registry.createType(JSON.stringify(ID), id).toU8a();
  return callContract(chain, sender, contract, contractCall('PSP34::transfer', decodeAddress(to), piece, NO_DATA));
}
