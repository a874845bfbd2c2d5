import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { type PromoType, promoTypes } from "./promoRules";

type Props = { chosen: PromoType; onChoose: (type: PromoType) => void };

/** The chips that choose a kind of promotion. */
export const PromoTypeView = ({ chosen, onChoose }: Props) => (
  <View style={styles.row}>
    {promoTypes.map(({ type, chip }) => {
      const isChosen = type === chosen;
      return (
        <Touchable
          key={type}
          accessibilityState={{ selected: isChosen }}
          aria-current={isChosen}
          style={[styles.chip, isChosen && styles.chosen]}
          hitSlop={6}
          onPress={() => onChoose(type)}
        >
          <TextPrimary fontWeight="600" color={isChosen ? appColor.White : appColor.Black}>
            {getString(chip)}
          </TextPrimary>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10, paddingVertical: 15, paddingHorizontal: 15, backgroundColor: appColor.White },
  chip: { height: 30, justifyContent: "center", paddingHorizontal: 14, borderWidth: 1, borderRadius: 15 },
  chosen: { backgroundColor: appColor.Black },
});
