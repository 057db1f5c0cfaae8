export interface PendingAnswer {
  promise: Promise<true>;
  resolve: (answer: true) => void;
  reject: (reason: Error) => void;
}

/** What the user is being asked: the promise resolves with true, or is rejected when the user declines. */
export function createAnswer(): PendingAnswer {
  let resolve: PendingAnswer['resolve'] = () => undefined;
  let reject: PendingAnswer['reject'] = () => undefined;
  const promise = new Promise<true>((onYes, onNo) => {
    resolve = onYes;
    reject = onNo;
  });
  // "No" is an ordinary answer, also for callers who don't wait for it.
  promise.catch(() => undefined);
  return { promise, resolve, reject };
}
