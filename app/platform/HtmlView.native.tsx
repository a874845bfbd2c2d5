import { useMemo, useState } from "react";
import { View } from "react-native";
import { WebView } from "react-native-webview";
import type { HtmlView as Contract, HtmlViewProps } from "./HtmlView";
import { buildHtmlPage, handlePageMessage } from "./htmlPage";
import { allSchemes, isForInnerFrame } from "./webViewRequests";

const isInlineHtmlUrl = (url: string) => /^(about|data):/.test(url);

export const HtmlView: typeof Contract = (props: HtmlViewProps) => {
  const { html, fill, runScripts, baseUrl, label, style } = props;
  // Starts at 1, because Android doesn't render a web view with height 0. Without rendering, the page can't report its
  // height.
  const [height, setHeight] = useState(1);
  const page = useMemo(() => buildHtmlPage({ html, fill, runScripts, baseUrl }), [html, fill, runScripts, baseUrl]);
  const source = useMemo(() => ({ html: page.html }), [page]);

  return (
    <View style={[fill ? { flex: 1 } : { height }, style]} accessibilityLabel={label}>
      <WebView
        source={source}
        originWhitelist={allSchemes}
        onShouldStartLoadWithRequest={(request) => isForInnerFrame(request) || isInlineHtmlUrl(request.url)}
        onMessage={({ nativeEvent }) => handlePageMessage(nativeEvent.data, page, props, setHeight)}
        scrollEnabled={fill === true}
        // Android crashes if a very high view uses a hardware layer. Without `fill`, the view is as high as its page.
        androidLayerType={fill ? "hardware" : "software"}
        style={{ backgroundColor: "transparent" }}
      />
    </View>
  );
};
