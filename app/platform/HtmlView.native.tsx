import { useMemo, useState } from "react";
import { View } from "react-native";
import { WebView } from "react-native-webview";
import type { HtmlView as Contract, HtmlViewProps } from "./HtmlView";
import { buildHtmlPage, handlePageMessage } from "./htmlPage";

const anyScheme = ["*"];

export const HtmlView: typeof Contract = (props: HtmlViewProps) => {
  const { html, fill, runScripts, baseUrl, label, style } = props;
  // Android draws no web view without a height, and what isn't drawn never tells its own.
  const [height, setHeight] = useState(1);
  const page = useMemo(() => buildHtmlPage({ html, fill, runScripts, baseUrl }), [html, fill, runScripts, baseUrl]);
  const source = useMemo(() => ({ html: page.html }), [page]);

  return (
    <View style={[fill ? { flex: 1 } : { height }, style]} accessibilityLabel={label}>
      <WebView
        source={source}
        originWhitelist={anyScheme}
        // The page reports taps on links itself; whatever else would leave it is refused. Android asks for the whole view
        // alone, and doesn't say so.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || /^(about|data):/.test(url)}
        onMessage={({ nativeEvent }) =>
          handlePageMessage(nativeEvent.data, page, props, ({ contentHeight }) => setHeight(contentHeight))
        }
        scrollEnabled={fill === true}
        // Android's hardware layer crashes on pages higher than its largest texture.
        androidLayerType={fill ? "hardware" : "software"}
        style={{ backgroundColor: "transparent" }}
      />
    </View>
  );
};
