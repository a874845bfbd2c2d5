import { StyleSheet } from "react-native";
import { DateTimeFormat } from "../../../../config/orderConstants";
import { formatUtcInJakartaTime, getCurrentJakartaTime } from "../../../../domain/jakartaTime";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";

type Props = {
  /** The e-mail address, which not every member has, or the store where the order is collected. */
  emailOrStore?: string;
  isPickup: boolean;
  /** UTC. */
  orderedAt?: string;
  /** Ends the sentence about the e-mail. */
  note?: StringKey;
};

/** Where the shopper hears of the order next. */
export const FinalNotifEmailView = ({ emailOrStore, isPickup, orderedAt, note = "regardInstruction" }: Props) => {
  if (!emailOrStore) return null;
  const [before, after] = isPickup
    ? [`${getString("receiveAtStore")}\n`, `\n${formatPickupTime(orderedAt)}`]
    : [`${getString("receiveAnEmailNoti")} `, ` ${getString(note)}`];
  const name = `${emailOrStore},`;
  return (
    <TextPrimary style={styles.text}>
      {before}
      <TextPrimary fontWeight="600">{name}</TextPrimary>
      {after}
    </TextPrimary>
  );
};

/** Who reads "tomorrow" on a later day comes a day late. */
function formatPickupTime(orderedAt?: string): string {
  const isToday =
    formatUtcInJakartaTime(orderedAt, FullYearMonthDate) === getCurrentJakartaTime().format(FullYearMonthDate);
  if (isToday || !orderedAt) return getString("receiveTime");
  return getString("receiveTimeOn", { day: formatUtcInJakartaTime(orderedAt, `dddd, ${DateOrder}`, 1) });
}

const { DateOrder, FullYearMonthDate } = DateTimeFormat;

const styles = StyleSheet.create({ text: { textAlign: "center", lineHeight: 18 } });
