import { View } from "react-native";
import { WebView } from "react-native-webview";
import { links } from "./links";
import type { PageView as Contract } from "./PageView";

const isWebAddress = (address: string) => /^https?:/i.test(address);
const anyScheme = ["*"];

export const PageView: typeof Contract = ({ address, label, style }) => (
  <View style={[{ flex: 1 }, style]} accessibilityLabel={label}>
    {isWebAddress(address) && (
      <WebView
        source={{ uri: address }}
        originWhitelist={anyScheme}
        onShouldStartLoadWithRequest={({ url }) => {
          if (isWebAddress(url) || url.startsWith("about:")) return true;
          links.openOutside(url);
          return false;
        }}
      />
    )}
  </View>
);
