import { StyleSheet } from "react-native";
import { DateTimeFormat } from "../../../../config/orderConstants";
import { formatUtcInJakartaTime, getCurrentJakartaTime } from "../../../../domain/jakartaTime";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";

type Props = {
  /** The name of the pickup store, or else the e-mail address. Some members have no e-mail address. */
  emailOrStore?: string;
  isPickup: boolean;
  /** The time of the order in UTC. */
  orderedAt?: string;
  /** The text after the e-mail address. */
  note?: StringKey;
};

/** Shows where the next e-mail goes, or when the order can be collected. */
export const FinalNotifEmailView = ({ emailOrStore, isPickup, orderedAt, note = "regardInstruction" }: Props) => {
  if (!emailOrStore) return null;
  const [before, after] = isPickup
    ? [`${getString("receiveAtStore")}\n`, `\n${formatPickupTime(orderedAt)}`]
    : [`${getString("receiveAnEmailNoti")} `, ` ${getString(note)}`];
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
