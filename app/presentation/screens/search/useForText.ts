import { useState } from "react";

/**
 * What a `useLoad` has answered for a text that is being typed. The answer for the text before stays until then, so that
 * nothing flashes; after a failure nothing does.
 */
export function useForText<Data>(text: string, { data, isLoading }: { data?: Data; isLoading: boolean }) {
  const [kept, setKept] = useState<{ text: string; data: Data }>();
  let shown = isLoading ? kept : undefined;
  if (data !== undefined) shown = kept?.data === data ? kept : { text, data };
  if (shown !== kept) setKept(shown);
  return shown;
}
