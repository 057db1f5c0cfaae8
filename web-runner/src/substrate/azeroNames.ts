import { compactAddLength, compactFromU8a, compactStripLength, stringToU8a, u8aToString } from '@polkadot/util';
import { decodeAddress, encodeAddress } from '@polkadot/util-crypto';
import { GENERIC_PREFIX } from '@/base/constants';
import { isEvmForm, readAddress } from '../keyring/addresses';
import { askContract, type NodeRpc } from './askContract';

/**
 * The Aleph Zero name service, asked again each time: names change hands. Its published client is no choice: it is
 * under the GPL, and opens connections that it never closes.
 */

/** The contract that knows who keeps the names of each ending. */
const ROUTER = '5FfRtDtpS3Vcr7BTChjPiQNrcAKu3VLv4E1NGF6ng6j3ZopJ';
const TEST_NETWORK_ROUTER = '5HXjj3xhtRMqRYCRaXTDcVPz3Mez2XBruyujw6UEkvn8PCiA';
const routerOn = (chain: string) => (chain === 'alephTest' ? TEST_NETWORK_ROUTER : ROUTER);

/** A name and its ending. */
const WHOLE_NAME = /^[^\s.]+\.[^\s.]+$/;
const KEY_LENGTH = 32;
const FOUND = 0;
const ANY_ENDING = new Uint8Array(1);

/** The address that a name stands for, "" when there is none. */
export async function resolveAzeroDomainToAddress(name: string, chain: string, customApi: NodeRpc): Promise<string> {
  const domain = name.trim().toLowerCase();
  if (!WHOLE_NAME.test(domain)) return '';
  const answer = await askContract(customApi, routerOn(chain), 'get_address', compactAddLength(stringToU8a(domain)));
  const key = answer?.[0] === FOUND ? answer.subarray(1) : new Uint8Array();
  // Zeros stand for "nobody": coins sent there would be lost.
  const isOwned = key.length === KEY_LENGTH && key.some((byte) => byte !== 0);
  return isOwned ? encodeAddress(key, GENERIC_PREFIX) : '';
}

/** The name that an address has chosen to go by, "" when there is none. */
export async function resolveAzeroAddressToDomain(address: string, chain: string, customApi: NodeRpc): Promise<string> {
  const owner = readAddress(address);
  if (!owner || isEvmForm(owner)) return '';
  const answer = await askContract(customApi, routerOn(chain), 'get_primary_domains', decodeAddress(owner), ANY_ENDING);
  if (!answer) return '';
  // A list of names, each behind the address of the contract that keeps it.
  const [start, count] = compactFromU8a(answer);
  if (count.isZero()) return '';
  const [, letters] = compactStripLength(answer.subarray(start + KEY_LENGTH));
  const name = u8aToString(letters);
  return WHOLE_NAME.test(name) ? name : '';
}
