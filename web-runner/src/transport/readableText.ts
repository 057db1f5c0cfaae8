import { disconnected } from '@/base/errors/disconnected';
import { findNodeError } from '../evm/nodeError';

/** The chain client's names for failures without an answer. */
const noAnswer = new Set([
  'HttpRequestError',
  'SocketClosedError',
  'TimeoutError',
  'UnknownRpcError',
  'WebSocketRequestError',
]);

function hasNoAnswer(error: unknown): boolean {
  return error instanceof Error && (noAnswer.has(error.name) || hasNoAnswer(error.cause));
}

/**
 * A sentence for people: the wallet's own words, or the node's where it has spoken. The chain client's own would show the
 * whole request, and the endpoint's address with any key in it. An empty one would count as success.
 */
export function readableText(error: unknown, otherwise = 'The request failed'): string {
  if (!(error instanceof Error) || !error.message) return otherwise;
  if (!('shortMessage' in error)) return error.message;
  const said = findNodeError(error);
  if (said) return said.message;
  return hasNoAnswer(error) ? disconnected().message : String(error.shortMessage);
}
