/*
 * Draws one address with its icons and a footer. The card has no state and sends nothing itself;
 * taps go to the handlers from the props, and without an optional handler the matching part
 * becomes plain content or disappears. The text, the icons and the footer are siblings and not
 * nested, so a tap on the pencil edits the address without also picking it.
 */
import { StyleSheet, View } from "react-native";
import { formatAddressLines, getAddressLabel } from "../../../domain/member/address";
import type { Address, CountryCode } from "../../../domain/member/memberRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { getCardButtonLabelProps } from "../../components/base/getCardButtonLabelProps";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = {
  address: Address;
  /**
   * May be undefined, for example until the list of countries is loaded.
   */
  countries?: readonly CountryCode[];
  /** Whether the screen that opened the address book currently uses this address. */
  isInUse: boolean;
  onEdit: () => void;
  /**
   * Without it, the delete icon isn't drawn and the label gets more room.
   */
  onDelete?: () => void;
  /**
   * Without it, the text is a plain view that can't be tapped.
   */
  onPick?: () => void;
  /** A status such as "main address", or an action such as "use this address". */
  footer: { title: string; color?: string; onPress?: () => void };
};

export function AddressCard({ address, countries, isInUse, onEdit, onDelete, onPick, footer }: Props) {
  // Also used in the accessibility labels, so that a screen reader can tell the buttons of several
  // cards apart.
  const label = getAddressLabel(address);
  const lines = formatAddressLines(address, countries, getString("selectSubDistrict"));
  // The label's right margin matches the icons that lie over it: 44 for the pencil alone, and 88
  // if the delete icon is there too.
  const text = (
    <>
      <TextPrimary
        fontSize={appDimension.Font.Medium}
        fontWeight="600"
        marginBottom={4}
        style={{ marginRight: onDelete ? 2 * ICON_SIZE : ICON_SIZE }}
      >
        {label}
      </TextPrimary>
      <TextPrimary>{lines.join("\n")}</TextPrimary>
    </>
  );
  // Shared by both forms of the footer, the button and the plain status.
  const footerTitle = (
    <TextPrimary fontWeight="700" color={footer.color}>
      {footer.title}
    </TextPrimary>
  );
  // Keep the icons after the text. React Native draws later siblings on top, so in the area where
  // they overlap, a tap reaches the icon and not the text behind it.
  return (
    <View style={[styles.card, isInUse && styles.inUse]}>
      {onPick ? (
        <Touchable style={styles.text} ignoresStrayTaps onPress={onPick}>
          {text}
        </Touchable>
      ) : (
        <View style={styles.text}>{text}</View>
      )}
      <View style={styles.icons}>
        <Touchable accessibilityLabel={getString("changeOf", { name: label })} style={styles.icon} onPress={onEdit}>
          <appImage.Icons.PencilLine />
        </Touchable>
        {onDelete && (
          <Touchable accessibilityLabel={`${getString("delete")} ${label}`} style={styles.icon} onPress={onDelete}>
            <appImage.Icons.DeleteSVG />
          </Touchable>
        )}
      </View>
      {footer.onPress ? (
        <Touchable
          {...getCardButtonLabelProps(footer.title, label)}
          style={styles.strip}
          ignoresStrayTaps
          onPress={footer.onPress}
        >
          {footerTitle}
        </Touchable>
      ) : (
        <View style={styles.strip}>{footerTitle}</View>
      )}
    </View>
  );
}

/**
 * Sets the width of an icon button and the label's margin, so the two stay in step. The component
 * can use it although it is defined further down, because it renders only after the module has
 * been loaded.
 */
const ICON_SIZE = 44;

const styles = StyleSheet.create({
  card: {
    marginTop: appDimension.Spacing.Large,
    marginHorizontal: appDimension.Spacing.Large,
    borderWidth: 1,
    borderColor: appColor.Hex.HexD4D5D9,
    borderRadius: 8,
  },
  inUse: { borderColor: appColor.Black },
  text: { padding: appDimension.Spacing.Large, gap: 2 },
  // The icons overlay the text. Only the label leaves room for them, so that the address lines can use the whole width.
  icons: { position: "absolute", top: 0, right: 0, flexDirection: "row" },
  icon: { width: ICON_SIZE, height: 48, alignItems: "center", justifyContent: "center" },
  strip: {
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    borderTopWidth: 1,
    borderTopColor: appColor.Hex.HexF3F3F3,
  },
});
