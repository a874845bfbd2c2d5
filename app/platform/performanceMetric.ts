import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export type HttpMetric = {
  stop(response: { status: number; contentType?: string; payloadSize?: number }): void;
};

export const performanceMetric = suppressErrors({
  start(url: string, method: string): HttpMetric | undefined {
    const startedAt = Date.now();
    return suppressErrors({
      stop: (response) =>
        recordUnsentCall("performanceMetric", "request", {
          url,
          method,
          ...response,
          milliseconds: Date.now() - startedAt,
        }),
    });
  },
});
