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
  pickup?: { storeName?: string; orderedAt?: string };
};

/** Shows which address will receive the next e-mail, or where and when the shopper can collect the order. */
export const FinalNotifEmailView = ({ email, textAfterEmail = "regardInstruction", pickup }: Props) => {
  const emailOrStore = pickup ? pickup.storeName : email;
  if (!emailOrStore) return null;
  const [before, after] = pickup
    ? [`${getString("receiveAtStore")}\n`, `\n${formatPickupTime(pickup.orderedAt)}`]
    : [`${getString("receiveAnEmailNoti")} `, ` ${getString(textAfterEmail)}`];
  const highlightedText = `${emailOrStore},`;
  return (
    <TextPrimary style={styles.text}>
      {before}
      <TextPrimary fontWeight="600">{highlightedText}</TextPrimary>
      {after}
    </TextPrimary>
  );
};

/** The text contains "tomorrow" on the day of the order. Later it contains the date of the pickup. */
function formatPickupTime(orderedAt?: string): string {
  const today = getCurrentJakartaTime().format(FullYearMonthDate);
  const isFromToday = formatUtcInJakartaTime(orderedAt, FullYearMonthDate) === today;
  if (isFromToday || !orderedAt) return getString("receiveTime");
  const dayAfterOrder = formatUtcInJakartaTime(orderedAt, `dddd, ${DateOrder}`, { daysLater: 1 });
  return getString("receiveTimeOn", { day: dayAfterOrder });
}

const { DateOrder, FullYearMonthDate } = DateTimeFormat;

const styles = StyleSheet.create({ text: { textAlign: "center", lineHeight: 18 } });
