import { StyleSheet } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { TextPrimary } from "./TextPrimary";
import { Touchable, type TouchableProps } from "./Touchable";

type Props = TouchableProps & {
  title: string;
  isChosen: boolean;
  /** Set this if a second tap clears the choice. Screen readers then announce a toggle button. */
  isToggle?: boolean;
};

export const Chip = ({ title, isChosen, isToggle = false, style, ...rest }: Props) => (
  <Touchable
    accessibilityState={{ selected: isChosen }}
    {...(isToggle ? { "aria-pressed": isChosen } : { "aria-current": isChosen })}
    hitSlop={{ top: 7, bottom: 7 }}
    {...rest}
    style={[styles.chip, isChosen && styles.chosen, style]}
  >
    <TextPrimary fontWeight="600" color={isChosen ? appColor.White : appColor.Black}>
      {title}
    </TextPrimary>
  </Touchable>
);

const styles = StyleSheet.create({
  chip: {
    minHeight: 31,
    justifyContent: "center",
    paddingHorizontal: appDimension.Spacing.Large,
    borderWidth: 1,
    borderColor: appColor.Black,
    backgroundColor: appColor.White,
  },
  chosen: { backgroundColor: appColor.Black },
});
