import {
  type Address,
  decodeFunctionResult,
  encodeFunctionData,
  erc20Abi,
  type Hex,
  multicall3Abi,
  prepareEncodeFunctionData,
} from 'viem';
import { _isNativeToken } from '@/chain-registry/assets';
import { _isCustomAsset } from '@/chain-registry/keys';
import type { ChainAsset } from '@/chain-registry/types';
import type { Amounts, Holding } from '../balances/holdings';
import { type BalanceWatch, inBatches, inTurn, type Tell } from '../balances/watch';
import type { EvmLink } from './openEvm';
import { readNumber } from './readNumber';

/** The contract that answers many questions in one call; it has this address on nearly every chain. */
const MULTICALL: Address = '0xca11bde05977b3631167028862be2a173976ca11';
/** Well below what nodes let one call compute. */
const BATCH = 400;

interface Question {
  target: Address;
  callData: Hex;
  account: Address;
}

// Prepared once: there may be a thousand questions.
const getEthBalance = prepareEncodeFunctionData({ abi: multicall3Abi, functionName: 'getEthBalance' });
const balanceOf = prepareEncodeFunctionData({ abi: erc20Abi, functionName: 'balanceOf' });

/** In capitals an address carries a checksum, which would be verified with each question. */
const plain = (address = '') => address.toLowerCase() as Address;

function questionOf({ asset, addresses }: Holding): Question {
  const account = plain(addresses[0]);
  const args = [account] as const;
  return _isNativeToken(asset)
    ? { account, target: MULTICALL, callData: encodeFunctionData({ ...getEthBalance, args }) }
    : {
        account,
        target: plain(asset.metadata?.contractAddress),
        callData: encodeFunctionData({ ...balanceOf, args }),
      };
}

const isAddedToken = (asset: ChainAsset) => _isCustomAsset(asset.slug) && !_isNativeToken(asset);

/** An answer that is not a number comes from a contract that is not a token: the balance is 0. */
const readAmount = (data: Hex | undefined): bigint => (data && data.length === 66 ? BigInt(data) : 0n);

/** Asks all questions in one call. */
function createBatch({ client }: EvmLink, questions: readonly Question[]) {
  const calls = questions.map(({ target, callData }) => ({ target, callData, allowFailure: true }));
  const data = encodeFunctionData({ abi: multicall3Abi, functionName: 'aggregate3', args: [calls] });
  return {
    ask: () => client.request({ method: 'eth_call', params: [{ to: MULTICALL, data }, 'latest'] }),
    read(answer: Hex): bigint[] {
      const results = decodeFunctionResult({ abi: multicall3Abi, functionName: 'aggregate3', data: answer });
      if (results.length !== questions.length) throw new Error('The network answers another question');
      return results.map(({ success, returnData }) => readAmount(success ? returnData : undefined));
    },
  };
}

const isRevert = (error: unknown) => error instanceof Error && error.message.includes('revert');

/** Asks a question by itself; the connection batches those of one moment. */
async function askSingly({ batching }: EvmLink, { target, callData, account }: Question): Promise<bigint> {
  if (target === MULTICALL)
    return readNumber(await batching.request({ method: 'eth_getBalance', params: [account, 'latest'] }));
  const params = [{ to: target, data: callData }, 'latest'] as const;
  const answer = await batching.request({ method: 'eth_call', params: [...params] }).catch((error: unknown) => {
    if (isRevert(error)) return undefined;
    throw error;
  });
  return readAmount(answer);
}

/** One balance as it is now. */
export const readEvmBalance = (link: EvmLink, holding: Holding): Promise<bigint> =>
  askSingly(link, questionOf(holding));

/** Reads the balances, and reports them when there is something new. */
function createReader(link: EvmLink, holdings: readonly Holding[], tell: Tell): () => Promise<void> {
  const questions = holdings.map(questionOf);
  const batches = inBatches(questions, BATCH).map((batch) => createBatch(link, batch));
  let lastAnswers = '';
  let hasMulticall = true;

  async function ask(): Promise<bigint[] | null> {
    if (hasMulticall) {
      const answers = await Promise.all(batches.map((batch) => batch.ask()));
      hasMulticall = answers.every((answer) => answer !== '0x');
      if (hasMulticall) {
        if (answers.join() === lastAnswers) return null;
        const amounts = batches.flatMap((batch, index) => batch.read(answers[index]!));
        lastAnswers = answers.join();
        return amounts;
      }
    }
    return Promise.all(questions.map((question) => askSingly(link, question)));
  }

  return inTurn(async () => {
    const amounts = await ask();
    if (amounts)
      tell(
        new Map(holdings.map((holding, index): [Holding, Amounts] => [holding, { free: amounts[index]!, locked: 0n }])),
      );
  });
}

/**
 * Follows the balances from block to block. A token that the user has added can be any contract: it is asked by itself,
 * so that it can neither use up the computing that the others need nor make the network seem lost.
 */
export function watchEvmBalances(link: EvmLink, holdings: readonly Holding[], tell: Tell): BalanceWatch {
  const listed = holdings.filter(({ asset }) => !isAddedToken(asset));
  const added = new Set(holdings.map(({ asset }) => asset).filter(isAddedToken));
  const readListed = createReader(link, listed, tell);
  const readAdded = [...added].map((token) =>
    createReader(
      link,
      holdings.filter(({ asset }) => asset === token),
      tell,
    ),
  );

  async function read(): Promise<void> {
    await Promise.all([readListed(), ...readAdded.map((readOne) => readOne().catch(() => undefined))]);
  }

  const stop = link.blocks.watch(read);
  return { refresh: read, stop };
}
