import { useState } from "react";

/**
 * Returns the loaded data with the search text to which it belongs. While the next search is loading, returns the
 * previous data, so that the list doesn't flicker.
 */
export function useKeepPreviousData<Data>(text: string, { data, isLoading }: { data?: Data; isLoading: boolean }) {
  const [previous, setPrevious] = useState<{ text: string; data: Data }>();
  const getCurrent = () => {
    if (data === undefined) return isLoading ? previous : undefined;
    return previous?.data === data ? previous : { text, data };
  };
  const current = getCurrent();
  if (current !== previous) setPrevious(current);
  return current;
}
