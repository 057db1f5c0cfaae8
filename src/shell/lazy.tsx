import { type ComponentType, lazy as lazyInReact, useState } from 'react';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const unloaded: (() => Promise<unknown>)[] = [];

/**
 * Like React's own, for screens that `loadScreens` has loaded before their first visit. React would even then show an
 * empty place for 0.3 s.
 */
export function lazy<Props extends object>(load: Load<Props>): ComponentType<Props> {
  let Loaded: ComponentType<Props> | undefined;
  const loadAndKeep = async () => {
    const file = await load();
    Loaded = file.default;
    return file;
  };
  unloaded.push(loadAndKeep);
  const Late: ComponentType<Props> = lazyInReact(loadAndKeep);

  return function LazyScreen(props: Props) {
    const [{ Screen }] = useState(() => ({ Screen: Loaded ?? Late }));
    return <Screen {...props} />;
  };
}

/** Loads the screens one by one, whenever there is nothing else to do: a tap waits for one of them at most. */
export function loadScreens(): void {
  const load = unloaded.shift();
  // Without a network the browser build fails to; the first visit tries again.
  if (load)
    requestIdleCallback(
      () =>
        void load()
          .catch(() => undefined)
          .then(loadScreens),
    );
}
