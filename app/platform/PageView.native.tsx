import { View } from "react-native";
import { WebView, type WebViewMessageEvent } from "react-native-webview";
import { links } from "./links";
import type { PageView as Contract } from "./PageView";

const isWebAddress = (address: string) => /^https?:/i.test(address);
const anyScheme = ["*"];

const tellText = "window.ReactNativeWebView.postMessage(document.documentElement.innerHTML || ''); true;";

export const PageView: typeof Contract = ({ address, label, style, onPage, onLink = links.openOutside }) => (
  <View style={[{ flex: 1 }, style]} accessibilityLabel={label}>
    {isWebAddress(address) && (
      <WebView
        source={{ uri: address }}
        originWhitelist={anyScheme}
        // What opens a window of its own would leave the page's sight.
        setSupportMultipleWindows={!onPage}
        {...(onPage && {
          injectedJavaScript: tellText,
          onMessage: ({ nativeEvent: { url, data } }: WebViewMessageEvent) => onPage({ address: url, text: data }),
        })}
        onNavigationStateChange={({ url, loading }) => onPage?.({ address: url, isLoading: loading })}
        onError={({ nativeEvent: { url } }) => onPage?.({ address: url, hasFailed: true })}
        onShouldStartLoadWithRequest={({ url }) => {
          if (isWebAddress(url) || url.startsWith("about:")) return true;
          onLink(url);
          return false;
        }}
      />
    )}
  </View>
);
