import { useState } from "react";

/**
 * What a `useLoad` has answered for a text that is being typed. The answer for the text before stays until then, so that
 * nothing flashes; after a failure nothing does.
 */
export function useKeepPreviousData<Data>(text: string, { data, isLoading }: { data?: Data; isLoading: boolean }) {
  const [previous, setPrevious] = useState<{ text: string; data: Data }>();
  let current = isLoading ? previous : undefined;
  if (data !== undefined) current = previous?.data === data ? previous : { text, data };
  if (current !== previous) setPrevious(current);
  return current;
}
