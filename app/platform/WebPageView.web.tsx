import { useEffect, useRef } from "react";
import { View } from "react-native";
import { ensureLastEntryIsAdded } from "./backButton.web";
import { isWebUrl } from "./isWebUrl";
import { useFrameMessages } from "./useFrameMessages";
import type { WebPageView as Contract, WebPageState } from "./WebPageView";

/** The page counts as failed if it hasn't sent its URL this long after loading. */
const PAGE_REPORT_TIMEOUT_MS = 1000;

export const WebPageView: typeof Contract = ({ url, label, onPageChange }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const hasReportedBeforeLoad = useRef(false);
  const reportTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const clearReportTimeout = () => {
    clearTimeout(reportTimer.current);
    reportTimer.current = undefined;
  };
  useFrameMessages(frame, (data) => {
    const page = parsePageMessage(data);
    if (!page) return;
    if (reportTimer.current) clearReportTimeout();
    else hasReportedBeforeLoad.current = true;
    onPageChange?.(page);
  });

  // Links in the frame add entries to the browser's history. When the frame closes, an entry of the shop must come last
  // again, so that the Back button stays in the shop.
  useEffect(() => ensureLastEntryIsAdded, []);

  const reportFailure = () => {
    reportTimer.current = undefined;
    if (frame.current) onPageChange?.({ url, hasFailed: true });
  };
  const startReportTimeout = () => {
    clearReportTimeout();
    if (!hasReportedBeforeLoad.current) reportTimer.current = setTimeout(reportFailure, PAGE_REPORT_TIMEOUT_MS);
    hasReportedBeforeLoad.current = false;
  };

  return (
    <View style={{ flex: 1 }}>
      <iframe
        ref={frame}
        title={label}
        src={isWebUrl(url) ? url : undefined}
        sandbox="allow-scripts allow-forms"
        style={{ border: 0, width: "100%", height: "100%" }}
        onLoad={onPageChange && startReportTimeout}
      />
    </View>
  );
};

/** Returns `undefined` for messages from other scripts of the page, which contain no URL. */
function parsePageMessage(data: unknown): WebPageState | undefined {
  try {
    const { url, text } = JSON.parse(String(data)) ?? {};
    return typeof url === "string" ? { url, text: String(text ?? "") } : undefined;
  } catch {
    return undefined;
  }
}
