/*
 * Collects the data of a card that isn't saved yet: number, expiry date, security code and, for
 * members, the wish to save it. The card is kept in the payment choice, not here: each input sends
 * a partial change to changeCard and shows what comes back. One useCardValidation result is shared
 * by the fields, so that a failed attempt to pay can find the first invalid one among them.
 */
import { StyleSheet, View } from "react-native";
import { EMPTY_CARD, formatCardNumber, formatTypedCardNumber } from "../../../../../domain/payment/cardEntry";
import { PaymentHelper } from "../../../../../domain/payment/PaymentHelper";
import type { CardEntry } from "../../../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../../../domain/payment/paymentMethods";
import { Utilities } from "../../../../../gateway/Utilities";
import { appImage } from "../../../../../theme/appImage";
import { getString } from "../../../../../theme/getString";
import { TextPrimary } from "../../../../components/base/TextPrimary";
import { Touchable } from "../../../../components/base/Touchable";
import type { PaymentChoiceState } from "../usePaymentChoice";
import { CardField } from "./CardField";
import { CardFrame } from "./CardFrame";
import { DigitInput } from "./DigitInput";
import { ExpiryDateField } from "./ExpiryDateField";
import { SecurityCodeField } from "./SecurityCodeField";
import { useCardFieldError, useCardValidation } from "./useCardValidation";

type Props = { choice: PaymentChoiceState; method: PaymentMethod };

export function NewCardForm({ choice, method }: Props) {
  // Guests don't get the checkbox for saving the card.
  const { changeCard: onChange, isMember: canSave } = choice;
  // The choice may hold no card yet; the empty card then gives the fields and the validation
  // something to read.
  const card: CardEntry = choice.card ?? EMPTY_CARD;
  // A change of payAttempts is what triggers the jump to the first invalid field, so the counter
  // must be passed on as it is.
  const validation = useCardValidation(card, method, choice.payAttempts);
  const { cardNumber = "", saveData = false } = card;
  const cardType = Utilities.getCardTypeShort(cardNumber);
  // The icon follows the card type as soon as the number reveals it. It goes into a copy for the
  // frame alone; the validation and the security code keep working with the original method.
  const methodWithCardIcon = cardType ? { ...method, icon: PaymentHelper.getCardIcon(cardType) } : method;
  const { invalidProps, errorProps } = useCardFieldError(validation, "cardNumber");
  const CheckIcon = saveData ? appImage.Icons.BlackCheck : appImage.Icons.EmptyCheck;
  return (
    <CardFrame method={methodWithCardIcon}>
      <CardField label={getString("cardNumber")} errorProps={errorProps}>
        <DigitInput
          ref={validation.inputs.cardNumber}
          accessibilityLabel={getString("cardNumber")}
          autoComplete="cc-number"
          placeholder={getString("exampleCardNumber")}
          invalidProps={invalidProps}
          value={cardNumber}
          onChangeText={(text) => onChange({ cardNumber: formatTypedCardNumber(text, cardNumber) })}
          onBlur={() => {
            // The formatter used during typing also gets the former text; here the finished number
            // is formatted on its own.
            onChange({ cardNumber: formatCardNumber(cardNumber) });
            // This is still the text from before the formatting above, which is enough, because
            // handleBlur only checks whether it is empty.
            validation.handleBlur("cardNumber", cardNumber);
          }}
        />
      </CardField>
      <View style={styles.row}>
        <ExpiryDateField
          date={card.expireDate}
          validation={validation}
          onChange={(expireDate) => onChange({ expireDate })}
        />
        <SecurityCodeField method={method} card={card} validation={validation} placeholder="CVV" onChange={onChange} />
      </View>
      {canSave && (
        <Touchable
          accessibilityRole="checkbox"
          accessibilityLabel={getString("saveCard")}
          aria-checked={saveData}
          style={styles.save}
          onPress={() => onChange({ saveData: !saveData })}
        >
          <CheckIcon width={20} />
          <TextPrimary style={styles.text}>{getString("saveCard")}</TextPrimary>
        </Touchable>
      )}
    </CardFrame>
  );
}

/**
 * The checkbox row is at least 44 high, to be easy to hit with a finger.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 24 },
  save: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44 },
  text: { flex: 1 },
});
