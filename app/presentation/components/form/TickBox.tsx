import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { Touchable, type TouchableProps } from "../base/Touchable";
import type { FieldMarks } from "./useFieldError";

type Props = {
  ref?: TouchableProps["ref"];
  /** What a screen reader says of the box. */
  label: string;
  isTicked: boolean;
  /** Of its frame; a ticked box is filled with it. */
  color?: string;
  /** Given when it is wrong. */
  marks?: FieldMarks;
  onChange: (isTicked: boolean) => void;
};

/** The box alone; what it is about stands beside it. */
export function TickBox(props: Props) {
  const { ref, label, isTicked, color = isTicked ? BLUE : appColor.Black, marks, onChange } = props;
  const Box = isTicked ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <Touchable
      {...marks}
      ref={ref}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isTicked}
      hitSlop={12}
      onPress={() => onChange(!isTicked)}
    >
      <Box width={18} height={18} fill={marks ? "red" : color} />
    </Touchable>
  );
}

const BLUE = "#0576f0";
