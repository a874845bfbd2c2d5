import { StyleSheet } from "react-native";
import { DateTimeFormat } from "../../../../config/orderConstants";
import { formatUtcInJakartaTime, getCurrentJakartaTime } from "../../../../domain/jakartaTime";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";

type Props = {
  /** The name of the store where the order is collected, or else the e-mail address, which some members don't have. */
  emailOrStore?: string;
  isPickup: boolean;
  /** In UTC. */
  orderedAt?: string;
  /** The end of the sentence about the e-mail. */
  note?: StringKey;
};

/** Says where the next e-mail goes, or when the order can be collected. */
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

/** Says "tomorrow" only on the day of the order. Later the text contains the date. */
function formatPickupTime(orderedAt?: string): string {
  const today = getCurrentJakartaTime().format(FullYearMonthDate);
  const isFromToday = formatUtcInJakartaTime(orderedAt, FullYearMonthDate) === today;
  if (isFromToday || !orderedAt) return getString("receiveTime");
  const dayAfterOrder = formatUtcInJakartaTime(orderedAt, `dddd, ${DateOrder}`, 1);
  return getString("receiveTimeOn", { day: dayAfterOrder });
}

const { DateOrder, FullYearMonthDate } = DateTimeFormat;

const styles = StyleSheet.create({ text: { textAlign: "center", lineHeight: 18 } });
