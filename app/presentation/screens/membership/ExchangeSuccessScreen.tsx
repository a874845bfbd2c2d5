import { ScrollView, StyleSheet } from "react-native";
import { clipboard } from "../../../platform/clipboard";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { ButtonText } from "../../components/base/ButtonText";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { AutoFocusHeading } from "../../components/feedback/AutoFocusHeading";
import { useIgnoreEarlyTaps } from "../../components/feedback/useIgnoreEarlyTaps";

/** Confirms that the member has requested to exchange points. The exchange itself continues on WhatsApp. */
export function ExchangeSuccessScreen({ route: { params } }: ScreenProps<"ExchangeSuccess">) {
  useIgnoreEarlyTaps();
  const transactionId = String(params.transactionId ?? "");
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <ImageRenderer source={appImage.Icons.ExchangeSuccess} style={styles.picture} resizeMode="contain" />
      <AutoFocusHeading fontSize={appDimension.Font.LargeX} fontWeight="700" textTransform="uppercase">
        {getString("selamat")}
      </AutoFocusHeading>
      <TextPrimary textAlign="center">{getString("exchangeSuccess")}</TextPrimary>
      {transactionId !== "" && (
        <>
          <TextPrimary selectable fontSize={appDimension.Font.LargeX} fontWeight="700">
            {transactionId}
          </TextPrimary>
          <ButtonText
            title={getString("copy")}
            containerStyle={styles.copy}
            onPress={() => copyTransactionId(transactionId)}
          />
          <TextPrimary fontWeight="700" textAlign="center">
            {getString("saveTransaction")}
          </TextPrimary>
        </>
      )}
      <TextPrimary textAlign="center">{getString("exchangeMessage")}</TextPrimary>
      <BlackButton title={getString("backToBuy")} height={48} style={styles.shop} onPress={goHome} />
    </ScrollView>
  );
}

async function copyTransactionId(transactionId: string) {
  await clipboard.write(transactionId);
  AlertMessage.showSuccessMessage(getString("copied"));
}

function goHome() {
  NavigationController.popToTop();
  NavigationController.navigate(Routes.Home);
}

const { Medium, Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { alignItems: "center", gap: Medium, padding: Large, paddingBottom: LargeXX },
  picture: { width: "100%", height: 220 },
  copy: { paddingVertical: 6, paddingHorizontal: LargeXX },
  shop: { alignSelf: "stretch", marginTop: Large },
});
