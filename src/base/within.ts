/** The promise's result, or an error when it takes longer than `limit` ms. */
export function within<Result>(limit: number, promise: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The request took too long')), limit);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
