import { StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import type { Benefit } from "./benefitRules";

type Props = {
  benefits: readonly Benefit[];
  /** Shows a lock instead of each picture, because the member hasn't reached the tier yet. */
  isLocked: boolean;
};

export const CMSPageBenefit = ({ benefits, isLocked }: Props) => (
  <View>
    {benefits.map(({ picture, title, description }, index) => (
      <View key={String(index)} style={styles.row}>
        <View style={styles.circle}>
          {isLocked ? (
            <appImage.Icons.LockSVG width={24} height={24} />
          ) : (
            picture && <ImageRenderer source={picture} style={styles.picture} resizeMode="cover" />
          )}
        </View>
        <View style={styles.texts}>
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="700">
            {title}
          </TextPrimary>
          <TextPrimary color={appColor.Hex.Hex535353}>{description}</TextPrimary>
        </View>
      </View>
    ))}
  </View>
);

const PICTURE_SIZE = 56;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: appDimension.Spacing.Large,
    paddingVertical: appDimension.Spacing.Large,
    borderBottomWidth: 1,
    borderColor: appColor.Hex.HexEEEEEE,
  },
  circle: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexEEEEEE,
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2 },
  texts: { flex: 1, gap: appDimension.Spacing.Tiny },
});
