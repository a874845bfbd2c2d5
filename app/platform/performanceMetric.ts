import { harmless } from "./harmless";
import { recordCall } from "./recordCall";

export type HttpMetric = {
  stop(answer: { status: number; contentType?: string; payloadSize?: number }): void;
};

/** Measures one request, from `start` to `stop`. A metric that is never stopped is dropped. */
export const performanceMetric = harmless({
  start(address: string, method: string): HttpMetric | undefined {
    const begin = Date.now();
    return harmless({
      stop: (answer) =>
        recordCall("performanceMetric", "request", { address, method, ...answer, milliseconds: Date.now() - begin }),
    });
  },
});
