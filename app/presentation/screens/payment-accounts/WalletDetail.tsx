import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { settings } from "../../../config/settings";
import { formatRupiah } from "../../../domain/formatRupiah";
import type { PayAccountOption } from "../../../domain/payment/linkedWallets";
import { PAYMENT_ACCOUNT_OPTION } from "../../../domain/payment/paymentMethods";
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
import { AccountAction, AccountPage, Fact } from "./AccountPage";
import { UnLinkOvoView } from "./UnLinkOvoView";
import { useUnlinking } from "./useUnlinking";

type Props = { wallet: PayAccountOption };

const { GOPAY_WALLET, OVO_WALLET } = PAYMENT_ACCOUNT_OPTION;

const TOP_UP_HELP = new Map<string, string>([
  [GOPAY_WALLET, settings.goPayTopUpHelpUrl],
  [OVO_WALLET, settings.ovoTopUpHelpUrl],
]);

function TopUpHelp({ wallet: { name, displayName } }: Props) {
  const open = () => {
    const url = TOP_UP_HELP.get(name);
    if (url) NavigationController.navigate(Routes.Web, { url, hasBottom: false, title: "" });
  };
  return <AccountAction title={`${getString("howToTopUp")} ${displayName}`} onPress={open} />;
}

export function GoPayDetail({ wallet }: Props) {
  const { name, displayName, balance } = wallet;
  const [isAsking, setAsking] = useState(false);
  const { unlink, isBusy } = useUnlinking(unLinkGoPay, { hasDialog: true });
  const stop = () => {
    setAsking(false);
    if (name === GOPAY_WALLET) unlink();
  };
  return (
    <View style={styles.screen}>
      <AccountPage logo={appImage.Icons.GopayWalletDetail}>
        <Fact label={`${getString("balance")} ${displayName}`} value={formatRupiah(balance?.value)} />
        <TopUpHelp wallet={wallet} />
        <AccountAction isDanger title={`${getString("stopUsing")} ${displayName}`} onPress={() => setAsking(true)} />
      </AccountPage>
      <ModalDelete
        isVisible={isAsking}
        headerTitle={`${getString("stopConnect1")} ${displayName} ${getString("stopConnect2")}`}
        confirmText={getString("stop")}
        cancelText={getString("cancel")}
        onAction={stop}
        onDismiss={() => setAsking(false)}
      />
      <Loading loading={isBusy} />
    </View>
  );
}

export function OvoDetail({ wallet }: Props) {
  const [isLeaving, setLeaving] = useState(false);
  if (isLeaving) return <UnLinkOvoView onDismiss={() => setLeaving(false)} />;
  return (
    <AccountPage logo={appImage.PaymentMethod.OVOIcon}>
      <Fact label={getString("balanceOvo")} value={formatRupiah(wallet.balance?.value)} />
      <TopUpHelp wallet={wallet} />
      <Touchable style={styles.stop} onPress={() => setLeaving(true)}>
        <TextPrimary style={styles.stopText}>{getString("stopUsingOvo")}</TextPrimary>
      </Touchable>
    </AccountPage>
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
