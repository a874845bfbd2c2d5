import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { appEvents } from "../../../platform/appEvents";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../base/BlackButton";
import { TextPrimary } from "../base/TextPrimary";

type Props = {
  text?: string;
  retriesAutomatically?: boolean;
  onRetry: () => void;
  onLeave?: () => void;
};

/** Replaces content that couldn't be loaded. By default, retries automatically when the connection is back. */
export function ErrorView({ text = getString("pageNotLoaded"), retriesAutomatically = true, onRetry, onLeave }: Props) {
  const handleReconnection = useEffectEvent(() => {
    if (retriesAutomatically) onRetry();
  });
  useEffect(() => appEvents.on("reconnection", () => handleReconnection()), []);
  return (
    <View style={styles.view}>
      <TextPrimary fontSize={appDimension.Font.Medium} textAlign="center">
        {text}
      </TextPrimary>
      <BlackButton
        title={getString("tryAgain")}
        height={44}
        borderRadius={22}
        style={styles.button}
        onPress={onRetry}
      />
      {onLeave && (
        <BlackButton
          title={getString("toHomePage")}
          height={44}
          backgroundColor={appColor.White}
          colorTitle={appColor.Black}
          style={styles.button}
          onPress={onLeave}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 20,
    paddingHorizontal: 48,
    paddingVertical: 20,
  },
  button: { paddingHorizontal: 32 },
});
