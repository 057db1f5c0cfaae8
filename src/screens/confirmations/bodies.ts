import type { ConfirmationKind } from '@/core/messages/records/confirmations';
import { AddNetworkConfirmation } from './additions/AddNetworkConfirmation';
import { AddTokenConfirmation } from './additions/AddTokenConfirmation';
import type { WalletsOwnKind } from './chooseBody';
import type { ConfirmationBody } from './ConfirmationBody';
import { EvmSignatureConfirmation } from './evm/EvmSignatureConfirmation';
import { EvmTransactionConfirmation } from './evm/EvmTransactionConfirmation';
import { NotSupportConfirmation } from './NotSupportConfirmation';
import { AuthorizeConfirmation } from './site/AuthorizeConfirmation';
import { MetadataConfirmation } from './substrate/MetadataConfirmation';
import { SignConfirmation } from './substrate/SignConfirmation';
import { TransactionConfirmation } from './transaction/TransactionConfirmation';
import { ConnectWalletConnectConfirmation } from './wallet-connect/ConnectWalletConnectConfirmation';

type Bodies = { [Kind in ConfirmationKind]?: ConfirmationBody<Kind> } & {
  /** Of the wallet's own transactions, whatever their kind. */
  transaction?: ConfirmationBody;
  /** For an account that can't sign what it is asked to. */
  notSupported?: ConfirmationBody;
};

/** Nobody raises the last one. */
type KindWithBody = Exclude<ConfirmationKind, WalletsOwnKind | 'switchNetworkRequest'>;

/** What the popup shows for each kind of request. A new one is a file and a line here. */
export const bodies: Bodies = {
  authorizeRequest: AuthorizeConfirmation,
  metadataRequest: MetadataConfirmation,
  signingRequest: SignConfirmation,
  connectWCRequest: ConnectWalletConnectConfirmation,
  addNetworkRequest: AddNetworkConfirmation,
  addTokenRequest: AddTokenConfirmation,
  evmSignatureRequest: EvmSignatureConfirmation,
  evmSendTransactionRequest: EvmTransactionConfirmation,
  transaction: TransactionConfirmation,
  notSupported: NotSupportConfirmation,
} satisfies Bodies & Record<KindWithBody, unknown>;
