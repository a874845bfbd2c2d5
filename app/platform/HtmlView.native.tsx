import { useMemo } from "react";
import { View } from "react-native";
import type { HtmlView as Contract, HtmlViewProps } from "./HtmlView";
import { useHtmlPage } from "./htmlPage";
import { RestartingWebView } from "./RestartingWebView";
import { allSchemes, isForInnerFrame } from "./webViewRequests";

const isInlineHtmlUrl = (url: string) => /^(about|data):/.test(url);

export const HtmlView: typeof Contract = (props: HtmlViewProps) => {
  const { fill, label, style } = props;
  const { html, height, handleMessage } = useHtmlPage(props);
  const source = useMemo(() => ({ html }), [html]);

  return (
    <View style={[fill ? { flex: 1 } : { height }, style]} accessibilityLabel={label}>
      <RestartingWebView
        source={source}
        originWhitelist={allSchemes}
        onShouldStartLoadWithRequest={(request) => isForInnerFrame(request) || isInlineHtmlUrl(request.url)}
        onMessage={({ nativeEvent }) => handleMessage(nativeEvent.data)}
        scrollEnabled={fill === true}
        style={{ backgroundColor: "transparent" }}
      />
    </View>
  );
};
