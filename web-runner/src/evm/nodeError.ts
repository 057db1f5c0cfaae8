/** What a node said in place of an answer; undefined when it said nothing. */
export interface NodeError {
  code: number;
  message: string;
  data?: unknown;
}

/** What the chain client gives to failures without an answer. */
const NO_ANSWER = -1;

/** Long enough for what nodes say, and short enough to be searched and shown. */
export const cutMessage = (message: string): string => message.slice(0, 1_000);

/** Libraries wrap errors several times: the innermost one is the node's own. */
export function findNodeError(error: unknown): NodeError | undefined {
  let found: NodeError | undefined;
  for (let cause = error; cause instanceof Error; cause = cause.cause) {
    const { code, data, details, message } = cause as Error & { code?: unknown; data?: unknown; details?: unknown };
    if (typeof code === 'number' && code !== NO_ANSWER)
      found = {
        code,
        message: cutMessage(typeof details === 'string' ? details : message),
        ...(data !== undefined && { data }),
      };
  }
  return found;
}
