import { useEffect, useEffectEvent, useRef } from "react";
import { View } from "react-native";
import { restoreSpareEntry } from "./backButton.web";
import type { WebPageView as Contract, WebPageState } from "./WebPageView";

/** A page that tells where it is does so before it has loaded to its end, or very soon after. */
const PAGE_REPORT_TIMEOUT_MS = 1000;

/** The frame has an origin of its own: nothing in it reaches the shop's storage, where the member's token is. */
export const WebPageView: typeof Contract = ({ url, label, style, onPageChange }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const hasReported = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const clearReportTimeout = () => {
    clearTimeout(timer.current);
    timer.current = undefined;
  };
  const receive = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    const page = source === frame.current?.contentWindow ? parsePageMessage(data) : undefined;
    if (!page) return;
    if (timer.current) clearReportTimeout();
    else hasReported.current = true;
    onPageChange?.(page);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => receive(event);
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, []);

  useEffect(() => restoreSpareEntry, []);

  const reportFailure = () => {
    timer.current = undefined;
    if (frame.current) onPageChange?.({ url, hasFailed: true });
  };
  const startReportTimeout = () => {
    clearReportTimeout();
    if (!hasReported.current) timer.current = setTimeout(reportFailure, PAGE_REPORT_TIMEOUT_MS);
    hasReported.current = false;
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        title={label}
        src={/^https?:/i.test(url) ? url : undefined}
        sandbox="allow-scripts allow-forms"
        style={{ border: 0, width: "100%", height: "100%" }}
        onLoad={onPageChange && startReportTimeout}
      />
    </View>
  );
};

/** Anything can be in a message: a page's own scripts send theirs too. */
function parsePageMessage(data: unknown): WebPageState | undefined {
  try {
    const { url, text } = JSON.parse(String(data)) ?? {};
    return typeof url === "string" ? { url, text: String(text ?? "") } : undefined;
  } catch {
    return undefined;
  }
}
