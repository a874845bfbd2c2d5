import { type Ref, useState } from "react";
import { WebView, type WebViewProps } from "react-native-webview";

type Props = WebViewProps & { ref?: Ref<WebView<object>>; onRestart?: () => void };

/** A page that needs too much memory would otherwise end its process again and again. */
const MAX_RESTARTS = 5;

/**
 * Phones can end the process of a web page, for example to free memory while the shopper uses another application. The
 * page is white then. This component replaces the web view, because its `reload` isn't enough: Android can't use the old
 * view again, and iOS would load the first page instead of the last one.
 */
export function RestartingWebView({ onRestart, ...props }: Props) {
  const [restarts, setRestarts] = useState(0);
  const restart = () => {
    if (restarts === MAX_RESTARTS) return;
    onRestart?.();
    setRestarts(restarts + 1);
  };
  return <WebView key={restarts} {...props} onContentProcessDidTerminate={restart} onRenderProcessGone={restart} />;
}
