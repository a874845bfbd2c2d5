/*
 * Shows the balance, a link to top-up help and a way to unlink, for GoPay and for OVO. Both unlink
 * through useUnlinkWallet but confirm differently: GoPay opens a dialog over its details, while
 * OVO replaces its details with UnLinkOvoView. In both cases local state decides what is visible,
 * so opening or dismissing the confirmation involves no navigation.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { settings } from "../../../config/settings";
import { formatRupiah } from "../../../domain/formatRupiah";
import type { PayAccountOption } from "../../../domain/payment/linkedWallets";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { unLinkGoPay } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { Loading } from "../../components/feedback/Loading";
import { ModalDelete } from "../../components/feedback/ModalDelete";
import { AccountActionButton, AccountDetailLayout, LabeledValue } from "./AccountDetailParts";
import { UnLinkOvoView } from "./UnLinkOvoView";
import { useUnlinkWallet } from "./useUnlinkWallet";

type Props = { wallet: PayAccountOption };

/**
 * Opens the help page in the app's own web route. The wallet's name is appended to the translated
 * title, so the translation must make sense with the name at its end.
 */
const TopUpHelpButton = ({ walletName, url }: { walletName: string; url: string }) => (
  <AccountActionButton
    title={`${getString("howToTopUp")} ${walletName}`}
    onPress={() => NavigationController.navigate(Routes.Web, { url })}
  />
);

export function GoPayDetail({ wallet }: Props) {
  const { displayName, balance } = wallet;
  const [isConfirmationOpen, setConfirmationOpen] = useState(false);
  // The flag delays the request until the dialog has had time to close, because a success leaves
  // this screen.
  const { unlink, isBusy } = useUnlinkWallet(unLinkGoPay, { isConfirmedInDialog: true });
  const confirmUnlinking = () => {
    // Must come with the call below: the delay inside unlink is a fixed time, not a signal from
    // the dialog, so it only helps if the dialog starts closing now.
    setConfirmationOpen(false);
    unlink();
  };
  return (
    <View style={styles.screen}>
      <AccountDetailLayout logo={appImage.Icons.GopayWalletDetail}>
        <LabeledValue label={`${getString("balance")} ${displayName}`} value={formatRupiah(balance?.value)} />
        <TopUpHelpButton walletName={displayName} url={settings.goPayTopUpHelpUrl} />
        <AccountActionButton
          isDanger
          title={`${getString("stopUsing")} ${displayName}`}
          onPress={() => setConfirmationOpen(true)}
        />
      </AccountDetailLayout>
      <ModalDelete
        isVisible={isConfirmationOpen}
        headerTitle={`${getString("stopConnect1")} ${displayName} ${getString("stopConnect2")}`}
        confirmText={getString("stop")}
        cancelText={getString("cancel")}
        onAction={confirmUnlinking}
        onDismiss={() => setConfirmationOpen(false)}
      />
      <Loading loading={isBusy} />
    </View>
  );
}

/**
 * Has no busy indicator of its own, because the request is sent from UnLinkOvoView, which shows
 * one.
 */
export function OvoDetail({ wallet }: Props) {
  const [isUnlinking, setUnlinking] = useState(false);
  // This early return must stay below the useState call, since React needs the same hooks in the
  // same order on each render. UnLinkOvoView is mounted afresh each time it is opened.
  if (isUnlinking) return <UnLinkOvoView onDismiss={() => setUnlinking(false)} />;
  return (
    <AccountDetailLayout logo={appImage.PaymentMethod.OVOIcon}>
      <LabeledValue label={getString("balanceOvo")} value={formatRupiah(wallet.balance?.value)} />
      <TopUpHelpButton walletName={wallet.displayName} url={settings.ovoTopUpHelpUrl} />
      <Touchable style={styles.stop} onPress={() => setUnlinking(true)}>
        <TextPrimary style={styles.stopText}>{getString("stopUsingOvo")}</TextPrimary>
      </Touchable>
    </AccountDetailLayout>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  stop: { marginTop: 12, padding: 12 },
  stopText: {
    fontSize: appDimension.Font.Medium,
    fontWeight: "700",
    textDecorationLine: "underline",
    color: appColor.Hex.HexE1001E,
  },
});
