import { pageErrorCode } from '@/base/errors/pageErrors';
import { findNodeError, type NodeError } from '../evm/nodeError';
import { readableText } from '../transport/readableText';

/** What a dApp is told about a failure: the node's own message, if there is one. */
export function toPageError(error: unknown): NodeError {
  const said = findNodeError(error);
  if (said) return said;
  const message = readableText(error);
  return { code: pageErrorCode(message), message };
}
