import {
  type Breadcrumb,
  breadcrumbsIntegration,
  captureException,
  type ErrorEvent,
  init,
  wrap,
} from "@sentry/react-native";
import type { CrashReporter } from "./crashReporter";
import { removeQueries } from "./removeQueries";
import { suppressErrors } from "./suppressErrors";

const removeQueriesOfReport = <Report extends ErrorEvent | Breadcrumb>(report: Report): Report =>
  JSON.parse(JSON.stringify(report), (_key, value) => (typeof value === "string" ? removeQueries(value) : value));

export const crashReporter: CrashReporter = {
  ...suppressErrors({
    init: (url: string, ignoredMessages: string[]) =>
      init({
        dsn: url,
        ignoreErrors: ignoredMessages,
        // On iOS, the package's native part would also add entries for requests and taps, which can't be changed here.
        enableNetworkBreadcrumbs: false,
        enableAutoBreadcrumbTracking: false,
        // Phones report rejected promises themselves.
        patchGlobalPromise: false,
        integrations: [breadcrumbsIntegration({ console: false })],
        // Only keep requests. The other entries contain texts that the shopper has tapped, such as an address.
        beforeBreadcrumb: (entry) => (entry.type === "http" ? removeQueriesOfReport(entry) : null),
        // The metadata isn't sent. It refers to itself, so it can't become JSON.
        beforeSend: ({ sdkProcessingMetadata: _, ...event }) => removeQueriesOfReport(event),
      }),
    report: (error: unknown) => void captureException(error),
  }),
  wrap(Root) {
    try {
      return wrap(Root);
    } catch {
      return Root;
    }
  },
};
