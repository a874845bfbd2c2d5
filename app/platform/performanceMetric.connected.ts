import { getPerformance, httpMetric } from "@react-native-firebase/perf";
import type { PerformanceMetric } from "./performanceMetric";
import { removeQueries } from "./removeQueries";
import { suppressErrors } from "./suppressErrors";

export const performanceMetric: PerformanceMetric = suppressErrors({
  start(url, method) {
    const metric = httpMetric(getPerformance(), removeQueries(url), method);
    metric.start();
    return suppressErrors({
      stop({ status, contentType, payloadSize }) {
        metric.setHttpResponseCode(status);
        metric.setResponseContentType(contentType ?? null);
        metric.setResponsePayloadSize(payloadSize ?? null);
        metric.stop();
      },
    });
  },
});
