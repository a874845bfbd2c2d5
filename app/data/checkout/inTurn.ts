let lastChange: Promise<unknown> = Promise.resolve();

/**
 * Address, store and points change the same sum: each change is sent once the one before has ended. So an older address
 * never overtakes a newer one, and no sum is read while the points are on their way.
 */
export function inTurn<Answer>(change: () => Promise<Answer>): Promise<Answer> {
  const answer = lastChange.then(change);
  lastChange = answer.catch(() => {});
  return answer;
}
