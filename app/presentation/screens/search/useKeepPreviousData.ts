import { useState } from "react";

/** While the next search is loading, returns the previous data and search text, so that the list doesn't flicker. */
export function useKeepPreviousData<Data extends object>(
  text: string,
  { data, isLoading }: { data?: Data; isLoading: boolean },
) {
  const [shown, setShown] = useState<{ text: string; data: Data }>();
  if (!isLoading && data !== shown?.data) setShown(data && { text, data });
  return shown;
}
