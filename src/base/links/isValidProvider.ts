import { isUrl } from './isUrl';

/** Whether a chain endpoint parses as an address, or is one of a socket or light client. */
export const isValidProvider = (endpoint: string): boolean =>
  isUrl(endpoint) || endpoint.startsWith('wss://') || endpoint.startsWith('light://');
