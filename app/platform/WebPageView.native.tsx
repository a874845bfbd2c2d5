import { View } from "react-native";
import { WebView, type WebViewMessageEvent } from "react-native-webview";
import { isWebUrl } from "./isWebUrl";
import { links } from "./links";
import { postPageHtmlScript } from "./pageScripts";
import type { WebPageView as Contract } from "./WebPageView";
import { allSchemes } from "./webViewRequests";

export const WebPageView: typeof Contract = ({ url, label, onPageChange, onLink = links.openExternally }) => (
  <View style={{ flex: 1 }} accessibilityLabel={label}>
    {isWebUrl(url) && (
      <WebView
        source={{ uri: url }}
        originWhitelist={allSchemes}
        // New windows don't call `onPageChange`. If it is set, open all pages in the same window.
        setSupportMultipleWindows={!onPageChange}
        {...(onPageChange && {
          injectedJavaScript: postPageHtmlScript,
          onMessage: ({ nativeEvent: { url, data } }: WebViewMessageEvent) => onPageChange({ url, text: data }),
        })}
        onNavigationStateChange={({ url, loading }) => onPageChange?.({ url, isLoading: loading })}
        onError={({ nativeEvent: { url } }) => onPageChange?.({ url, hasFailed: true })}
        onShouldStartLoadWithRequest={({ url }) => {
          if (isWebUrl(url) || url.startsWith("about:")) return true;
          onLink(url);
          return false;
        }}
      />
    )}
  </View>
);
