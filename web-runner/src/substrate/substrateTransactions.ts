import type { ApiPromise } from '@polkadot/api';
import type { GenericExtrinsicEra, GenericSignerPayload } from '@polkadot/types';
import type { Enum } from '@polkadot/types-codec';
import type { EventRecord } from '@polkadot/types/interfaces';
import { blake2AsHex } from '@polkadot/util-crypto';
import { CODE_EXPIRED, CODE_OUTDATED } from '@/base/errors/signingErrors';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import type {
  CallOf,
  ChainSide,
  Claims,
  Draft,
  Extrinsic,
  Payer,
  Sighting,
  Signed,
  Submission,
  Trace,
} from '../transactions/family';
import { nextNumber } from '../transactions/nextNumber';
import { outdated } from '../transactions/outdated';
import { judgeAnswer, judgeError } from '../transactions/submissions';
import type { SocketLink } from './openSocket';

/** More blocks than a signature lives are never looked through at once. */
const MOST_BLOCKS = 128;

/** Only an answer of the node has a code; a lost connection has none. */
function answerCode(error: unknown): number | undefined {
  return error instanceof Error && 'code' in error && typeof error.code === 'number' ? error.code : undefined;
}

interface Ready {
  payload: SignerPayloadJSON;
  nonce: number;
  birth: number;
  death: number;
}

/** Whether a transaction did what it was to do. Some calls succeed although what they began has failed. */
export function isSuccess(events: readonly EventRecord[]): boolean {
  return events.every(({ event: { section, method, data } }) => {
    if (section === 'system') return method !== 'ExtrinsicFailed';
    if (section === 'utility') return method !== 'BatchInterrupted';
    // Coins of a cross-chain transfer that ends half-way are gone.
    if (method === 'Attempted' && /xcm/i.test(section)) return (data[0] as Enum).type === 'Complete';
    return true;
  });
}

export function createSubstrateSide({ rpc }: SocketLink, api: ApiPromise): ChainSide {
  /** Of the newest block, unless a hash is given. */
  const readNumber = async (hash?: string) =>
    Number((await rpc.send<{ number: string }>('chain_getHeader', hash ? [hash] : [])).number);

  async function findNonce(address: string, replaced: readonly Trace[], claims: Claims): Promise<number> {
    const [pending, { nonce: used }] = await Promise.all([
      api.rpc.system.accountNextIndex(address),
      api.query.system.account(address),
    ]);
    return nextNumber({ used: used.toNumber(), pending: pending.toNumber() }, replaced, claims);
  }

  /** What is signed, with the newest block and the next number. */
  async function prepare(
    extrinsic: Extrinsic,
    address: string,
    replaced: readonly Trace[],
    claims: Claims,
  ): Promise<Ready> {
    const [nonce, { header, mortalLength }] = await Promise.all([
      findNonce(address, replaced, claims),
      api.derive.tx.signingInfo(address, 0),
    ]);
    if (!header) throw new Error('Network is disconnected');
    const current = header.number.toNumber();
    const era = api.registry.createType<GenericExtrinsicEra>('ExtrinsicEra', { current, period: mortalLength });
    const payload = api.registry.createType<GenericSignerPayload>('SignerPayload', {
      address,
      blockHash: header.hash,
      blockNumber: header.number,
      era,
      genesisHash: api.genesisHash,
      method: extrinsic.method,
      nonce,
      runtimeVersion: api.runtimeVersion,
      signedExtensions: api.registry.signedExtensions,
      version: api.extrinsicVersion,
    });
    return {
      // The node can change the chain's types at any time: the call stays as it was checked.
      payload: { ...payload.toPayload(), method: extrinsic.method.toHex() } as SignerPayloadJSON,
      nonce,
      birth: current,
      death: era.asMortalEra.death(current),
    };
  }

  function withSignature(extrinsic: Extrinsic, ready: Ready, signature: string): Signed {
    const { payload, nonce, birth, death } = ready;
    extrinsic.addSignature(payload.address, signature as `0x${string}`, payload as never);
    return { bytes: extrinsic.toHex(), trace: { hash: extrinsic.hash.toHex(), nonce, birth, death } };
  }

  /** Nodes forget what happened in old blocks. */
  async function readOutcome(blockHash: string, place: number): Promise<{ isSuccess: boolean | null; fee?: bigint }> {
    let records: readonly EventRecord[] = [];
    try {
      const { query } = await api.at(blockHash);
      records = await query.system.events();
    } catch (error) {
      if (answerCode(error) === undefined) throw error;
      return { isSuccess: null };
    }
    const events = records.filter(({ phase }) => phase.isApplyExtrinsic && phase.asApplyExtrinsic.eq(place));
    const paid = events.find(({ event }) => event.method === 'TransactionFeePaid')?.event.data[1];
    return { isSuccess: isSuccess(events), ...(paid && { fee: BigInt(paid.toString()) }) };
  }

  return {
    async draft({ account, record, replaced, claims }: Payer, { make }: CallOf<'substrate'>): Promise<Draft> {
      const { address } = account;
      const extrinsic = await make(api, { address, rpc });
      const [ready, { partialFee }] = await Promise.all([
        prepare(extrinsic, address, replaced, claims),
        extrinsic.paymentInfo(address),
      ]);
      // The script is there: this one needs its packages.
      const { checkSubstrateSignature, readSubstratePayload, signSubstrate } = await import('./substrateCodec');
      const asked = readSubstratePayload(ready.payload);
      const { type } = account;
      if (type === 'bitcoin') throw new Error('This account cannot be used on this network');

      return {
        fee: partialFee.toBigInt(),
        question: {
          kind: 'signingRequest',
          record: {
            url: '',
            isInternal: true,
            account: record,
            hashPayload: asked.hashPayload,
            request: { payload: asked.payload },
          },
        },
        async sign(findSecret, newClaims) {
          const fresh = await prepare(extrinsic, address, replaced, newClaims);
          return withSignature(
            extrinsic,
            fresh,
            signSubstrate(readSubstratePayload(fresh.payload), type, findSecret()),
          );
        },
        async join(signature, newClaims) {
          const proof = checkSubstrateSignature(asked, signature, address);
          const [nonce, newest] = await Promise.all([findNonce(address, replaced, newClaims), readNumber()]);
          if (nonce !== ready.nonce) throw outdated(CODE_OUTDATED);
          // The next block is the first that could hold it.
          if (newest + 1 >= ready.death) throw outdated(CODE_EXPIRED);
          return withSignature(extrinsic, ready, proof);
        },
      };
    },

    async send(bytes): Promise<Submission> {
      try {
        return judgeAnswer(await rpc.send('author_submitExtrinsic', [bytes]), blake2AsHex(bytes));
      } catch (error) {
        const code = answerCode(error);
        if (code === undefined) throw error;
        return judgeError.substrate(code, (error as Error).message);
      }
    },

    async isWaiting({ hash }) {
      const pending = await rpc.send<string[]>('author_pendingExtrinsics', []);
      return pending.some((bytes) => blake2AsHex(bytes) === hash);
    },

    async look({ hash, birth = 0, death = 0 }): Promise<Sighting> {
      const finalHash = await rpc.send<string>('chain_getFinalizedHead', []);
      const [final, newest] = await Promise.all([readNumber(finalHash), readNumber()]);
      const last = Math.min(newest, death, birth + MOST_BLOCKS);
      for (let blockNumber = birth + 1; blockNumber <= last; blockNumber++) {
        const blockHash = await rpc.send<string | null>('chain_getBlockHash', [blockNumber]);
        // Without a hash it would return the newest block.
        if (blockHash === null) throw new Error('The node lacks an old block');
        const { block } = await rpc.send<{ block: { extrinsics: string[] } }>('chain_getBlock', [blockHash]);
        const place = block.extrinsics.findIndex((bytes) => blake2AsHex(bytes) === hash);
        if (place < 0) continue;
        const outcome = await readOutcome(blockHash, place);
        return { status: 'inBlock', blockNumber, blockHash, isFinal: blockNumber <= final, ...outcome };
      }
      const searchedTo = Math.min(final, last);
      return searchedTo >= death ? { status: 'dead' } : { status: 'nowhere', searchedTo };
    },
  };
}
