import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { TextPrimary } from "./TextPrimary";
import { Touchable } from "./Touchable";

type Props = { title: string; typeStyle?: string; onPress?: (typeStyle?: string) => void };

/** `onPress` receives `typeStyle`, which names the button. Despite its name, it doesn't change the style. */
export function TextButton({ title, typeStyle, onPress }: Props) {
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
