import type { ProviderInterface } from '@polkadot/rpc-provider/types';
import type { Registry } from '@polkadot/types/types';
import { hexToU8a, u8aConcat, u8aToBigInt, u8aToHex } from '@polkadot/util';
import { writeLocation } from './crossChain';
import { accountAt, type Route, tokenFrom } from './locations';

/** All chains that can be asked for their fees understand it. */
const VERSION = 4;

/**
 * What the other chain takes for bringing a token to an account, in that token. It is asked in bytes, which all chains
 * write alike: its own types would take seconds to load. Throws when it doesn't say.
 */
export async function readArrivalFee(
  registry: Registry,
  there: Pick<ProviderInterface, 'send'>,
  { asset, destAsset, chain, destChain }: Route,
  to: string,
  amount: bigint,
): Promise<bigint> {
  const token = tokenFrom({ asset: destAsset, destAsset: asset, chain: destChain, destChain: chain });
  if (!token) throw new Error('Nobody knows where the token is');

  async function ask(question: string, ...values: Uint8Array[]): Promise<Uint8Array> {
    const request = [`XcmPaymentApi_${question}`, u8aToHex(u8aConcat(...values))];
    const [failure, ...answer] = hexToU8a(await there.send<string>('state_call', request));
    if (failure !== 0) throw new Error('The network does not report its fees');
    return Uint8Array.from(answer);
  }

  const id = writeLocation(token, VERSION);
  const parcel = { id, fun: { Fungible: amount } };
  // Nearly what arrives. Of the ways in which tokens get there, every chain has a price for this one.
  const message = [
    { WithdrawAsset: [parcel] },
    'ClearOrigin',
    { BuyExecution: { fees: parcel, weightLimit: 'Unlimited' } },
    {
      DepositAsset: {
        assets: { Wild: { AllCounted: 1 } },
        beneficiary: writeLocation({ parents: 0, way: [accountAt(to, null)] }, VERSION),
      },
    },
    { SetTopic: new Uint8Array(32) },
  ];
  const write = (type: string, value: unknown) => registry.createType(type, { [`V${VERSION}`]: value }).toU8a();
  const weight = await ask('query_xcm_weight', write('XcmVersionedXcm', message));
  const fee = await ask('query_weight_to_asset_fee', weight, write('XcmVersionedAssetId', id));
  return u8aToBigInt(fee, { isLe: true });
}
