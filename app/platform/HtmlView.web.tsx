import { useRef } from "react";
import { View } from "react-native";
import type { HtmlView as Contract, HtmlViewProps } from "./HtmlView";
import { useHtmlPage } from "./htmlPage";
import { useWindowMessages } from "./useWindowMessages";

export const HtmlView: typeof Contract = (props: HtmlViewProps) => {
  const { fill, label, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const { html, height, handleMessage } = useHtmlPage(props);
  useWindowMessages(({ source, data }) => {
    if (source === frame.current?.contentWindow) handleMessage(data);
  });

  return (
    <View style={[fill && { flex: 1 }, style]}>
      <iframe
        ref={frame}
        title={label}
        srcDoc={html}
        // Without `allow-same-origin`, the page's scripts can't read the member's token from the shop's storage.
        sandbox="allow-scripts"
        style={{ border: 0, width: "100%", height: fill ? "100%" : height }}
      />
    </View>
  );
};
