import { StyleSheet, View } from "react-native";
import { MAX_STARS, STAR_POSITIONS } from "../../../domain/catalog/reviewStars";
import { appImage } from "../../../theme/appImage";
import { Touchable } from "../../components/base/Touchable";
import { type FieldProps, useField } from "../../components/form/useField";
import type { FormValues } from "../../components/form/useShopForm";
import { getStarsAfterTap } from "./reviewRules";

export function StarRatingField<Values extends FormValues>(props: FieldProps<Values, number>) {
  const { value: stars, change } = useField(props);
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {STAR_POSITIONS.map((position) => {
        const Star = position <= stars ? appImage.Icons.StarReviewSVG : appImage.Icons.StarReviewGraySVG;
        return (
          <Touchable
            key={position}
            accessibilityRole="radio"
            accessibilityLabel={`${position} / ${MAX_STARS}`}
            aria-checked={position === stars}
            pressedOpacity={1}
            style={styles.star}
            onPress={() => change(getStarsAfterTap(stars, position))}
          >
            <Star width={32} height={32} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center", gap: 8 },
  star: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
