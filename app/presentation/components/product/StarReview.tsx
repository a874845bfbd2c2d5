import { StyleSheet, View } from "react-native";
import { MAX_STARS, STAR_POSITIONS } from "../../../domain/catalog/reviewStars";
import { appImage } from "../../../theme/appImage";

export const StarReview = ({ stars }: { stars: number }) => (
  <View accessible accessibilityRole="image" accessibilityLabel={`${stars} / ${MAX_STARS}`} style={styles.row}>
    {STAR_POSITIONS.map((position) =>
      position <= stars ? (
        <appImage.Icons.BlackStar key={position} width={11} height={11} />
      ) : (
        <appImage.Icons.StarReviewGraySVG key={position} width={11} height={11} />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 4, height: 14 } });
