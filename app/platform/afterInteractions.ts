/** Runs work that no one waits for once the current touch or transition is over. */
export function afterInteractions(work: () => void): void {
  if (typeof requestIdleCallback === "function") requestIdleCallback(work, { timeout: 1000 });
  else setTimeout(work, 0);
}
