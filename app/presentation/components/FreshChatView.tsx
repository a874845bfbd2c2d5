import { StyleSheet } from "react-native";
import { YMChatGateway } from "../../integrations/YMChatGateway";
import { appImage } from "../theme/appImage";
import { getString } from "../theme/getString";
import { ImageRenderer } from "./ImageRenderer";
import { Touchable } from "./Touchable";

/** The chat button that floats over a screen's lower left corner. */
export function FreshChatView({ marginBottom = 10 }: { marginBottom?: number }) {
  return (
    <Touchable
      accessibilityLabel={getString("liveChat")}
      style={[styles.button, { bottom: marginBottom }]}
      hitSlop={2}
      onPress={() => YMChatGateway.showFreshchat()}
    >
      <ImageRenderer source={appImage.Icons.LiveChatHomePNG} style={styles.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { position: "absolute", left: 10 },
  icon: { width: 40, height: 40 },
});
