import { useLayoutEffect } from "react";
import { PAYMENT_ACCOUNT_OPTION } from "../../../domain/payment/paymentMethods";
import type { ScreenProps } from "../../../routing/routeParams";
import { getString } from "../../../theme/getString";
import { EmptyView } from "../../components/feedback/EmptyView";
import { HeaderHelper } from "../../components/header/HeaderHelper";
import { CardDetail } from "./CardDetail";
import { GoPayDetail, OvoDetail } from "./WalletDetail";

export function PayAccountDetailScreen({ navigation, route: { params } }: ScreenProps<"PayAccountDetail">) {
  const { walletOption, cardItem } = params ?? {};
  const title = (walletOption?.displayName || getString("creditCard")).toUpperCase();
  useLayoutEffect(() => navigation.setOptions(HeaderHelper.makeBasicHeader(title)), [navigation, title]);

  if (walletOption?.name === PAYMENT_ACCOUNT_OPTION.OVO_WALLET) return <OvoDetail wallet={walletOption} />;
  if (walletOption) return <GoPayDetail wallet={walletOption} />;
  return cardItem ? <CardDetail card={cardItem} /> : <EmptyView />;
}
