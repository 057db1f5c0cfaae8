export type Stop = () => void;

/** Keeps things going that end with what they depend on. */
export function createRuns() {
  const runs = new Map<string, { of: readonly unknown[]; stop: Stop }>();

  function end(key: string): void {
    runs.get(key)?.stop();
    runs.delete(key);
  }

  return {
    end,
    endAll: (): void => [...runs.keys()].forEach(end),
    has: (key: string): boolean => runs.has(key),

    /** Begins again, unless it is running for the same things (`of`) already. Nobody waits for a start that hangs. */
    begin(key: string, of: readonly unknown[], starts: readonly (() => Promise<Stop>)[]): void {
      const going = runs.get(key);
      if (going && going.of.length === of.length && going.of.every((each, index) => each === of[index])) return;
      end(key);
      let isStopped = false;
      const stops: Stop[] = [];
      const stop = () => {
        isStopped = true;
        stops.forEach((each) => each());
      };
      runs.set(key, { of, stop });
      const take = (begun: Stop) => {
        if (isStopped) begun();
        else stops.push(begun);
      };
      // What could not begin is tried again with the next connection.
      for (const start of starts) start().then(take, () => undefined);
    },
  };
}
