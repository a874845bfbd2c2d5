import { useRef, useState } from "react";
import { View } from "react-native";
import type { WebViewMessageEvent } from "react-native-webview";
import { isWebUrl } from "./isWebUrl";
import { links } from "./links";
import { postPageHtmlScript } from "./pageScripts";
import { RestartingWebView } from "./RestartingWebView";
import type { WebPageView as Contract, WebPageState } from "./WebPageView";
import { allSchemes, isForInnerFrame } from "./webViewRequests";

export const WebPageView: typeof Contract = (props) => {
  const { url, label, onPaymentPageChange, onLink = links.openExternally, openInApp, onLoad, onError } = props;
  const lastUrl = useRef(url);
  const [startUrl, setStartUrl] = useState(url);
  const handlePage = (page: WebPageState) => {
    lastUrl.current = page.url;
    onPaymentPageChange?.(page);
  };
  const handleError = (url: string) => {
    onPaymentPageChange?.({ url, hasFailed: true });
    onError?.();
  };

  return (
    <View style={{ flex: 1 }} accessibilityLabel={label}>
      {isWebUrl(url) && (
        <RestartingWebView
          source={{ uri: startUrl }}
          onRestart={() => setStartUrl(lastUrl.current)}
          originWhitelist={allSchemes}
          // New windows don't call `onPaymentPageChange`. If it is set, open all pages in the same window.
          setSupportMultipleWindows={!onPaymentPageChange}
          {...(onPaymentPageChange && {
            injectedJavaScript: postPageHtmlScript,
            // On iOS, the text arrives before pictures and other files have loaded.
            onMessage: ({ nativeEvent: { url, data, loading } }: WebViewMessageEvent) =>
              onPaymentPageChange({ url, text: data, isLoading: loading }),
          })}
          // Ignore `loading` in this event: iOS only sets it after the page has been requested.
          onLoadStart={({ nativeEvent: { url } }) => handlePage({ url, isLoading: true })}
          // On iOS, a page that changes its URL by script also sends this event, even if it is still loading.
          onLoad={({ nativeEvent: { url, loading, title } }) => {
            handlePage({ url, isLoading: loading });
            onLoad?.(title);
          }}
          onError={({ nativeEvent: { url } }) => handleError(url)}
          // With a status below 500, the page has a message for the shopper, for example about a wrong code.
          onHttpError={({ nativeEvent: { url, statusCode } }) => {
            if (statusCode >= 500) handleError(url);
          }}
          onShouldStartLoadWithRequest={(request) => {
            const { url } = request;
            if (isWebUrl(url) || url.startsWith("about:")) return isForInnerFrame(request) || !openInApp?.(url);
            onLink(url);
            return false;
          }}
        />
      )}
    </View>
  );
};
