import { type ComponentType, useContext, useEffect, useState } from 'react';
import { CenteredSpinner } from '@/components/empty-states/CenteredSpinner';
import { DataContext, type SliceName } from '@/core/feeds/DataContext';

/**
 * The screen with a spinner before it until its slices have their data, or failed to get them.
 * Call it at module level: created while a navigator draws, the screen would lose its state at each drawing.
 */
export function PageWrapper<Props extends object>(Screen: ComponentType<Props>, stores: SliceName[]) {
  return function Page(props: Props) {
    const { awaitStores } = useContext(DataContext);
    const [isLoading, setIsLoading] = useState(true);

    useEffect(() => {
      const show = () => setIsLoading(false);
      awaitStores(stores).then(show, show);
    }, [awaitStores]);

    return isLoading ? <CenteredSpinner size={30} /> : <Screen {...props} />;
  };
}
