/*
 * Asks the member to confirm that the OVO wallet is to be unlinked, as a full view instead of a
 * dialog. The cross only calls onDismiss, and the cancel button goes back at once. The disconnect
 * button sends the request through useUnlinkWallet, which goes back only after a success; after a
 * failure this view stays open with an error message, so the member can try again.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { NavigationController } from "../../../routing/NavigationController";
import { unLinkOvo } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { ButtonText } from "../../components/base/ButtonText";
import { Heading } from "../../components/base/Heading";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { Loading } from "../../components/feedback/Loading";
import { useUnlinkWallet } from "./useUnlinkWallet";

/** The cross returns to the details of the wallet. The other buttons also leave the details. */
export function UnLinkOvoView({ onDismiss }: { onDismiss: () => void }) {
  // The option isConfirmedInDialog keeps its default of false: no dialog has to close here, so the
  // request starts without the delay.
  const { unlink, isBusy } = useUnlinkWallet(unLinkOvo);
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Touchable accessibilityLabel={getString("tutup")} style={styles.close} hitSlop={12} onPress={onDismiss}>
          <appImage.Icons.CancelSVG />
        </Touchable>
        <ImageRenderer source={appImage.Icons.OvoLogo} style={styles.logo} resizeMode="contain" />
        <Heading fontWeight="700" textAlign="center">
          {getString("unLinkOvoTitle").toUpperCase()}
        </Heading>
        <TextPrimary fontSize={appDimension.Font.SmallX} textAlign="center">
          {getString("howToUseOVO")}
        </TextPrimary>
        <TextPrimary textAlign="center">{getString("contactOvo")}</TextPrimary>
      </ScrollView>
      <View style={styles.buttons}>
        <ButtonText
          title={getString("ovoCancelDisconnect")}
          containerStyle={styles.button}
          onPress={NavigationController.goBack}
        />
        <BlackButton
          matchParent
          title={getString("ovoDisconnect")}
          fontSize={appDimension.Font.Small}
          height={44}
          onPress={unlink}
        />
      </View>
      <Loading loading={isBusy} />
    </View>
  );
}

const { Medium, Large } = appDimension.Spacing;

/**
 * The buttons stand outside the scroll view, so they keep their place while long texts scroll.
 * Their bottom padding adds the device's bottom space to the normal spacing.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { alignItems: "center", gap: Large, padding: Large },
  close: { alignSelf: "flex-start" },
  logo: { width: 140, height: 140 },
  buttons: { flexDirection: "row", gap: Medium, padding: Large, paddingBottom: Large + DeviceHelper.bottomSpace() },
  button: { flex: 1, height: 44, padding: 0 },
});
