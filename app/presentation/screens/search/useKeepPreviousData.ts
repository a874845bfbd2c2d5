import { useState } from "react";

/**
 * Returns the data of a `useLoad` with the text that it belongs to. While the next text is loading, the previous data
 * stays, so that the list doesn't flicker. After an error, the result is undefined.
 */
export function useKeepPreviousData<Data>(text: string, { data, isLoading }: { data?: Data; isLoading: boolean }) {
  const [previous, setPrevious] = useState<{ text: string; data: Data }>();
  let current = isLoading ? previous : undefined;
  if (data !== undefined) current = previous?.data === data ? previous : { text, data };
  if (current !== previous) setPrevious(current);
  return current;
}
