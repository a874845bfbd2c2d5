/*
 * Draws the bordered box that holds a card form: a head row with the method's icon and title and a
 * note on security, then the caller's inputs. Icon and title are read from the method, so a caller
 * changes the icon by passing a changed copy, as NewCardForm does.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import { appColor } from "../../../../../theme/appColor";
import { appDimension } from "../../../../../theme/appDimension";
import { appImage } from "../../../../../theme/appImage";
import { getString } from "../../../../../theme/getString";
import { TextPrimary } from "../../../../components/base/TextPrimary";
import { useIsNarrowWindow } from "../../../../components/base/windowSize";
import { MethodIcon } from "../MethodIcon";

type Props = { method: PaymentMethod; children: ReactNode };

/**
 * The window hook stands first in its condition, so it runs on each render as React requires.
 * Another condition put before it with && could skip the call.
 */
export const CardFrame = ({ method, children }: Props) => (
  <View style={styles.frame}>
    <View style={styles.head}>
      <MethodIcon method={method} />
      <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" style={styles.title}>
        {method.title}
      </TextPrimary>
      {/* Hide this text in narrow windows, where the number of a saved card needs the space. */}
      {!useIsNarrowWindow() && <TextPrimary style={styles.mark}>{getString("securePayment")}</TextPrimary>}
      <appImage.Icons.SecureIconSVG />
    </View>
    {children}
  </View>
);

/**
 * The title takes up the spare width, which pushes the note and the icon to the right edge.
 */
const styles = StyleSheet.create({
  frame: { gap: 16, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: appColor.Hex.HexD4D5D9 },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flex: 1 },
  mark: { fontSize: appDimension.Font.Mini, fontWeight: "600", textAlign: "right", color: appColor.Hex.Hex717272 },
});
