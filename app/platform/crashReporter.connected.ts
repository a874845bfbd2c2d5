import {
  type Breadcrumb,
  breadcrumbsIntegration,
  captureException,
  type ErrorEvent,
  init,
  wrap,
} from "@sentry/react-native";
import type { CrashReporter } from "./crashReporter";
import { suppressErrors } from "./suppressErrors";

const convertTexts = <Report extends ErrorEvent | Breadcrumb>(
  report: Report,
  convert: (text: string) => string,
): Report => JSON.parse(JSON.stringify(report), (_key, value) => (typeof value === "string" ? convert(value) : value));

export const crashReporter: CrashReporter = {
  ...suppressErrors<Pick<CrashReporter, "init" | "report">>({
    init: (url, ignoredMessages, removeSecrets) =>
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
        beforeBreadcrumb: (entry) => (entry.type === "http" ? convertTexts(entry, removeSecrets) : null),
        // The metadata isn't sent. It refers to itself, so it can't become JSON.
        beforeSend: ({ sdkProcessingMetadata: _, ...event }) => convertTexts(event, removeSecrets),
      }),
    report: (error) => void captureException(error),
  }),
  wrap(Root) {
    try {
      return wrap(Root);
    } catch {
      return Root;
    }
  },
};
