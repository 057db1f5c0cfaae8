/** WalletConnect, protocol version 2. Chain ids are "namespace:reference", account ids "namespace:reference:address". */

export interface WalletConnectMetadata {
  name: string;
  url: string;
  description?: string;
  icons?: string[];
}

export interface ProposalNamespace {
  chains?: string[];
  methods: string[];
  events: string[];
}

export interface SessionProposal {
  id: number;
  params: {
    /** Seconds up to 10^12, else milliseconds. */
    expiry: number;
    proposer: { metadata: WalletConnectMetadata };
    requiredNamespaces: Record<string, ProposalNamespace>;
    optionalNamespaces: Record<string, ProposalNamespace>;
  };
}

/** A dApp proposes a session. */
export interface ConnectWCRequest {
  /** "wallet-connect.", the time in ms, ".", the proposal's id. */
  id: string;
  isInternal: boolean;
  url: string;
  request: SessionProposal;
}

export interface WalletConnectSessionRecord {
  topic: string;
  peer: { metadata: WalletConnectMetadata };
  namespaces: Record<string, { accounts: string[]; chains?: string[] }>;
}

export interface ApproveSessionRequest {
  id: string;
  accounts: string[];
}
