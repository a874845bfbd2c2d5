/** The page to ask for next (from 1) when so many entries are loaded; -1 while not even one page is full. */
export function getNextPageBasedOnDataLength(loadedCount?: number, pageSize?: number): number {
  if (!loadedCount || !pageSize || loadedCount < pageSize) return -1;
  return Math.floor(loadedCount / pageSize) + 1;
}
