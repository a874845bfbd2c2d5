import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Heading } from "../base/Heading";
import { SlideIn } from "../base/SlideIn";
import { Touchable } from "../base/Touchable";
import { useAndroidKeyboardHeight } from "../base/useAndroidKeyboardHeight";
import { ModalLayer } from "./ModalLayer";
import { OutsideTapArea } from "./OutsideTapArea";

type Props = {
  title: string;
  onClose: () => void;
  /** Shows a close button instead of the drag handle. */
  hasCloseButton?: boolean;
  /** Only needed if the close button does more than `onClose`. */
  onPressCloseButton?: () => void;
  /** For sheets that contain a form. A tap next to the sheet or on its title would close it and lose the input. */
  ignoresOutsideTaps?: boolean;
  children: ReactNode;
};

/** A sheet at the lower edge of the screen. The sheet is open as long as it is rendered. */
export function BottomSheet(props: Props) {
  const { title, onClose, hasCloseButton, onPressCloseButton = onClose, ignoresOutsideTaps, children } = props;
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useAndroidKeyboardHeight();
  const handleOutsideTap = ignoresOutsideTaps ? undefined : onClose;
  // The close button is small, so the title also closes the sheet. A form ignores such taps, to keep its input.
  const handleTitleTap = hasCloseButton && !ignoresOutsideTaps ? onPressCloseButton : undefined;
  return (
    <ModalLayer name={title} onClose={onClose}>
      <View style={[styles.backdrop, { paddingBottom: keyboardHeight }]}>
        <OutsideTapArea onPress={handleOutsideTap} />
        <SlideIn from="bottom" style={[styles.sheet, { paddingBottom: bottom }]}>
          <Pressable accessible={false} tabIndex={-1} onPress={handleTitleTap}>
            <Touchable
              accessibilityLabel={getString("tutup")}
              style={hasCloseButton ? styles.closeButton : styles.dragHandle}
              onPress={onPressCloseButton}
            >
              {hasCloseButton ? <appImage.Icons.CancelSVG /> : <appImage.Icons.Framebar />}
            </Touchable>
            <Heading style={[styles.title, hasCloseButton && styles.besideCloseButton]}>{title}</Heading>
          </Pressable>
          {children}
        </SlideIn>
      </View>
    </ModalLayer>
  );
}

const { Spacing } = appDimension;

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: "center", backgroundColor: appColor.Backdrop },
  sheet: {
    width: "100%",
    // Otherwise, a long list would be higher than the window of a phone in landscape.
    maxHeight: "100%",
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: appColor.White,
  },
  dragHandle: { alignItems: "center", paddingVertical: Spacing.Medium },
  closeButton: {
    position: "absolute",
    top: Spacing.Small,
    right: 6,
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
  },
  title: { marginHorizontal: Spacing.Large, marginBottom: Spacing.Small },
  besideCloseButton: { marginTop: Spacing.LargeX, marginRight: 50 },
});
