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

/** It breaks where the card ends. */
const TITLE = getString("checkoutCreateAccount").replace(/ *\n */, " ");
const ADVANTAGES = (["canSeeOrder", "managePayment", "listAddress"] as const).map((key) => `•  ${getString(key)}`);

/** Invites a guest who has just ordered to become a member. */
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

/** All ways back lead to the order again, and to the number to pay to: a new member's too. */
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
  // Of 100% phones would take off the padding.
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
