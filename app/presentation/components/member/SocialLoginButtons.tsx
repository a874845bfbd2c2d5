import { Platform, StyleSheet, View } from "react-native";
import { LOGIN_TYPE } from "../../../config/memberConstants";
import { appleSignIn } from "../../../platform/appleSignIn";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextButtonWithIcon } from "../base/TextButtonWithIcon";
import { TextPrimary } from "../base/TextPrimary";
import type { SignInKind } from "./useSignIn";

type Props = { onPress: (kind: SignInKind) => void };

/** Offers Facebook and Google on Android, Apple on iPhones, and nothing in browsers. */
export function SocialLoginButtons({ onPress }: Props) {
  const { Button: AppleButton } = appleSignIn;
  const buttons = Platform.select({
    android: <FacebookAndGoogleButtons onPress={onPress} />,
    ios: AppleButton && <AppleButton onPress={() => onPress(LOGIN_TYPE.SOCIAL_LOGIN_APPLE)} />,
  });
  if (!buttons) return null;
  return (
    <>
      {buttons}
      <View style={styles.divider}>
        <View style={styles.line} />
        <TextPrimary color={appColor.Hex.Hex717272}>{getString("or")}</TextPrimary>
        <View style={styles.line} />
      </View>
    </>
  );
}

const FacebookAndGoogleButtons = ({ onPress }: Props) => (
  <View style={styles.row}>
    <TextButtonWithIcon
      {...button}
      title={getString("signInFacbook")}
      iconSvg={appImage.Icons.FacebookSVG}
      colorButton="#3b5998"
      colorTitle={appColor.White}
      onPress={() => onPress(LOGIN_TYPE.SOCIAL_LOGIN_FB)}
    />
    <TextButtonWithIcon
      {...button}
      title={getString("signInGoogle")}
      iconSvg={appImage.Icons.GoogleSVG}
      colorButton={appColor.Hex.HexEEEEEE}
      borderColor={appColor.Hex.HexD4D5D9}
      borderWidth={1}
      onPress={() => onPress(LOGIN_TYPE.SOCIAL_LOGIN_GG)}
    />
  </View>
);

const button = { width: 120, height: 30, fontSizeTitle: appDimension.Font.Small } as const;

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-around", alignSelf: "stretch" },
  divider: { flexDirection: "row", alignItems: "center", alignSelf: "stretch", gap: 12, marginTop: 24 },
  line: { flex: 1, height: 1, backgroundColor: appColor.Hex.HexD4D5D9 },
});
