import type { ApiPromise } from '@polkadot/api';
import type { Codec } from '@polkadot/types/types';
import { u8aEq } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import { ok, type Answer, type Request } from '../http.ts';
import type { ReadBlock } from './followBlocks.ts';

interface Row {
  /** The accounts that find it in their history. */
  parties: Uint8Array[];
  shown: Record<string, unknown>;
}

/** An account in a call's arguments is wrapped in a union of kinds of addresses. */
const addressOf = (party?: Codec) => ((party as { value?: Codec } | undefined)?.value ?? party)?.toString() ?? '';

const amountOf = (amount?: Codec) => BigInt(amount?.toString() ?? 0);

/** An index of one chain in the form of the explorer that most Substrate chains use. */
function createIndex(api: ApiPromise) {
  const transfers: Row[] = [];
  const changes: Row[] = [];

  async function read({ number, hash, events }: ReadBlock) {
    const { extrinsics } = (await api.rpc.chain.getBlock(hash)).block;
    // Each block counts twelve seconds, however soon it follows: the chain's own clock runs ahead.
    const time = Math.floor(Date.now() / 1000);

    for (const [index, { hash: id, method }] of extrinsics.entries()) {
      const own = events.filter(({ phase }) => phase.isApplyExtrinsic && phase.asApplyExtrinsic.eq(index));
      const find = (name: string) => own.find(({ event }) => event.method === name)?.event.data;
      // The runtime has no event for fees: they are taken first, and what was too much comes back.
      const signer = extrinsics[index]?.signer;
      const refunds = own.filter(
        ({ event: { method: name, data } }) => name === 'Deposit' && addressOf(data[0]) === addressOf(signer),
      );
      const fee = refunds.reduce((rest, { event }) => rest - amountOf(event.data[1]), amountOf(find('Withdraw')?.[1]));
      const about = {
        hash: id.toHex(),
        extrinsic_index: `${number}-${index}`,
        block_num: number,
        block_timestamp: time,
      };
      const add = (section: string, from?: Codec, to?: Codec, amount?: Codec, asset?: Codec) =>
        transfers.unshift({
          parties: [from, to].map((party) => decodeAddress(addressOf(party))),
          shown: {
            ...about,
            hash: id.toHex(),
            from: addressOf(from),
            to: addressOf(to),
            success: !find('ExtrinsicFailed'),
            amount_v2: amount?.toString(),
            fee: fee.toString(),
            module: section,
            asset_type: asset ? 'asset' : 'native',
            asset_unique_id: asset ? `standard_assets/${asset.toString()}` : '',
          },
        });

      for (const { event } of own) {
        const { section, method: name, data } = event;
        if (section === 'balances' && name === 'Transfer') add(section, data[0], data[1], data[2]);
        if (section === 'assets' && name === 'Transferred') add(section, data[1], data[2], data[3], data[0]);
        if (section === 'assets' && (name === 'Issued' || name === 'Burned'))
          changes.unshift({
            parties: [decodeAddress(addressOf(data[1]))],
            shown: {
              ...about,
              event_index: `${number}-${events.findIndex((each) => each.event === event)}`,
              event_id: name,
              amount: String(data[2]),
              asset_unique_id: `standard_assets/${String(data[0])}`,
            },
          });
      }

      // A failed transfer leaves no event of its own.
      if (!find('ExtrinsicFailed') || !method.method.startsWith('transfer')) continue;
      if (method.section === 'balances') add('balances', signer, method.args[0], method.args[1]);
      if (method.section === 'assets') add('assets', signer, method.args[1], method.args[2], method.args[0]);
    }
  }
  return { read, transfers, changes };
}

const none: Row[] = [];

/** The indexes of the Halvern chains, each under the chain's slug. A chain that nobody has called has no rows. */
export function createSubstrateHistory() {
  const indexes = new Map<string, ReturnType<typeof createIndex>>();

  function answer({ path, body }: Request): Answer {
    const [, , chain = '', ...rest] = path.split('/');
    const index = indexes.get(chain);
    const lists = {
      'api/v2/scan/transfers': ['transfers', index?.transfers ?? none],
      'api/scan/account/assets_changed': ['list', index?.changes ?? none],
      'api/scan/account/reward_slash': ['list', none],
    } as const;
    const found = path.startsWith('/substrate-index/') && lists[rest.join('/') as keyof typeof lists];
    if (!found) return null;
    const { address, row = 10, page = 0 } = body as { address: string; row?: number; page?: number };
    const [name, rows] = found;
    const key = decodeAddress(address);
    const own = rows.filter(({ parties }) => parties.some((party) => u8aEq(party, key)));
    const shown = own.slice(page * row, (page + 1) * row).map((each) => each.shown);
    return ok({ code: 0, message: 'Success', data: { count: own.length, [name]: shown.length ? shown : null } });
  }

  return {
    answer,
    add(chain: string, api: ApiPromise) {
      const index = createIndex(api);
      indexes.set(chain, index);
      return index.read;
    },
  };
}
