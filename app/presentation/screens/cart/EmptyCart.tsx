import { useEffect, useState } from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";
import { useLoad } from "../../../data/useLoad";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { getCmsBlock } from "../../../state/cms";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { TextPrimary } from "../../components/base/TextPrimary";
import { getWindowHeight } from "../../components/base/windowSize";
import { RecommendationRow } from "../../components/product/RecommendationRow";
import { parseRecommendationId } from "./cartRules";

export const EmptyCart = () => (
  <View style={styles.page}>
    <SwingingBag />
    <TextPrimary accessibilityRole="alert" fontSize={appDimension.Font.Large} fontWeight="600" style={styles.text}>
      {getString("cartEmptyMessage")}
    </TextPrimary>
    <TextPrimary style={styles.text}>{getString("cartRewardMessage")}</TextPrimary>
    <BlackButton
      title={getString("cartShowNowMsg")}
      height={44}
      borderRadius={22}
      style={styles.button}
      onPress={() => NavigationController.navigate(Routes.Home)}
    />
    <RecommendationProducts />
  </View>
);

function RecommendationProducts() {
  // Ignore errors, because recommendations are optional.
  const klevuId = parseRecommendationId(useLoad(getCmsBlock, "klevu-products-for-cartpage-mobile").data);
  return klevuId !== "" && <RecommendationRow klevuId={klevuId} isCart />;
}

const PICTURE_SIZE = getWindowHeight() / 4;

function SwingingBag() {
  const [angle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Without `isInteraction: false`, lists would not render further items until the animation has ended.
    const options = { duration: 350, useNativeDriver: Platform.OS !== "web", isInteraction: false };
    const swings = [1, -1, 0.6, -0.6, 0.2, 0].map((toValue) => Animated.timing(angle, { ...options, toValue }));
    Animated.sequence(swings).start();
    return () => angle.stopAnimation();
  }, [angle]);
  const rotate = angle.interpolate({ inputRange: [-1, 1], outputRange: ["-8deg", "8deg"] });
  return (
    <Animated.View style={[styles.picture, { transform: [{ rotate }] }]}>
      <appImage.Icons.CartEmptyIconSVG width={PICTURE_SIZE} height={PICTURE_SIZE} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: "center" },
  picture: { height: getWindowHeight() / 3, justifyContent: "center", transformOrigin: "top" },
  text: {
    marginHorizontal: appDimension.Spacing.LargeXX,
    marginBottom: appDimension.Spacing.Small,
    textAlign: "center",
  },
  button: { alignSelf: "stretch", marginTop: appDimension.Spacing.Medium, marginHorizontal: 15, marginBottom: 24 },
});
