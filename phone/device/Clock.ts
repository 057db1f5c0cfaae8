/** The phone's timers. They end with it: an app that is left behind would go on pinging its engine. */
export class Clock {
  private readonly timers = new Set<NodeJS.Timeout>();
  private isStopped = false;

  readonly setTimeout = (run: (...values: unknown[]) => void, delay = 0, ...values: unknown[]): unknown => {
    if (this.isStopped) return undefined;
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      run(...values);
    }, delay);
    this.timers.add(timer);
    return timer;
  };

  readonly setInterval = (run: () => void, delay: number): unknown => {
    if (this.isStopped) return undefined;
    const timer = setInterval(run, delay);
    this.timers.add(timer);
    return timer;
  };

  readonly clear = (timer: unknown): void => {
    this.timers.delete(timer as NodeJS.Timeout);
    clearTimeout(timer as NodeJS.Timeout);
  };

  /** What native code answers comes a moment later. */
  readonly later = <Value>(value?: Value): Promise<Value | undefined> =>
    new Promise((resolve) => void this.setTimeout(() => resolve(value), 1));

  stop(): void {
    this.isStopped = true;
    this.timers.forEach((timer) => clearTimeout(timer));
  }
}
