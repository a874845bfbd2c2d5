/*
 * Renders month and year as two inputs that share one label and one error. Typed text is formatted
 * and handed up through onChange, so the date itself lives with the caller. A single month digit
 * is padded when its box is left, so "9" becomes "09". The submit key leads from month to year,
 * and then to whichever box is registered as "cvv".
 */
import { type ComponentRef, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import {
  EMPTY_CARD,
  type ExpireDate,
  formatTypedMonth,
  formatTypedYear,
} from "../../../../../domain/payment/cardEntry";
import { getString } from "../../../../../theme/getString";
import { TextPrimary } from "../../../../components/base/TextPrimary";
import { useFieldError } from "../../../../components/form/useFieldError";
import { CardPart } from "./CardPart";
import { DigitBox } from "./DigitBox";
import type { CardCheck } from "./useCardCheck";

/**
 * A change holds only the month or only the year, so the receiver must merge it into the date it
 * has, or the other half is lost.
 */
type Props = { date?: ExpireDate; check: CardCheck; onChange: (change: Partial<ExpireDate>) => void };

/** Until when a card is valid, as it stands on it. */
export function ExpiryBoxes({ date: { month, year } = EMPTY_CARD.expireDate, check, onChange }: Props) {
  // The check knows just the month box under "expireDate", so the step from month to year needs a
  // ref of its own.
  const yearBox = useRef<ComponentRef<typeof TextInput>>(null);
  // The pair from problemAt, the problem and whether to announce it, fills the two parameters of
  // useFieldError.
  const { invalidProps, errorProps } = useFieldError(...check.problemAt("expireDate"));
  // Both boxes are marked together, because the error belongs to the date as a whole.
  const look = { marks: invalidProps, style: styles.box };
  return (
    <CardPart label={getString("periodValidate")} error={errorProps}>
      <View style={styles.boxes}>
        <DigitBox
          {...look}
          ref={check.refOf("expireDate")}
          accessibilityLabel={getString("month")}
          autoComplete="cc-exp-month"
          placeholder="mm"
          value={month}
          onChangeText={(text) => onChange({ month: formatTypedMonth(text) })}
          onBlur={() => month.length === 1 && onChange({ month: month.padStart(2, "0") })}
          onSubmitEditing={() => yearBox.current?.focus()}
        />
        <TextPrimary>/</TextPrimary>
        <DigitBox
          {...look}
          ref={yearBox}
          accessibilityLabel={getString("year")}
          autoComplete="cc-exp-year"
          placeholder="yy"
          value={year}
          onChangeText={(text) => onChange({ year: formatTypedYear(text) })}
          onBlur={() => check.leave("expireDate", year)}
          onSubmitEditing={() => check.focus("cvv")}
        />
      </View>
    </CardPart>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: "row", alignItems: "center", gap: 8 },
  box: { flex: 1, minWidth: 0, textAlign: "center" },
});
