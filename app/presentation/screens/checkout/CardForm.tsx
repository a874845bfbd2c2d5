/*
 * Asks for the data of a payment card and shows what is wrong with it. The values live with the
 * caller: each box cleans what is typed, reports it through `onChange` and shows what comes back
 * in `card`. The form itself only remembers which boxes were left, because that decides when a
 * problem may show. A saved card gets the security code alone, a new one all boxes and, if
 * allowed, the choice to save it.
 */
import { type ComponentRef, type ReactNode, useRef, useState } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import {
  type CardChange,
  type CardProblems,
  cardProblems,
  EMPTY_CARD,
  groupedNumber,
  securityCodeLength,
  typedMonth,
  typedNumber,
  typedYear,
} from "../../../domain/payment/cardEntry";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import type { CardEntry } from "../../../domain/payment/paymentChoice";
import type { PaymentMethod } from "../../../domain/payment/paymentMethods";
import { Utilities } from "../../../gateway/Utilities";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { FieldError } from "../../components/form/FieldError";
import { CardFrame } from "./CardFrame";
import { DigitBox } from "./DigitBox";

type Props = {
  method: PaymentMethod;
  /**
   * Unset until something is entered; `EMPTY_CARD` then stands in.
   */
  card?: CardEntry;
  /** The shopper wanted to pay: whatever is missing shows. */
  isChecked: boolean;
  canSave: boolean;
  /**
   * Gets only the part that changed, for the date even just the month or just the year, so the
   * receiver must merge it into the card it holds.
   */
  onChange: (change: CardChange) => void;
};

/** The data of a card: all of a new one, of a saved one the security code. They stay with the checkout's screen. */
export function CardForm({ method, card = EMPTY_CARD, isChecked, canSave, onChange }: Props) {
  // Boxes that lost the focus at least once. They are never unmarked, so a problem that comes back
  // later shows while typing.
  const [isLeft, setLeft] = useState<Partial<Record<keyof CardProblems, boolean>>>({});
  // Lets the submit key of the month move on to the year, and that of the year to the security
  // code.
  const year = useRef<ComponentRef<typeof TextInput>>(null);
  const code = useRef<ComponentRef<typeof TextInput>>(null);
  const isSaved = method.additionalData?.savedCard === true;
  // A missing `saveData` counts as unticked, so the first tap on the checkbox reports `true`.
  const { cardNumber = "", expireDate = EMPTY_CARD.expireDate, cvv = "", saveData } = card;

  const leave = (box: keyof CardProblems) => setLeft({ ...isLeft, [box]: true });
  // Worked out afresh on each render, so a problem disappears as soon as the card that comes back
  // no longer has it.
  const problems = cardProblems(card, method);
  // A box that was left empty stays quiet until the shopper wants to pay. The date goes by its
  // year: going from the month to the year must not raise a complaint about a date that is only
  // half entered.
  const isShown = { cardNumber: cardNumber !== "", expireDate: expireDate.year !== "", cvv: cvv !== "" };
  // After typing a year of "2" and leaving the box, both conditions hold and a problem with the
  // date shows. If the box is left empty, it shows only once `isChecked` is true.
  const problemAt = (box: keyof CardProblems) =>
    isChecked || (isLeft[box] && isShown[box]) ? problems[box] : undefined;

  // Built once for both layouts below. Anything but digits is dropped, so "12a" is reported as
  // "12"; the length limit depends on the card and the method.
  const securityCode = (
    <Part label="CVV" problem={problemAt("cvv")}>
      <DigitBox
        ref={code}
        accessibilityLabel="CVV"
        autoComplete="cc-csc"
        secureTextEntry
        placeholder={isSaved ? "***" : "CVV"}
        maxLength={securityCodeLength(card, method)}
        isWrong={problemAt("cvv") !== undefined}
        value={cvv}
        onChangeText={(text) => onChange({ cvv: text.replace(/\D/g, "") })}
        onBlur={() => leave("cvv")}
      />
    </Part>
  );
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (isSaved) return <CardFrame method={method}>{securityCode}</CardFrame>;

  // Once the number reveals a type, its icon replaces that of the method. The copy leaves the
  // `method` object of the caller untouched.
  const type = Utilities.getCardTypeShort(cardNumber);
  return (
    <CardFrame method={type ? { ...method, icon: PaymentHelper.getCardIcon(type) } : method}>
      <Part label={getString("cardNumber")} problem={problemAt("cardNumber")}>
        <DigitBox
          accessibilityLabel={getString("cardNumber")}
          autoComplete="cc-number"
          placeholder="Contoh: 1234 5678 9012 3456"
          isWrong={problemAt("cardNumber") !== undefined}
          value={cardNumber}
          onChangeText={(text) => onChange({ cardNumber: typedNumber(text, cardNumber) })}
          onBlur={() => {
            // The number is grouped only on leaving the box; while typing, `typedNumber` compares
            // the text with the previous value.
            onChange({ cardNumber: groupedNumber(cardNumber) });
            leave("cardNumber");
          }}
        />
      </Part>
      <View style={styles.row}>
        <Part label={getString("periodValidate")} problem={problemAt("expireDate")}>
          <View style={styles.date}>
            <DigitBox
              accessibilityLabel="Bulan"
              autoComplete="cc-exp-month"
              placeholder="mm"
              isWrong={problemAt("expireDate") !== undefined}
              style={styles.short}
              value={expireDate.month}
              onChangeText={(text) => onChange({ expireDate: { month: typedMonth(text) } })}
              onBlur={() =>
                expireDate.month.length === 1 && onChange({ expireDate: { month: `0${expireDate.month}` } })
              }
              onSubmitEditing={() => year.current?.focus()}
            />
            <TextPrimary>{BETWEEN}</TextPrimary>
            <DigitBox
              ref={year}
              accessibilityLabel="Tahun"
              autoComplete="cc-exp-year"
              placeholder="yy"
              isWrong={problemAt("expireDate") !== undefined}
              style={styles.short}
              value={expireDate.year}
              onChangeText={(text) => onChange({ expireDate: { year: typedYear(text) } })}
              onBlur={() => leave("expireDate")}
              onSubmitEditing={() => code.current?.focus()}
            />
          </View>
        </Part>
        {securityCode}
      </View>
      {canSave && (
        <Touchable
          accessibilityRole="checkbox"
          accessibilityLabel={getString("saveCard")}
          aria-checked={saveData === true}
          style={styles.save}
          onPress={() => onChange({ saveData: !saveData })}
        >
          {saveData ? <appImage.Icons.BlackCheck width={20} /> : <appImage.Icons.EmptyCheck width={20} />}
          <TextPrimary style={styles.part}>{getString("saveCard")}</TextPrimary>
        </Touchable>
      )}
    </CardFrame>
  );
}

/**
 * Declared after the component that uses it, which works because it is read only when rendering.
 */
const BETWEEN = "/";

type PartProps = { label: string; problem?: string; children: ReactNode };

/**
 * Both the label and the error belong to the box between them. For the date, that is one error for
 * two boxes.
 */
const Part = ({ label, problem, children }: PartProps) => (
  <View style={styles.part}>
    <TextPrimary fontWeight="600">{label}</TextPrimary>
    {children}
    <FieldError text={problem} />
  </View>
);

/**
 * `part` lets the date and the security code share the row equally, and `minWidth: 0` allows the
 * two short date boxes to shrink within their half.
 */
const styles = StyleSheet.create({
  part: { flex: 1 },
  row: { flexDirection: "row", gap: 24 },
  date: { flexDirection: "row", alignItems: "center", gap: 8 },
  short: { flex: 1, minWidth: 0, textAlign: "center" },
  save: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44 },
});
