/** Returns undefined if the call fails or takes longer than `milliseconds`. */
export function withTimeout<Result>(call: Promise<Result>, milliseconds: number): Promise<Result | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, milliseconds, undefined);
    const finish = (result?: Result) => {
      clearTimeout(timer);
      resolve(result);
    };
    call.then(finish, () => finish());
  });
}
