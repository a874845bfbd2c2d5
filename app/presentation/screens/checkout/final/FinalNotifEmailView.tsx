import { StyleSheet } from "react-native";
import type { StringKey } from "../../../../theme/appString";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";

type Props = {
  /** The e-mail address, which not every member has, or the store where the order is collected. */
  place?: string;
  isCollected: boolean;
  /** Ends the sentence about the e-mail. */
  note?: StringKey;
};

/** Where the shopper hears of the order next. */
export const FinalNotifEmailView = ({ place, isCollected, note = "regardInstruction" }: Props) => {
  if (!place) return null;
  const [before, after] = isCollected
    ? [`${getString("receiveAtStore")}\n`, `\n${getString("receiveTime")}`]
    : [`${getString("receiveAnEmailNoti")} `, ` ${getString(note)}`];
  const name = `${place},`;
  return (
    <TextPrimary style={styles.text}>
      {before}
      <TextPrimary fontWeight="700">{name}</TextPrimary>
      {after}
    </TextPrimary>
  );
};

const styles = StyleSheet.create({ text: { textAlign: "center", lineHeight: 18 } });
