import { StyleSheet } from "react-native";
import { NavigationController } from "../../../routing/NavigationController";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Touchable } from "../base/Touchable";
import { useDebouncedCallback } from "../base/useDebouncedCallback";
import { HEADER_DEBOUNCE_MS } from "./AppHeaderBackImage";

export function AppHeaderDrawerCloseIcon() {
  const close = useDebouncedCallback(NavigationController.goBack, HEADER_DEBOUNCE_MS);
  return (
    <Touchable accessibilityLabel={getString("tutup")} style={styles.area} hitSlop={10} onPress={close}>
      <appImage.Icons.DrawerClose width={24} height={24} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: {
    width: 28,
    height: 28,
    marginRight: appDimension.Spacing.Large,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.White,
  },
});
