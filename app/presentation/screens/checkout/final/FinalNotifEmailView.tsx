import { StyleSheet } from "react-native";
import { DateTimeFormat } from "../../../../config/orderConstants";
import { formatUtcInJakartaTime, getCurrentJakartaTime } from "../../../../domain/jakartaTime";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";

type Props = {
  /** Some members have no e-mail address. */
  email?: string;
  textAfterEmail?: StringKey;
  /** Only set if the order is collected in a store. `orderedAt` is the time of the order in UTC. */
  pickup?: { storeName?: string; pickupTime?: string; orderedAt?: string };
};

/** Shows where and when the shopper can collect the order. For a delivery, shows who will receive the next e-mail. */
export function FinalNotifEmailView({ email, textAfterEmail = "regardInstruction", pickup }: Props) {
  if (pickup) {
    const day = formatPickupDay(pickup.orderedAt);
    const time = pickup.pickupTime ? getString("receiveTime", { day, time: pickup.pickupTime }) : day;
    return <Note before={`${getString("receiveAtStore")}\n`} bold={pickup.storeName} after={`\n${time}`} />;
  }
  return <Note before={`${getString("receiveAnEmailNoti")} `} bold={email} after={` ${getString(textAfterEmail)}`} />;
}

/** In "You will receive an e-mail at ani@contoh.id, with instructions", the address is bold. */
function Note({ before, bold, after }: { before: string; bold?: string; after: string }) {
  if (!bold) return null;
  const boldText = `${bold},`;
  return (
    <TextPrimary style={styles.text}>
      {before}
      <TextPrimary fontWeight="600">{boldText}</TextPrimary>
      {after}
    </TextPrimary>
  );
}

/** Returns "tomorrow" on the day of the order, and later the date of the pickup. */
function formatPickupDay(orderedAt?: string): string {
  const today = getCurrentJakartaTime().format(FullYearMonthDate);
  const isFromToday = formatUtcInJakartaTime(orderedAt, FullYearMonthDate) === today;
  if (isFromToday || !orderedAt) return getString("tomorrow");
  return formatUtcInJakartaTime(orderedAt, `dddd, ${DateOrder}`, { daysLater: 1 });
}

const { DateOrder, FullYearMonthDate } = DateTimeFormat;

const styles = StyleSheet.create({ text: { textAlign: "center", lineHeight: 18 } });
