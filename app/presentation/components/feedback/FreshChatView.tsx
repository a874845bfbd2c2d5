import { StyleSheet } from "react-native";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { Touchable } from "../base/Touchable";

type Props = { marginBottom?: number; side?: "left" | "right" };

/** The chat button that floats over a lower corner of a screen. */
export function FreshChatView({ marginBottom = 10, side = "left" }: Props) {
  return (
    <Touchable
      accessibilityLabel={getString("liveChat")}
      style={[styles.button, { bottom: marginBottom, [side]: 10 }]}
      hitSlop={2}
      onPress={() => YMChatGateway.showFreshchat()}
    >
      <ImageRenderer source={appImage.Icons.LiveChatHomePNG} style={styles.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { position: "absolute" },
  icon: { width: 40, height: 40 },
});
