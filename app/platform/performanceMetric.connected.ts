import { getApp } from "@react-native-firebase/app";
import { type FirebasePerformance, httpMetric, initializePerformance } from "@react-native-firebase/perf";
import type { PerformanceMetric } from "./performanceMetric";
import { suppressErrors } from "./suppressErrors";

let performance: FirebasePerformance | undefined;

function getPerformance(): FirebasePerformance {
  // On iOS, Firebase would otherwise measure each request a second time.
  performance ??= initializePerformance(getApp(), { instrumentationEnabled: false });
  return performance;
}

export const performanceMetric: PerformanceMetric = suppressErrors({
  start(url, method) {
    const metric = httpMetric(getPerformance(), url, method);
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
