import {
  type Address,
  type Client,
  type FeeHistory,
  type Hex,
  keccak256,
  numberToHex,
  type TransactionSerializable,
  type TransactionSerializableLegacy,
} from 'viem';
import { getCode, getFeeHistory } from 'viem/actions';
import { CODE_OUTDATED } from '@/base/errors/signingErrors';
import { joinEvmSignature, qrEvmPayload, signEvmTransaction } from '../signing/evmSigning';
import type { CallOf, ChainSide, Claims, Draft, Payer, Signed, Submission, Trace } from '../transactions/family';
import { nextNumber } from '../transactions/nextNumber';
import { outdated } from '../transactions/outdated';
import { judgeAnswer, judgeError } from '../transactions/submissions';
import { findNodeError } from './nodeError';
import type { EvmLink } from './openEvm';
import { readCall } from './readCall';
import { readNumber } from './readNumber';

/** Marks an ordinary account that lets a contract's code work for it. */
const BORROWED_CODE = '0xef0100';
/** A transaction with this many blocks after it is final. */
const FINAL_AFTER = 12n;
/** A transaction takes another one's place only when it pays a tenth more. */
const OUTBID = { numerator: 9n, denominator: 8n };
const outbid = (price: bigint) => (price * OUTBID.numerator) / OUTBID.denominator + 1n;
const larger = (one: bigint, other: bigint) => (one > other ? one : other);

interface Fees {
  /** The most that a unit of work may cost. */
  most: bigint;
  /** The block maker's part of it; absent on networks with one plain price. */
  tip?: bigint;
}

/** Prices may rise until the transaction gets into a block. */
const withReserve = (price: bigint) => (price * 6n) / 5n;

/** Networks without a base fee know one plain price. Some nodes don't say what tip is usual. */
async function readFees(client: Client): Promise<Fees> {
  const ask = async (method: 'eth_gasPrice' | 'eth_maxPriorityFeePerGas') =>
    readNumber(await client.request({ method }));
  const [block, usualTip] = await Promise.all([
    client.request({ method: 'eth_getBlockByNumber', params: ['latest', false] }),
    ask('eth_maxPriorityFeePerGas').catch(() => null),
  ]);
  if (!block?.baseFeePerGas) return { most: withReserve(await ask('eth_gasPrice')) };
  const base = readNumber(block.baseFeePerGas);
  const tip = usualTip ?? larger((await ask('eth_gasPrice')) - base, 0n);
  return { most: withReserve(base) + tip, tip };
}

/** Whether the next block asks for at least twice what the last ones did. */
export function isFeeTooHigh({ baseFeePerGas }: Pick<FeeHistory, 'baseFeePerGas'>): boolean {
  const next = baseFeePerGas.at(-1) ?? 0n;
  const past = baseFeePerGas.slice(0, -1).sort((one, other) => (one < other ? -1 : 1));
  const median = past[Math.floor(past.length / 2)] ?? 0n;
  return median > 0n && next >= 2n * median;
}

/** A refusal with the node's own message, which says why. Screens know some of these. */
async function inNodeWords<Result>(asked: Promise<Result>): Promise<Result> {
  try {
    return await asked;
  } catch (error) {
    const said = findNodeError(error);
    throw said ? new Error(said.message, { cause: error }) : error;
  }
}

export function createEvmSide({ client, batching }: EvmLink, chainId: number): ChainSide {
  async function findNonce(address: Address, replaced: readonly Trace[], claims: Claims): Promise<number> {
    const count = async (block: 'latest' | 'pending') =>
      Number(readNumber(await batching.request({ method: 'eth_getTransactionCount', params: [address, block] })));
    const [used, pending] = await Promise.all([count('latest'), count('pending')]);
    return nextNumber({ used, pending }, replaced, claims);
  }

  return {
    async draft({ account, record, replaced, claims }: Payer, call: CallOf<'evm'>): Promise<Draft> {
      const address = account.address as Address;
      const [to, data] = [call.to as Address | undefined, call.data as Hex | undefined];
      const { value } = call;
      const isRepeat = replaced.length > 0;
      const task = { from: address, to, data, value: numberToHex(value) };
      const rehearse = async (): Promise<Hex> =>
        call.isTokenMethod && data
          ? batching.request({ method: 'eth_call', params: [{ from: address, to, data }, 'latest'] })
          : '0x';
      const [work, asked, history, code, answer] = await inNodeWords(
        Promise.all([
          // Some nodes count what still waits as done. A lost token payment would make its own repeat look too cheap.
          batching
            .request({ method: 'eth_estimateGas', params: isRepeat ? [task, 'latest'] : [task] })
            .then(readNumber),
          readFees(batching),
          getFeeHistory(batching, { blockCount: 20, rewardPercentiles: [] }).catch(() => null),
          to && getCode(batching, { address: to }),
          rehearse(),
        ]),
      );
      if (call.needsContract && !code) throw new Error('This network has no such contract');
      if (/^0x0+$/.test(answer)) throw new Error('The token refuses this transfer');
      // A contract call may need more work by the time it is carried out.
      const gas = larger(code || !to ? (work * 6n) / 5n : work, call.gas ?? 0n);
      const prices = replaced.flatMap(({ price }) => (price === undefined ? [] : outbid(BigInt(price))));
      const lowest = prices.reduce(larger, 0n);
      const tip = asked.tip !== undefined && lowest > 0n ? larger(outbid(asked.tip), lowest / 2n) : asked.tip;
      // On a quiet network the tip is nearly all of it.
      const most = [lowest, tip ?? 0n].reduce(larger, asked.most);
      const fees: Fees = { most, ...(tip !== undefined && { tip }) };
      const common = { chainId, to, value, gas, ...(data && { data }) };

      const trace = (nonce: number, hash: string): Trace => ({ hash, nonce, price: fees.most.toString() });
      const withNonce = (nonce: number): TransactionSerializable =>
        fees.tip === undefined
          ? { ...common, type: 'legacy', nonce, gasPrice: fees.most }
          : { ...common, type: 'eip1559', nonce, maxFeePerGas: fees.most, maxPriorityFeePerGas: fees.tip };

      const canSign = !record.isReadOnly && !record.isHardware;
      // Only another device needs the whole transaction before the approval.
      const forDevice: (TransactionSerializableLegacy & { chainId: number; type: 'legacy' }) | undefined =
        record.isExternal && canSign
          ? { ...common, type: 'legacy', nonce: await findNonce(address, replaced, claims), gasPrice: fees.most }
          : undefined;

      return {
        fee: gas * fees.most,
        isFeeTooHigh: history !== null && isFeeTooHigh(history),
        question: {
          kind: 'evmSendTransactionRequest',
          record: {
            url: '',
            isInternal: true,
            payload: {
              account: record,
              canSign,
              hashPayload: forDevice ? qrEvmPayload(forDevice) : '',
              chainId,
              to,
              value: value.toString(),
              data: data ?? '0x',
              estimateGas: (gas * fees.most).toString(),
              isToContract: code !== undefined && !code.startsWith(BORROWED_CODE),
              parseData: (data && readCall(data)) || '',
            },
          },
        },
        async sign(findSecret, newClaims): Promise<Signed> {
          const nonce = await findNonce(address, replaced, newClaims);
          const { bytes, hash } = await signEvmTransaction(withNonce(nonce), findSecret().secretKey);
          return { bytes, trace: trace(nonce, hash) };
        },
        ...(forDevice && {
          async join(signature, newClaims): Promise<Signed> {
            const { bytes, hash } = await joinEvmSignature(forDevice, signature, address);
            if ((await findNonce(address, replaced, newClaims)) !== forDevice.nonce) throw outdated(CODE_OUTDATED);
            return { bytes, trace: trace(forDevice.nonce ?? 0, hash) };
          },
        }),
      };
    },

    async send(bytes): Promise<Submission> {
      try {
        const answer = await client.request({ method: 'eth_sendRawTransaction', params: [bytes as Hex] });
        return judgeAnswer(answer, keccak256(bytes as Hex));
      } catch (error) {
        const said = findNodeError(error);
        if (said) return judgeError.evm(said.message);
        throw error;
      }
    },

    isWaiting: async ({ hash }) =>
      Boolean(await client.request({ method: 'eth_getTransactionByHash', params: [hash as Hex] })),

    async look({ hash }) {
      const receipt = await client.request({ method: 'eth_getTransactionReceipt', params: [hash as Hex] });
      if (!receipt?.blockNumber) return { status: 'nowhere' };
      const { blockHash, status, gasUsed, effectiveGasPrice: price } = receipt;
      const blockNumber = readNumber(receipt.blockNumber);
      const newest = readNumber(await client.request({ method: 'eth_blockNumber' }));
      return {
        status: 'inBlock',
        blockNumber: Number(blockNumber),
        blockHash,
        isFinal: newest - blockNumber >= FINAL_AFTER,
        // The oldest kind of chain does not tell.
        isSuccess: status ? status === '0x1' : null,
        // Older nodes don't tell the price.
        ...(price && { fee: readNumber(gasUsed) * readNumber(price) }),
      };
    },
  };
}
