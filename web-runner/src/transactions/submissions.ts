import type { Submission } from './family';

/** Only its own hash says that a node has it: anything else comes from somebody on the way, and is no answer. */
export function judgeAnswer(answer: unknown, hash: string): Submission {
  if (answer !== hash) throw new Error('The answer belongs to no transaction of ours');
  return { status: 'taken' };
}

// Only what comes from a node's own check of a transaction counts as a refusal. Gateways in front of nodes answer with
// errors of their own, also after the node has taken the bytes; so all other errors leave it open. Even "already known"
// may come from a gateway that has kept the bytes to itself: a look at the chain shows more.

/** What the pools of EVM nodes say; each maker of nodes has texts of its own. */
const evmRefusals = [
  /nonce (is )?too low|old ?nonce/i,
  /insufficient ?funds|upfront cost exceeds/i,
  /underpriced|fee ?too ?low|gas price (is )?(too low|below)|less than block base fee|exceeds the configured cap/i,
  /intrinsic gas|gas (limit )?too (low|high)|exceeds (the )?(block|current) gas limit|gas ?limit ?exceeded/i,
  /invalid (sender|signature|chain ?id|transaction v, r, s)|wrong chain ?id/i,
];

const bitcoinRefusals = [
  /bad-txns|missing ?inputs|mempool-conflict|non-?final|too-long-mempool-chain/i,
  /fee not met|insufficient fee|max-?fee-exceeded|dust/i,
  /script-verify|scriptsig|scriptpubkey|tx-size|decode failed/i,
];

/** The pool's own codes on Substrate chains. "Temporarily banned" is no refusal: it may be in a block already. */
const SUBSTRATE_KNOWN = 1013;
const substrateRefusals: readonly number[] = [1010, 1011, 1014, 1015, 1016, 1017, 1018];

const judgeMessage =
  (refusals: readonly RegExp[]) =>
  (message: string): Submission => ({
    status: refusals.some((each) => each.test(message)) ? 'refused' : 'unclear',
    message,
  });

/** What an error says about the transaction that it answers. */
export const judgeError = {
  evm: judgeMessage(evmRefusals),
  bitcoin: judgeMessage(bitcoinRefusals),
  substrate(code: number, message: string): Submission {
    if (code === SUBSTRATE_KNOWN) return { status: 'taken' };
    return { status: substrateRefusals.includes(code) ? 'refused' : 'unclear', message };
  },
};
