import { useEffect, useEffectEvent, useState } from 'react';
import { explainError } from '@/core/messages/explainError';
import { outliveRestart } from '@/core/messages/outliveRestart';

/** What is known of a typed phrase or key. `waiting`: the typing has not paused yet. */
export type SecretCheck =
  | { status: 'empty' | 'waiting' | 'asking' | 'accepted' }
  | { status: 'refused'; reason: string };

/** In ms: one question for each pause in the typing, not for each letter. */
const TYPING_PAUSE = 300;

/** Has the engine check a secret whenever it changes. Only the answer for what is typed now counts. */
export function useSecretCheck(secret: string, ask: (secret: string) => Promise<unknown>): SecretCheck {
  const [latest, setLatest] = useState<{ secret: string; check: SecretCheck }>();
  const check: SecretCheck = latest?.secret === secret ? latest.check : { status: secret ? 'waiting' : 'empty' };

  const needsAnswer = useEffectEvent(() => secret !== '' && check.status !== 'accepted');
  const askEngine = useEffectEvent(() => outliveRestart(() => ask(secret)));

  useEffect(() => {
    if (!needsAnswer()) return undefined;
    let isCurrent = true;
    const settle = (newCheck: SecretCheck) => {
      if (isCurrent) setLatest({ secret, check: newCheck });
    };
    const timer = setTimeout(() => {
      settle({ status: 'asking' });
      askEngine().then(
        () => settle({ status: 'accepted' }),
        (error: Error) => settle({ status: 'refused', reason: explainError(error) }),
      );
    }, TYPING_PAUSE);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [secret]);

  return check;
}
