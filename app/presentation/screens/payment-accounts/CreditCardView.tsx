import { StyleSheet, View } from "react-native";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import type { SavedCard } from "../../../domain/payment/paymentRecords";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";

type Props = { card: SavedCard; onPressDeleteItem: (publicHash: string) => void };

const { Customer, Icons } = appImage;

const AMEX_OR_UNKNOWN_DESIGN = { picture: Customer.CardAmex, icon: Icons.AmexIcon };
const CARD_DESIGNS = new Map([
  ["VI", { picture: Customer.CardVisa, icon: Icons.VisaIcon }],
  ["MC", { picture: Customer.CardMastercard, icon: Icons.MasterCardIcon }],
  ["JCB", { picture: Customer.CardJcb, icon: Icons.jcbSVG }],
]);

export function CreditCardView({ card, onPressDeleteItem }: Props) {
  const { type = "", maskedCC = "", expirationDate } = PaymentHelper.parseCardDetails(card);
  const { picture, icon: Brand } = CARD_DESIGNS.get(type) ?? AMEX_OR_UNKNOWN_DESIGN;
  const number = PaymentHelper.formatNumberCard(maskedCC);
  return (
    <View style={styles.row}>
      <View style={styles.face}>
        <ImageRenderer source={picture} style={styles.picture} resizeMode="cover" />
        <View>
          <Brand />
        </View>
        <TextPrimary color={appColor.White} style={styles.number} numberOfLines={1} adjustsFontSizeToFit>
          {number}
        </TextPrimary>
        {expirationDate && (
          <View>
            <TextPrimary fontSize={appDimension.Font.Mini} color={appColor.White}>
              {getString("expiryDate")}
            </TextPrimary>
            <TextPrimary fontWeight="700" color={appColor.White}>
              {PaymentHelper.formatExpiryDate(expirationDate)}
            </TextPrimary>
          </View>
        )}
      </View>
      <Touchable
        accessibilityLabel={`${getString("removeCredit")} ${maskedCC}`}
        style={styles.delete}
        hitSlop={8}
        onPress={() => onPressDeleteItem(card.public_hash)}
      >
        <Icons.DeleteSVG />
      </Touchable>
    </View>
  );
}

const { Medium, Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: Medium,
    padding: Medium,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: appColor.Hex.HexE5E5E5,
    backgroundColor: appColor.White,
    boxShadow: "0 1px 4px rgba(0, 0, 0, 0.1)",
  },
  face: {
    flex: 1,
    maxWidth: 300,
    aspectRatio: 300 / 180,
    justifyContent: "space-between",
    padding: Large,
    borderRadius: 12,
    overflow: "hidden",
  },
  // `auto` instead of 100 %, because phones subtract the parent's padding from 100 %.
  picture: { ...StyleSheet.absoluteFill, width: "auto", height: "auto" },
  number: { fontSize: appDimension.Font.Large, letterSpacing: 1 },
  delete: { marginLeft: "auto", width: 32, height: 44, alignItems: "center", justifyContent: "center" },
});
