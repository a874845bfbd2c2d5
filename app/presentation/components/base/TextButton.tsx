import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { TextPrimary } from "./TextPrimary";
import { Touchable } from "./Touchable";

type Props<Kind> = { title: string; typeStyle: Kind; onPress?: (typeStyle: Kind) => void };

export function TextButton<Kind>({ title, typeStyle, onPress }: Props<Kind>) {
  return (
    <Touchable style={styles.button} pressedOpacity={0.8} onPress={() => onPress?.(typeStyle)}>
      <TextPrimary fontSize={14} fontWeight="600">
        {title}
      </TextPrimary>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 80,
    height: 40,
    borderRadius: 10,
    opacity: 0.8,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
});
