export type RecordedCall = { service: string; operation: string; values: unknown[] };

declare global {
  var __calls: RecordedCall[] | undefined;
}

/**
 * Replaces calls to analytics and other services that this build isn't connected to. Never pass tokens or keys, because
 * tests can read the recorded calls. Production builds record calls only if a test has set `window.__calls`.
 */
export function recordUnsentCall(service: string, operation: string, ...values: unknown[]): void {
  const calls = __DEV__ ? getRecordedCalls() : globalThis.__calls;
  calls?.push({ service, operation, values });
}

export function getRecordedCalls(): RecordedCall[] {
  globalThis.__calls ??= [];
  return globalThis.__calls;
}
