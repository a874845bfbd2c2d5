import { StyleSheet } from "react-native";
import { PAYMENT_TYPE, type PaymentType } from "../../../../domain/payment/paymentMethods";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { SlideIn } from "../../../components/base/SlideIn";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { Touchable } from "../../../components/base/Touchable";

const TYPES: [PaymentType, StringKey][] = [
  [PAYMENT_TYPE.HOME_DELIVERY, "directDelivery"],
  [PAYMENT_TYPE.CLICK_AND_COLLECT, "clickncollect"],
];

type Props = { chosen: PaymentType; onChoose: (type: PaymentType) => void };

export const CheckoutTypeView = ({ chosen, onChoose }: Props) => (
  <SlideIn from="bottom" style={styles.block}>
    {TYPES.map(([type, title]) => {
      const isChosen = type === chosen;
      return (
        <Touchable
          key={type}
          accessibilityRole="radio"
          aria-checked={isChosen}
          style={[styles.button, isChosen && styles.chosen]}
          onPress={() => !isChosen && onChoose(type)}
        >
          <TextPrimary
            fontSize={appDimension.Font.Medium}
            fontWeight="600"
            color={isChosen ? appColor.White : appColor.Black}
          >
            {getString(title)}
          </TextPrimary>
        </Touchable>
      );
    })}
  </SlideIn>
);

const styles = StyleSheet.create({
  block: {
    gap: appDimension.Spacing.Small,
    padding: appDimension.Spacing.Large,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: appColor.White,
  },
  button: {
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: appColor.Black,
    borderRadius: 22,
  },
  chosen: { backgroundColor: appColor.Black },
});
