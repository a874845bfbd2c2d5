/** What a call brings within so many milliseconds. Nothing when it fails or takes longer. */
export function inTime<Answer>(call: Promise<Answer>, milliseconds: number): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, milliseconds, undefined);
    const end = (answer?: Answer) => {
      clearTimeout(timer);
      resolve(answer);
    };
    call.then(end, () => end());
  });
}
