import type { ApiPromise } from '@polkadot/api';
import type { SubmittableExtrinsic } from '@polkadot/api/types';
import type { WalletAccount } from '@/base/records/accounts';
import type { RequestByConfirmationKind } from '@/core/messages/records/confirmations';
import type { StoredAccount } from '../keyring/account';
import type { AccountSecret } from '../keyring/keyring';
import type { NodeRpc } from '../substrate/askContract';

/** What is asked of a chain, in the terms of its family. */
export type ChainCall =
  | { family: 'substrate'; make: (api: ApiPromise, sender: Sender) => Extrinsic | Promise<Extrinsic> }
  /**
   * Without a recipient it makes a contract. `isTokenMethod`: the contract may refuse by the answer "false"; older tokens
   * answer nothing. `needsContract`: where there is none, the call would succeed and its coins be lost. `gas`: the least
   * work to plan for.
   */
  | {
      family: 'evm';
      to?: string;
      value: bigint;
      data?: string;
      isTokenMethod?: boolean;
      needsContract?: boolean;
      gas?: bigint;
    }
  /** "all" serves to learn the fee for everything; without a recipient it is that of the dearest kind of address. */
  | { family: 'bitcoin'; to: string; value: bigint | 'all' };

/** Some calls are rehearsed before they are made. */
export interface Sender {
  address: string;
  rpc: NodeRpc;
}

export type Extrinsic = SubmittableExtrinsic<'promise'>;
export type FamilyName = ChainCall['family'];
export type CallOf<Name extends FamilyName> = Extract<ChainCall, { family: Name }>;

/** By what a transaction is found again in its chain, and by what another one can take its place. */
export interface Trace {
  hash: string;
  /** Absent on Bitcoin. */
  nonce?: number;
  /** Substrate: only blocks behind the first one and up to the last one can hold it. */
  birth?: number;
  death?: number;
  /** Bitcoin: what it spends, each as "id:index". */
  coins?: string[];
  /** What it pays for a unit of work: another one takes its place only when it pays more. */
  price?: string;
}

/** The same bytes may be sent any number of times, and count once. */
export interface Signed {
  bytes: string;
  trace: Trace;
}

/** What an account's other transactions keep for themselves. Coins are named as in `Trace`. */
export interface Claims {
  /** Nodes may not know yet of what is on its way. */
  nonces: readonly number[];
  coins: readonly string[];
  /** These were chosen for what waits for the user: others are better, where they suffice. */
  wantedCoins: readonly string[];
}

export const noClaims: Claims = { nonces: [], coins: [], wantedCoins: [] };

/** Who pays for a transaction. */
export interface Payer {
  account: StoredAccount;
  /** The account as the popup needs it. */
  record: WalletAccount;
  /** Of equal transactions that got into no block in time: the new one takes their place, so that only one can count. */
  replaced: readonly Trace[];
  claims: Claims;
}

type QuestionKind = 'signingRequest' | 'evmSendTransactionRequest' | 'bitcoinSendTransactionRequest';
/** The confirmation's kind and record, as the popup reads them. */
export type QuestionHead = {
  [Kind in QuestionKind]: { kind: Kind; record: Omit<RequestByConfirmationKind[Kind], 'id'> };
}[QuestionKind];

/** A transaction that was built and not yet signed. */
export interface Draft {
  /** The most that the network will take, in the smallest unit of the chain's own coin. */
  fee: bigint;
  isFeeTooHigh?: boolean;
  question: QuestionHead;
  /** Bitcoin: what it is going to spend. */
  coins?: readonly string[];
  /**
   * Signs with the newest nonce, era and coins; recipient, amount and the fee's limit stay. Throws `outdated` when they
   * can't.
   */
  sign: (findSecret: () => AccountSecret, claims: Claims) => Promise<Signed>;
  /**
   * Adds another device's signature to exactly what was shown to it. Throws when it does not fit, and `outdated` when
   * the number that was signed is not the next one any more.
   */
  join?: (signature: string, claims: Claims) => Promise<Signed>;
}

/**
 * "refused": the node's own check has said no. "unclear": an error that may also come from somebody on the way, after the
 * node has taken the bytes. A submission that throws has had no answer.
 */
export type Submission = { status: 'taken' } | { status: 'refused' | 'unclear'; message: string };

export type Sighting =
  /** `searchedTo`: the next look may begin behind this block. */
  | { status: 'nowhere'; searchedTo?: number }
  /** It can't get into any block any more. */
  | { status: 'dead' }
  | {
      status: 'inBlock';
      blockNumber: number;
      blockHash: string;
      /** The chain will not take the block back. */
      isFinal: boolean;
      /** null: nobody knows any more. */
      isSuccess: boolean | null;
      fee?: bigint;
    };

/** What the life of a transaction needs of a chain. */
export interface ChainSide {
  /** Asks the chain for all that the user has to see. The call is one of the side's own family. */
  draft(payer: Payer, call: ChainCall): Promise<Draft>;
  send(bytes: string): Promise<Submission>;
  look(trace: Trace): Promise<Sighting>;
  /** Whether the node keeps it for one of the next blocks. */
  isWaiting(trace: Trace): Promise<boolean>;
}
