import { useEffect, useEffectEvent, useRef } from 'react';
import { explainError } from '@/core/messages/explainError';
import type { MaxTransferableRequest } from '@/core/messages/records/transactions';
import { getMaxTransfer } from '@/core/messages/requests';
import { useSameFields } from '@/core/rendering/useSameFields';

export interface MaxAmount {
  /** In the token's smallest unit. */
  value: string;
  /** Why the amount is unknown; nothing can be sent then. */
  error?: string;
}

const NOTHING: MaxAmount = { value: '0' };

const ask = (request: MaxTransferableRequest): Promise<MaxAmount> =>
  getMaxTransfer(request).then(
    ({ value }) => ({ value }),
    (error: Error) => ({ value: '0', error: explainError(error) }),
  );

/**
 * Asks for the most that can be sent, whenever what is to be sent has changed.
 *
 * @param revision asks again when it changes
 * @param onChange a new maximum has come; what it returns is waited for
 */
export function useMaxTransferable(request: MaxTransferableRequest, revision?: string, onChange?: () => unknown) {
  const query = useSameFields({ ...request, revision });
  const newest = useRef(Promise.resolve(NOTHING));
  const isReporting = useRef(false);

  const askAgain = (): Promise<MaxAmount> => {
    const { revision: _, ...question } = query;
    const answer = ask(question);
    newest.current = answer;
    return answer;
  };

  const askAndReport = useEffectEvent(async () => {
    const answer = askAgain();
    await answer;
    if (newest.current !== answer) return;
    isReporting.current = true;
    await onChange?.();
    isReporting.current = false;
  });

  useEffect(() => {
    if (!query.address || !query.token) return undefined;
    void askAndReport();
    return () => {
      newest.current = Promise.resolve(NOTHING);
    };
  }, [query]);

  /**
   * Waits for the answer to the newest question. One that has failed is asked again, but not for what the failure itself
   * sets off: a node that is down would be asked without end.
   */
  return async function getNewestMax(): Promise<MaxAmount> {
    const asked = newest.current;
    const answer = await asked;
    if (asked !== newest.current) return getNewestMax();
    return answer.error && !isReporting.current ? askAgain() : answer;
  };
}
