import { useEffect, useState } from 'react';
import { createAsking } from '@/base/createAsking';
import { pauseBeforeRetry } from '@/base/pauseBeforeRetry';
import { useFetchChainState } from '@/core/chains/useFetchChainState';
import { fetchPoolTarget } from '@/core/messages/requests';
import { useSameFields } from '@/core/rendering/useSameFields';
import { updatePoolTargets } from '@/core/store/slices/earning';
import { dispatch } from '@/core/store/store';

/** Fetches what can be chosen in the pool, as soon as there is an account, and its chain is switched on. */
export function usePoolTargets(slug: string, poolChain: string, chain: string, from: string) {
  const isActive = useFetchChainState(poolChain)?.active === true;
  const query = useSameFields({ slug, canAsk: chain !== '' && isActive, from });
  const [answeredQuery, setAnsweredQuery] = useState<typeof query>();
  const [asking] = useState(createAsking);

  useEffect(() => {
    if (query.canAsk && query.from) void load(asking, query.slug, () => setAnsweredQuery(query));
    return asking.drop;
  }, [query, asking]);

  return {
    isLoading: answeredQuery !== query,
    reload: () => {
      setAnsweredQuery(undefined);
      void load(asking, slug, () => setAnsweredQuery(query));
    },
  };
}

const load = (asking: ReturnType<typeof createAsking>, slug: string, onAnswered: () => void): Promise<void> =>
  asking.ask(
    fetchPoolTarget({ slug }).catch(() => undefined),
    (targets) => {
      if (targets) dispatch(updatePoolTargets(targets));
      else void asking.ask(pauseBeforeRetry(), () => void load(asking, slug, onAnswered));
      onAnswered();
    },
  );
