import { StyleSheet, View } from "react-native";
import { appImage } from "../../../theme/appImage";
import { Touchable } from "../../components/base/Touchable";
import { type FieldProps, useField } from "../../components/form/useField";
import type { FormValues } from "../../components/form/useShopForm";
import { MOST_STARS, withStar } from "./reviewRules";

const PLACES = Array.from({ length: MOST_STARS }, (_star, place) => place + 1);

/** As many stars as the shopper gives. */
export function StarField<Values extends FormValues>(props: FieldProps<Values, number>) {
  const { value: stars, change } = useField(props);
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {PLACES.map((star) => {
        const Star = star <= stars ? appImage.Icons.StarReviewSVG : appImage.Icons.StarReviewGraySVG;
        return (
          <Touchable
            key={star}
            accessibilityRole="radio"
            accessibilityLabel={`${star} / ${MOST_STARS}`}
            aria-checked={star === stars}
            pressedOpacity={1}
            style={styles.star}
            onPress={() => change(withStar(stars, star))}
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
