import { pageErrorCode } from '@/base/errors/pageErrors';
import { findNodeError, type NodeError } from '../evm/nodeError';
import { readableText } from '../transport/readableText';

/** What a dApp is told of a failure: the node's own words where it has spoken. */
export function toPageError(error: unknown): NodeError {
  const said = findNodeError(error);
  if (said) return said;
  const message = readableText(error);
  return { code: pageErrorCode(message), message };
}
