import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { Touchable, type TouchableProps } from "../base/Touchable";
import type { FieldMarks } from "./useFieldError";

type Props = {
  ref?: TouchableProps["ref"];
  /** What a screen reader says of the box. */
  label: string;
  isTicked: boolean;
  /** Of the ticked box. */
  color?: string;
  /** Given when it is wrong. */
  marks?: FieldMarks;
  onChange: (isTicked: boolean) => void;
};

/** The box alone; what it is about stands beside it. */
export function TickBox({ ref, label, isTicked, color = BLUE, marks, onChange }: Props) {
  const Box = isTicked ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <Touchable
      {...marks}
      ref={ref}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isTicked}
      hitSlop={12}
      style={marks && styles.wrong}
      onPress={() => onChange(!isTicked)}
    >
      <Box width={18} height={18} fill={isTicked ? color : appColor.Black} />
    </Touchable>
  );
}

const BLUE = "#0576f0";

const styles = StyleSheet.create({
  wrong: { outlineColor: "red", outlineWidth: 1, outlineStyle: "solid", borderRadius: 3 },
});
