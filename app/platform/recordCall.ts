/** What the application told an outside service, in the order in which it did. */
export type RecordedCall = { service: string; operation: string; values: unknown[] };

declare global {
  var __calls: RecordedCall[] | undefined;
}

/**
 * The list of calls is the only way to see from outside what the services are told. It is kept in development, and in a
 * finished build when the page was given an empty `window.__calls` before it started, as journeys do. Secrets never go
 * in: a module leaves tokens and keys out of the values it passes here.
 */
export function recordCall(service: string, operation: string, ...values: unknown[]): void {
  if (__DEV__) getRecordedCalls();
  globalThis.__calls?.push({ service, operation, values });
}

export function getRecordedCalls(): RecordedCall[] {
  globalThis.__calls ??= [];
  return globalThis.__calls;
}
