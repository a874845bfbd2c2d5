/** Returns the number of the next page, counted from 1, or -1 if not even the first page is full. */
export function getNextPageBasedOnDataLength(loadedCount?: number, pageSize?: number): number {
  if (!loadedCount || !pageSize || loadedCount < pageSize) return -1;
  return Math.floor(loadedCount / pageSize) + 1;
}
