/*
 * Names the kinds of chains and contracts, the states and errors of network connections, and the
 * hosts the code can run in. Each constant object comes with a type of the same name made from its
 * values, so the two are imported together and a new member widens the type by itself.
 */
import type { ValueOf } from '@/base/ValueOf';

export const ChainType = {
  EVM: 'evm',
  SUBSTRATE: 'substrate',
} as const;
export type ChainType = ValueOf<typeof ChainType>;

export const ContractType = {
  wasm: 'wasm',
  evm: 'evm',
} as const;
export type ContractType = ValueOf<typeof ContractType>;

/**
 * The values are in upper case, unlike those of `ChainType`: "EVM" here does not equal "evm"
 * there.
 */
export const ChainEditStandard = {
  EVM: 'EVM',
  SUBSTRATE: 'SUBSTRATE',
  UNKNOWN: 'UNKNOWN',
  MIXED: 'MIXED',
} as const;
export type ChainEditStandard = ValueOf<typeof ChainEditStandard>;

export const NETWORK_STATUS = {
  CONNECTED: 'connected',
  CONNECTING: 'connecting',
  DISCONNECTED: 'disconnected',
  PENDING: 'pending',
} as const;
export type NETWORK_STATUS = ValueOf<typeof NETWORK_STATUS>;

/**
 * NONE is a text like the others and therefore truthy, so compare with it instead of testing for a
 * value.
 */
export const NETWORK_ERROR = {
  INVALID_INFO_TYPE: 'invalidInfoType',
  INJECT_SCRIPT_DETECTED: 'injectScriptDetected',
  EXISTED_NETWORK: 'existedNetwork',
  EXISTED_PROVIDER: 'existedProvider',
  INVALID_PROVIDER: 'invalidProvider',
  NONE: 'none',
  CONNECTION_FAILURE: 'connectionFailure',
  PROVIDER_NOT_SAME_NETWORK: 'providerNotSameNetwork',
} as const;
export type NETWORK_ERROR = ValueOf<typeof NETWORK_ERROR>;

/** The kind of host that runs the code. */
export const RuntimeEnvironment = {
  Web: 'Web',
  Node: 'Node',
  ExtensionChrome: 'Extension (Chrome)',
  ExtensionFirefox: 'Extension (Firefox)',
  WebWorker: 'Web Worker',
  ServiceWorker: 'Service Worker',
  Unknown: 'Unknown',
} as const;
export type RuntimeEnvironment = ValueOf<typeof RuntimeEnvironment>;
