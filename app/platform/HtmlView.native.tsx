import { useMemo, useState } from "react";
import { View } from "react-native";
import { WebView } from "react-native-webview";
import type { HtmlView as Contract, HtmlViewProps } from "./HtmlView";
import { buildHtmlPage, handlePageMessage } from "./htmlPage";

const anyScheme = ["*"];

export const HtmlView: typeof Contract = (props: HtmlViewProps) => {
  const { html, fill, runScripts, baseUrl, label, style } = props;
  // Android doesn't render a web view without a height, and only a rendered page can report its own height.
  const [height, setHeight] = useState(1);
  const page = useMemo(() => buildHtmlPage({ html, fill, runScripts, baseUrl }), [html, fill, runScripts, baseUrl]);
  const source = useMemo(() => ({ html: page.html }), [page]);

  return (
    <View style={[fill ? { flex: 1 } : { height }, style]} accessibilityLabel={label}>
      <WebView
        source={source}
        originWhitelist={anyScheme}
        // The main frame must not load another page. Taps on links are reported by a script instead (`htmlPage.ts`).
        // Android calls this function only for the main frame, without setting `isTopFrame`.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || /^(about|data):/.test(url)}
        onMessage={({ nativeEvent }) =>
          handlePageMessage(nativeEvent.data, page, props, ({ contentHeight }) => setHeight(contentHeight))
        }
        scrollEnabled={fill === true}
        // Android crashes if a page in a hardware layer is higher than the largest texture.
        androidLayerType={fill ? "hardware" : "software"}
        style={{ backgroundColor: "transparent" }}
      />
    </View>
  );
};
