import { View } from "react-native";
import type { PageView as Contract } from "./PageView";

export const PageView: typeof Contract = ({ address, label, style }) => (
  <View style={[{ flex: 1 }, style]}>
    <iframe
      title={label}
      src={/^https?:/i.test(address) ? address : undefined}
      sandbox="allow-scripts"
      style={{ border: 0, width: "100%", height: "100%" }}
    />
  </View>
);
