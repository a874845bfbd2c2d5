import { recordUnsentCall } from "./recordedCalls";
import { suppressErrors } from "./suppressErrors";

export type HttpMetric = {
  stop(response: { status: number; contentType?: string; payloadSize?: number }): void;
};

export type PerformanceMetric = {
  start(url: string, method: "GET" | "POST" | "PUT" | "DELETE"): HttpMetric | undefined;
};

export const performanceMetric: PerformanceMetric = suppressErrors({
  start(url, method) {
    const startedAt = Date.now();
    return suppressErrors<HttpMetric>({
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
