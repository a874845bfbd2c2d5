import { StyleSheet } from "react-native";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../base/ImageRenderer";
import { Touchable } from "../base/Touchable";

type Props = {
  marginBottom?: number;
  /** Places the button over a lower corner of the screen. By default the button is part of the layout. */
  side?: "left" | "right";
};

export function FreshChatView({ marginBottom = 10, side }: Props) {
  return (
    <Touchable
      accessibilityLabel={getString("liveChat")}
      style={side && [styles.floating, { bottom: marginBottom, [side]: 10 }]}
      hitSlop={2}
      onPress={() => YMChatGateway.showFreshchat()}
    >
      <ImageRenderer source={appImage.Icons.LiveChatHomePNG} style={styles.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  floating: { position: "absolute" },
  icon: { width: 40, height: 40 },
});
