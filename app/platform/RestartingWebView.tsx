import { type Ref, useState } from "react";
import { WebView, type WebViewProps } from "react-native-webview";

type Props = WebViewProps & { ref?: Ref<WebView<object>>; onRestart?: () => void };

/** A page that needs too much memory would otherwise restart for ever. Other pages can stay open for days. */
const MAX_RESTARTS_IN_PERIOD = 5;
const PERIOD_MS = 5 * 60_000;

/**
 * Phones can end the process of a web page, for example to free memory while the shopper uses another application. The
 * page is white then. This component replaces the web view, because its `reload` isn't enough: Android can't use the old
 * view again, and iOS would load the first page instead of the last one.
 */
export function RestartingWebView({ onRestart, ...props }: Props) {
  const [restartTimes, setRestartTimes] = useState<readonly number[]>([]);
  const restart = () => {
    const now = Date.now();
    const recentTimes = restartTimes.filter((time) => now - time < PERIOD_MS);
    if (recentTimes.length === MAX_RESTARTS_IN_PERIOD) return;
    onRestart?.();
    setRestartTimes([...restartTimes, now]);
  };
  return (
    <WebView
      key={restartTimes.length}
      {...props}
      onContentProcessDidTerminate={restart}
      onRenderProcessGone={restart}
    />
  );
}
