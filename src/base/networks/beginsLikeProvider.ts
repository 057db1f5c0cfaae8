import { isValidURL } from '@/base/links/isValidURL';

/** Whether a typed endpoint begins like a web address, or is one of a socket or light client. */
export const beginsLikeProvider = (endpoint: string): boolean =>
  isValidURL(endpoint) || endpoint.startsWith('wss://') || endpoint.startsWith('light://');
