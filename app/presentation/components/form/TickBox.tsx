import { StyleSheet } from "react-native";
import { appImage } from "../../../theme/appImage";
import { Touchable, type TouchableProps } from "../base/Touchable";

type Props = {
  ref?: TouchableProps["ref"];
  /** What a screen reader says of the box. */
  label: string;
  isTicked: boolean;
  isWrong?: boolean;
  onChange: (isTicked: boolean) => void;
};

/** The box alone; what it is about stands beside it. */
export function TickBox({ ref, label, isTicked, isWrong, onChange }: Props) {
  const Box = isTicked ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <Touchable
      ref={ref}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isTicked}
      hitSlop={12}
      style={isWrong && styles.wrong}
      onPress={() => onChange(!isTicked)}
    >
      <Box width={18} height={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  wrong: { outlineColor: "red", outlineWidth: 1, outlineStyle: "solid", borderRadius: 3 },
});
