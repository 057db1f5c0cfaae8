import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { MaxTransferableRequest } from '@/core/messages/records/transactions';
import { getMaxTransfer } from '@/core/messages/requests';
import { useSameFields } from '@/core/rendering/useSameFields';

export interface MaxAmount {
  /** In the token's smallest unit. */
  value: string;
  /** Why it could not be had; nothing can be sent then. */
  error?: string;
}

const NOTHING: MaxAmount = { value: '0' };

const ask = (request: MaxTransferableRequest): Promise<MaxAmount> =>
  getMaxTransfer(request).then(
    ({ value }) => ({ value }),
    ({ message }: Error) => ({ value: '0', error: message }),
  );

/**
 * The most that can be sent.
 *
 * @param revision asks again when it changes
 * @param onChange a new maximum has come
 */
export function useMaxTransferable(request: MaxTransferableRequest, revision?: string, onChange?: () => void) {
  const query = useSameFields({ ...request, revision });
  const newest = useRef(Promise.resolve(NOTHING));
  const [max, setMax] = useState(NOTHING);
  const report = useEffectEvent(() => onChange?.());

  useEffect(() => {
    const { revision: _, ...question } = query;
    if (!question.address || !question.token) return undefined;
    const answer = ask(question);
    newest.current = answer;
    const apply = async () => {
      const newMax = await answer;
      if (newest.current !== answer) return;
      setMax(newMax);
      report();
    };
    void apply();
    return () => {
      newest.current = Promise.resolve(NOTHING);
    };
  }, [query]);

  /** Waits for the answer to the newest question. */
  const getNewestMax = async (): Promise<MaxAmount> => {
    const asked = newest.current;
    const answer = await asked;
    return asked === newest.current ? answer : getNewestMax();
  };
  return { max: max.value, getNewestMax };
}
