import { StyleSheet, View } from "react-native";
import { isLinkableWallet } from "../../../../domain/payment/paymentMethodDetails";
import type { PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { Touchable } from "../../../components/base/Touchable";
import { MethodIcon } from "./MethodIcon";
import { buildPaymentMethodNotes, type UnavailableReason } from "./methodRules";

type Props = {
  method: PaymentMethod;
  unavailableReason?: UnavailableReason;
  isChosen: boolean;
  onChoose: () => void;
  onLink: () => void;
};

export function MethodOption({ method, unavailableReason, isChosen, onChoose, onLink }: Props) {
  const { title, notify, additionalData } = method;
  const notes = buildPaymentMethodNotes(method, unavailableReason);
  const isLinkKnown = unavailableReason !== "balanceLoading" && unavailableReason !== "walletsNotLoaded";
  const canLink = isLinkableWallet(method) && !method.active && isLinkKnown;
  const badge = isLinkableWallet(method) ? undefined : notify;
  // Replace the asterisks of a saved card's number, because a screen reader would read out each of them.
  const spokenTitle = title.replace(/^[* ]+/, `${getString("cardNumber")} `);
  // Don't dim the notes, because they explain why the method is unavailable.
  const dimmedStyle = unavailableReason && styles.dimmed;
  const Mark = isChosen ? appImage.Icons.RadioCheck : appImage.Icons.RadioEmpty;
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole="radio"
        accessibilityLabel={[spokenTitle, badge, ...notes].filter(Boolean).join(", ")}
        aria-checked={isChosen}
        disabled={unavailableReason !== undefined}
        style={styles.method}
        onPress={onChoose}
      >
        <View style={dimmedStyle}>
          <MethodIcon method={method} />
        </View>
        <View style={styles.texts}>
          <View style={[styles.title, dimmedStyle]}>
            <TextPrimary
              fontSize={appDimension.Font.Medium}
              fontWeight="600"
              letterSpacing={additionalData?.savedCard ? 2 : undefined}
              numberOfLines={3}
            >
              {title}
            </TextPrimary>
            {Boolean(badge) && (
              <TextPrimary numberOfLines={3} style={styles.badge}>
                {badge}
              </TextPrimary>
            )}
          </View>
          {notes.map((note) => (
            <TextPrimary key={note} color={appColor.Hex.Hex686868}>
              {note}
            </TextPrimary>
          ))}
        </View>
        {!unavailableReason && <Mark />}
      </Touchable>
      {canLink && (
        <Touchable accessibilityLabel={`${getString("connect")} ${title}`} style={styles.link} onPress={onLink}>
          <TextPrimary fontWeight="600" color={appColor.Hex.HexDA0300}>
            {getString("connect")}
          </TextPrimary>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  method: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12, minHeight: 60, paddingVertical: 8 },
  dimmed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: "hidden",
    fontSize: appDimension.Font.TinyX,
    backgroundColor: appColor.Hex.HexFFEBCA,
  },
  link: {
    minHeight: 36,
    justifyContent: "center",
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: appColor.Hex.HexFDE6EA,
  },
});
