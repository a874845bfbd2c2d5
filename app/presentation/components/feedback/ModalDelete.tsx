/*
 * Asks the shopper to confirm or cancel an action, on a card in the middle of a dimmed window. The
 * component keeps no state: the parent opens and closes it through `isVisible`, the confirm button
 * calls `onAction`, and the other ways out end in `onDismiss`. The button titles are worked out
 * before anything is rendered, because the button width and, without other texts, the name of the
 * layer come from them. While the action runs, a spinner covers the confirm title and the second
 * button changes its text.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { fontScale } from "../../../platform/fontScale";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Heading } from "../base/Heading";
import { TextPrimary } from "../base/TextPrimary";
import { Touchable, type TouchableProps } from "../base/Touchable";
import { ModalLayer } from "./ModalLayer";

type Props = {
  isVisible: boolean;
  /**
   * The first text that is set, in the order `headerTitle`, `contentTitle`, confirm title, also
   * becomes the name of the layer.
   */
  headerTitle?: string;
  contentTitle?: string;
  confirmText?: string;
  cancelText?: string;
  /**
   * Called by the confirm button, which doesn't close the dialog. The parent has to set
   * `isVisible` to false itself, either at once or after the action has succeeded.
   */
  onAction: () => void;
  /** The action is in progress. Only for dialogs that stay open until the action has succeeded. */
  isBusy?: boolean;
  /** Called when the shopper goes back or taps anywhere except the confirm button. Must set `isVisible` to false. */
  onDismiss: () => void;
  /**
   * Replaces `confirmText` and `cancelText` by fixed titles that keep their case, and leaves the
   * cancel button without its black fill.
   */
  addressBookListing?: boolean;
};

export function ModalDelete(props: Props) {
  const { isVisible, isBusy, addressBookListing, headerTitle, contentTitle, onAction, onDismiss } = props;
  const { confirmTitle, cancelTitle } = getButtonTitles(props);
  // Both buttons get the width of the longer title, so that they always have the same size.
  const maxTitleLength = Math.max(confirmTitle.length, cancelTitle.length);
  // An estimate, because the text isn't measured. "HAPUS" and "BATALKAN" have 5 and 8 letters, so
  // at a font scale of 1 both buttons get 8 * 9.5 = 76 plus the padding on both sides. The "close"
  // title of a busy dialog isn't part of the calculation, so the buttons don't change their width
  // when the action starts.
  const buttonWidth = maxTitleLength * AVERAGE_CAPITAL_WIDTH * fontScale + 2 * PADDING;
  // `isBusy` blocks none of the ways to dismiss the dialog, so the parent must expect `onDismiss`
  // while the action is still running.
  return (
    <ModalLayer
      name={headerTitle ?? contentTitle ?? confirmTitle}
      isOpen={isVisible}
      animationType="none"
      onClose={onDismiss}
    >
      <Pressable style={styles.backdrop} tabIndex={-1} accessible={false} onPress={onDismiss}>
        <View style={styles.card}>
          <Touchable accessibilityLabel={getString("tutup")} style={styles.close} hitSlop={12} onPress={onDismiss}>
            <appImage.Icons.CartNavigationIconSVG />
          </Touchable>
          {headerTitle && <Heading style={styles.title}>{headerTitle}</Heading>}
          {contentTitle && <TextPrimary style={styles.content}>{contentTitle}</TextPrimary>}
          <View style={styles.buttons}>
            <DialogButton
              title={confirmTitle}
              width={buttonWidth}
              ignoresStrayTaps
              onPress={onAction}
              isBusy={isBusy}
            />
            <DialogButton
              // An action that is in progress can't be cancelled, so the button then says "close".
              title={isBusy ? getString("tutup").toUpperCase() : cancelTitle}
              width={buttonWidth}
              onPress={onDismiss}
              isFilled={!addressBookListing}
            />
          </View>
        </View>
      </Pressable>
    </ModalLayer>
  );
}

/**
 * `??` only replaces a missing text, so an empty string from the parent would stay an empty title.
 */
function getButtonTitles({ addressBookListing, confirmText, cancelText }: Props) {
  if (addressBookListing) return { confirmTitle: getString("delete"), cancelTitle: getString("cancel") };
  return {
    confirmTitle: (confirmText ?? getString("delete")).toUpperCase(),
    // Despite its key, the text "cancelDownload" only says "cancel".
    cancelTitle: (cancelText ?? getString("cancelDownload")).toUpperCase(),
  };
}

type ButtonProps = Pick<TouchableProps, "ignoresStrayTaps"> & {
  title: string;
  width: number;
  onPress: () => void;
  isFilled?: boolean;
  isBusy?: boolean;
};

/**
 * The title of a busy button becomes transparent instead of being removed, so it still gives the
 * button its size below the spinner. The spinner is black and needs an unfilled button: only the
 * confirm button gets `isBusy`, and that one is never filled.
 */
const DialogButton = ({ title, width, onPress, isFilled = false, isBusy = false, ...rest }: ButtonProps) => (
  <Touchable
    {...rest}
    accessibilityLabel={title}
    aria-busy={isBusy}
    style={[styles.button, { flexBasis: width }, isFilled && styles.filled]}
    onPress={onPress}
  >
    <TextPrimary
      fontSize={appDimension.Font.Medium}
      fontWeight="600"
      color={isFilled ? appColor.White : appColor.Black}
      textAlign="center"
      style={isBusy && styles.invisible}
    >
      {title}
    </TextPrimary>
    {isBusy && <ActivityIndicator aria-hidden color={appColor.Black} style={StyleSheet.absoluteFill} />}
  </Touchable>
);

/**
 * Belongs to the font size and weight of the title in `DialogButton`. If those change, this number
 * has to change too.
 */
const AVERAGE_CAPITAL_WIDTH = 9.5;
/**
 * Used for both the calculated width and the style of the button, so that the two can't drift
 * apart.
 */
const PADDING = appDimension.Spacing.Medium;

/**
 * The width of a button is only its `flexBasis`: both grow equally to fill the row, and if they
 * don't fit side by side, the second one wraps below the first. `close` lies outside the layout,
 * so `title` needs its right margin to stay clear of the icon.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: appColor.Backdrop },
  card: {
    alignSelf: "stretch",
    marginHorizontal: 45,
    padding: appDimension.Spacing.LargeXX,
    borderRadius: 30,
    borderWidth: 1,
    borderColor: appColor.Hex.HexEDEDED,
    backgroundColor: appColor.White,
  },
  close: { position: "absolute", top: 18, right: 18 },
  title: { marginRight: appDimension.Spacing.LargeXX, marginBottom: appDimension.Spacing.Small },
  content: { fontSize: appDimension.Font.SmallX, lineHeight: 20, color: appColor.Hex.Hex535353 },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: appDimension.Spacing.Medium,
    marginTop: appDimension.Spacing.LargeXX,
  },
  button: {
    flexGrow: 1,
    maxWidth: "100%",
    minHeight: 40,
    paddingHorizontal: PADDING,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: appColor.Black,
    alignItems: "center",
    justifyContent: "center",
  },
  filled: { backgroundColor: appColor.Black },
  invisible: { opacity: 0 },
});
