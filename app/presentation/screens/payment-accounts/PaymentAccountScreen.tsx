import { ScrollView, StyleSheet } from "react-native";
import { formatRupiah } from "../../../domain/formatRupiah";
import type { PayAccountOption } from "../../../domain/payment/linkedWallets";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import { PAYMENT_ACCOUNT_OPTION } from "../../../domain/payment/paymentMethods";
import type { SavedCard } from "../../../domain/payment/paymentRecords";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { EmptyView } from "../../components/feedback/EmptyView";
import { ErrorView } from "../../components/feedback/ErrorView";
import { Loading } from "../../components/feedback/Loading";
import { PaymentItemWithArrow } from "./PaymentItemWithArrow";
import { usePaymentAccounts } from "./usePaymentAccounts";

export function PaymentAccountScreen() {
  const { wallets, areWalletsLoaded, cards, isLoading, hasFailed, reload } = usePaymentAccounts();
  const isEmpty = wallets.length + cards.length === 0;
  // Wait for the wallets, which are above the cards. Otherwise the cards would move while the member taps one.
  if (isLoading && (isEmpty || !areWalletsLoaded)) return <Loading notFull loading />;
  if (isEmpty) return hasFailed ? <ErrorView onRetry={reload} /> : <EmptyView />;
  return (
    <ScrollView style={styles.page}>
      {wallets.map((wallet) => (
        <WalletRow key={wallet.name} wallet={wallet} />
      ))}
      {cards.length > 0 && (
        <Touchable style={styles.band} onPress={() => NavigationController.navigate(Routes.ListCreditCard)}>
          <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600" style={styles.heading}>
            {getString("listOfCreditCard")}
          </TextPrimary>
          <appImage.Icons.ChevronRightSVG width={12} height={12} />
        </Touchable>
      )}
      {cards.map((card) => (
        <CardRow key={card.entity_id} card={card} />
      ))}
      {hasFailed && !isLoading && <ErrorView onRetry={reload} />}
    </ScrollView>
  );
}

const { GopayWallet, OvoWallet, CardIcon } = appImage.Icons;

const WalletRow = ({ wallet }: { wallet: PayAccountOption }) => (
  <PaymentItemWithArrow
    icon={wallet.name === PAYMENT_ACCOUNT_OPTION.OVO_WALLET ? OvoWallet : GopayWallet}
    title={wallet.displayName}
    subTitle={`${getString("balance")} : ${formatRupiah(wallet.balance?.value)}`}
    onPress={() => NavigationController.navigate(Routes.PayAccountDetail, { walletOption: wallet })}
  />
);

/** Leaves `gateway_token` out of the route's parameters, because the navigation state can be saved or logged. */
function CardRow({ card: { gateway_token, ...card } }: { card: SavedCard }) {
  const { maskedCC, type } = PaymentHelper.parseCardDetails(card);
  return (
    <PaymentItemWithArrow
      icon={CardIcon}
      title={type ? PaymentHelper.getCardTitle(type) : getString("creditCard")}
      subTitle={maskedCC && PaymentHelper.formatNumberCard(maskedCC)}
      onPress={() => NavigationController.navigate(Routes.PayAccountDetail, { cardItem: card })}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: appColor.White },
  band: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 48,
    paddingHorizontal: appDimension.Spacing.Large,
    backgroundColor: appColor.Hex.HexF3F3F3,
  },
  heading: { flex: 1 },
});
