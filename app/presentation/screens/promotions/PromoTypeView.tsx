import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { Chip } from "../../components/base/Chip";
import { type PromoType, promoTypes } from "./promoRules";

type Props = { chosen: PromoType; onChoose: (type: PromoType) => void };

export const PromoTypeView = ({ chosen, onChoose }: Props) => (
  <View style={styles.row}>
    {promoTypes.map(({ type, chip }) => (
      <Chip
        key={type}
        title={getString(chip)}
        isChosen={type === chosen}
        style={styles.chip}
        onPress={() => onChoose(type)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10, paddingVertical: 15, paddingHorizontal: 15, backgroundColor: appColor.White },
  chip: { borderRadius: 16 },
});
