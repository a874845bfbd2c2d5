import { StyleSheet, View } from "react-native";
import { AUTHEN_TYPE } from "../../../../config/memberConstants";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { appColor } from "../../../../theme/appColor";
import { appDimension } from "../../../../theme/appDimension";
import { appImage } from "../../../../theme/appImage";
import { getString } from "../../../../theme/getString";
import { ButtonText } from "../../../components/base/ButtonText";
import { ImageRenderer } from "../../../components/base/ImageRenderer";
import { TextPrimary } from "../../../components/base/TextPrimary";

/** Removes the line break from the text, so that the title wraps at the edge of the card. */
const TITLE = getString("checkoutCreateAccount").replace(/ *\n */, " ");
const ADVANTAGES = (["canSeeOrder", "managePayment", "listAddress"] as const).map((key) => `•  ${getString(key)}`);

export const FinalCreateAccountView = () => (
  <View style={styles.card}>
    <ImageRenderer source={appImage.Icons.Background} resizeMode="cover" style={styles.picture} />
    <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
      {TITLE}
    </TextPrimary>
    <View>
      {ADVANTAGES.map((text) => (
        <TextPrimary key={text} fontSize={appDimension.Font.SmallX} style={styles.line}>
          {text}
        </TextPrimary>
      ))}
    </View>
    <ButtonText
      title={getString("createAccount").toUpperCase()}
      containerStyle={styles.button}
      onPress={openRegistrationScreen}
    />
  </View>
);

/** Without the empty `goToConfirmation`, registration would open the home page instead of returning to the order. */
const openRegistrationScreen = () =>
  NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER, goToConfirmation: () => {} });

const styles = StyleSheet.create({
  card: {
    gap: appDimension.Spacing.LargeXX,
    paddingVertical: appDimension.Spacing.Medium,
    paddingHorizontal: appDimension.Spacing.Large,
    borderRadius: 16,
    overflow: "hidden",
  },
  // `auto` instead of 100 %, because phones subtract the parent's padding from 100 %.
  picture: { ...StyleSheet.absoluteFill, width: "auto", height: "auto" },
  line: { lineHeight: 18 },
  button: {
    alignSelf: "flex-start",
    paddingVertical: appDimension.Spacing.SmallX,
    paddingHorizontal: appDimension.Spacing.LargeXX,
    borderRadius: 22,
    backgroundColor: appColor.White,
  },
});
