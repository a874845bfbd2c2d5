import { StyleSheet, View } from "react-native";
import { appImage } from "../../../theme/appImage";
import { MOST_STARS } from "./reviewRules";

const PLACES = Array.from({ length: MOST_STARS }, (_star, place) => place + 1);

/** What a product was given, in small stars. */
export const StarReview = ({ stars }: { stars: number }) => (
  <View accessible accessibilityRole="image" accessibilityLabel={`${stars} / ${MOST_STARS}`} style={styles.row}>
    {PLACES.map((place) =>
      place <= stars ? (
        <appImage.Icons.BlackStar key={place} width={11} height={11} />
      ) : (
        <appImage.Icons.StarReviewGraySVG key={place} width={11} height={11} />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 4, height: 14 } });
