import { useEffect, useEffectEvent, useState } from "react";
import { Animated, Easing, StatusBar, StyleSheet, View } from "react-native";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { ImageRenderer } from "./ImageRenderer";
import type { SplashPictureProps } from "./SplashPicture";
import { TextPrimary } from "./TextPrimary";

const NAME = "kelvanti";

export function SplashPicture({ duration, onEnd }: SplashPictureProps) {
  const [scale] = useState(() => new Animated.Value(0.2));
  const [opacity] = useState(() => new Animated.Value(0));
  const callOnEnd = useEffectEvent(onEnd);

  useEffect(() => {
    const options = { duration, useNativeDriver: true };
    const animation = Animated.parallel([
      Animated.timing(scale, { ...options, toValue: 0.7, easing: Easing.elastic(4) }),
      Animated.timing(opacity, { ...options, toValue: 1 }),
    ]);
    animation.start(({ finished }) => finished && callOnEnd());
    return () => animation.stop();
  }, [duration, scale, opacity]);

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <Animated.View style={{ transform: [{ scale }] }}>
        <ImageRenderer source={appImage.Icons.LogoKelvantiWhitePNG} style={styles.logo} />
      </Animated.View>
      <Animated.View style={{ opacity }}>
        <TextPrimary fontSize={appDimension.Font.HugeX} fontWeight="600" color={appColor.White}>
          {NAME}
        </TextPrimary>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: appColor.Hex.HexF11A1A,
  },
  logo: { width: 100, height: 100 },
});
