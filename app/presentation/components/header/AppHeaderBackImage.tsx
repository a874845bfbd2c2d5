import { StyleSheet } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { useDebouncedCallback } from "../base/useDebouncedCallback";

/** The button reacts this long after the last tap, so that two quick taps count as one. */
export const HEADER_DEBOUNCE_MS = 300;

export const BACK_BUTTON_SIZE = 34;

type Props = { disable?: boolean; onPress?: () => void };

export function AppHeaderBackImage({ disable = false, onPress = NavigationController.goBack }: Props) {
  const goBack = useDebouncedCallback(() => !disable && onPress(), HEADER_DEBOUNCE_MS);
  return (
    <Touchable
      accessibilityLabel={getString("back")}
      aria-disabled={disable}
      style={styles.area}
      hitSlop={7}
      onPress={goBack}
    >
      <appImage.Icons.ChevronLeftSVG width={10} height={20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { width: BACK_BUTTON_SIZE, height: BACK_BUTTON_SIZE, alignItems: "center", justifyContent: "center" },
});
