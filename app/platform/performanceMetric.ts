import { recordCall } from "./recordCall";

export type HttpMetric = {
  stop(answer: { status: number; contentType?: string; payloadSize?: number }): void;
};

/** Measures one request, from `start` to `stop`. A metric that is never stopped is dropped. */
export const performanceMetric = {
  start(address: string, method: string): HttpMetric {
    const begin = Date.now();
    return {
      stop: (answer) =>
        recordCall("performanceMetric", "request", { address, method, ...answer, milliseconds: Date.now() - begin }),
    };
  },
};
