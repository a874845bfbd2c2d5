/*
 * Draws a controlled tick box: a press only reports the opposite of `isChecked`, and the picture
 * changes once the parent passes the new value back.
 */
import { appColor } from "../../../theme/appColor";
import { appImage } from "../../../theme/appImage";
import { Touchable, type TouchableProps } from "../base/Touchable";
import type { InvalidFieldProps } from "./useFieldError";

type Props = {
  ref?: TouchableProps["ref"];
  label: string;
  isChecked: boolean;
  color?: string;
  invalidProps?: InvalidFieldProps;
  onChange: (isChecked: boolean) => void;
};

/** Only the box, without a visible label. */
export function Checkbox(props: Props) {
  // A given `color` replaces both defaults, the checked and the unchecked one. With
  // `invalidProps`, the box is red whatever the color.
  const { ref, label, isChecked, color = isChecked ? BLUE : appColor.Black, invalidProps, onChange } = props;
  const Box = isChecked ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <Touchable
      {...invalidProps}
      ref={ref}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isChecked}
      hitSlop={12}
      onPress={() => onChange(!isChecked)}
    >
      <Box width={18} height={18} color={invalidProps ? "red" : color} />
    </Touchable>
  );
}

const BLUE = "#0576f0";
