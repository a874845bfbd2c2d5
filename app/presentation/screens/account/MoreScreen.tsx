import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { AUTHEN_TYPE } from "../../../config/memberConstants";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { TextButtonNormal } from "../../components/base/TextButtonNormal";
import { AppInfoView } from "./AppInfoView";
import { MenuBlock } from "./MenuBlock";
import { guestRows } from "./menuRows";

const openSignInScreen = () => NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.LOGIN });
const openRegistrationScreen = () => NavigationController.navigate(Routes.Authen, { type: AUTHEN_TYPE.REGISTER });

/** The account tab of a guest. */
export function MoreScreen() {
  useEffect(() => GTMGateway.sendScreenViewEvent("AuthenticationScreen"), []);
  return (
    <ScrollView style={styles.screen}>
      <View style={styles.buttons}>
        <TextButtonNormal
          title={getString("signIn").toUpperCase()}
          height={44}
          style={styles.button}
          titleWeight="600"
          colorTitle={appColor.White}
          onPress={openSignInScreen}
        />
        <TextButtonNormal
          title={getString("register").toUpperCase()}
          height={44}
          style={styles.button}
          titleWeight="600"
          colorButton={appColor.White}
          onPress={openRegistrationScreen}
        />
      </View>
      <MenuBlock title={getString("about")} rows={guestRows} />
      <AppInfoView />
    </ScrollView>
  );
}

const { Large } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  buttons: { flexDirection: "row", gap: Large, marginTop: Large, marginHorizontal: Large },
  button: { flex: 1 },
});
