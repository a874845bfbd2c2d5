import { useState } from "react";

/**
 * Returns the loaded data with the search text to which it belongs. While the next search is loading, returns the
 * previous data, so that the list doesn't flicker.
 */
export function useKeepPreviousData<Data extends object>(
  text: string,
  { data, isLoading }: { data?: Data; isLoading: boolean },
) {
  const [shown, setShown] = useState<{ text: string; data: Data }>();
  if (!isLoading && data !== shown?.data) setShown(data && { text, data });
  return shown;
}
