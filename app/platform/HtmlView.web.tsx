import { useMemo, useRef, useState } from "react";
import { View } from "react-native";
import type { HtmlView as Contract, HtmlViewProps } from "./HtmlView";
import { buildHtmlPage, handlePageMessage } from "./htmlPage";
import { useFrameMessages } from "./useFrameMessages";

export const HtmlView: typeof Contract = (props: HtmlViewProps) => {
  const { html, fill, runScripts, baseUrl, label, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [height, setHeight] = useState(0);
  const page = useMemo(() => buildHtmlPage({ html, fill, runScripts, baseUrl }), [html, fill, runScripts, baseUrl]);

  useFrameMessages(frame, (data) => handlePageMessage(data, page, props, setHeight));

  return (
    <View style={[fill && { flex: 1 }, style]}>
      <iframe
        ref={frame}
        title={label}
        srcDoc={page.html}
        // Without `allow-same-origin`, the page's scripts can't read the member's token from the shop's storage.
        sandbox="allow-scripts"
        style={{ border: 0, width: "100%", height: fill ? "100%" : height }}
      />
    </View>
  );
};
