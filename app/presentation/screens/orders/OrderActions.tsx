import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import type { Order } from "../../../domain/order/orderRecords";
import { YMChatGateway } from "../../../integrations/YMChatGateway";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { selectGetOrderGroupsStatus } from "../../../state/customer";
import { appDimension } from "../../../theme/appDimension";
import type { StringKey } from "../../../theme/appString";
import { getString } from "../../../theme/getString";
import { useSignedIn } from "../../components/base/useSignedIn";
import { ButtonOrderDetail } from "../../components/order/ButtonOrderDetail";
import { useBuyAgain } from "../../components/order/useBuyAgain";
import { PaymentGuide } from "../../components/payment/PaymentGuide";
import { useContinuePayment } from "../../components/payment/useContinuePayment";
import { getOrderActions } from "./orderRules";

type Props = {
  order: Order;
  /** True while the confirmation of the payment may still arrive. */
  isCheckingPayment: boolean;
  activeStatus?: string;
  /** Called after the shopper has reported a bank transfer or requested a return. */
  onChanged: () => void;
};

export function OrderActions({ order, isCheckingPayment, activeStatus, onChanged }: Props) {
  const groups = useAppSelector(selectGetOrderGroupsStatus).data;
  const actions = getOrderActions(order, { activeStatus, groups, isSignedIn: useSignedIn() });
  const [isGuideOpen, setGuideOpen] = useState(false);
  const { buyAgain, isBusy } = useBuyAgain(order);
  const { continuePayment, isBusy: isOpeningPayment } = useContinuePayment(order);

  const confirmTransfer = () =>
    NavigationController.navigate(Routes.PaymentConfirmation, {
      itemCard: order,
      onPress: (isAccepted) => isAccepted && onChanged(),
    });

  return (
    <View style={styles.actions}>
      {actions.canPayOnline && !isCheckingPayment && (
        <ButtonOrderDetail
          title={getUppercaseString("payNow")}
          isBlack
          isBusy={isOpeningPayment}
          ignoresStrayTaps
          onPress={continuePayment}
        />
      )}
      {actions.canConfirmTransfer && (
        <ButtonOrderDetail title={getUppercaseString("konfirmasiPembayaran")} isBlack onPress={confirmTransfer} />
      )}
      {actions.hasPaymentGuide && (
        <ButtonOrderDetail
          title={getUppercaseString("lihatPanduanPembayaran")}
          isBlack={actions.isPaymentGuidePrimary}
          onPress={() => setGuideOpen(true)}
        />
      )}
      {actions.canBuyAgain && (
        <ButtonOrderDetail
          title={getUppercaseString("beliLagi")}
          isBlack={actions.isBuyAgainPrimary}
          isBusy={isBusy}
          ignoresStrayTaps
          onPress={buyAgain}
        />
      )}
      {actions.canRequestReturn && (
        <ButtonOrderDetail
          title={getUppercaseString("ajukan")}
          onPress={() => NavigationController.navigate(Routes.RefundProduct, { itemCard: order, onSaved: onChanged })}
        />
      )}
      <ButtonOrderDetail title={getUppercaseString("tanyaKami")} onPress={YMChatGateway.showFreshchat} />
      {actions.hasPaymentGuide && isGuideOpen && <PaymentGuide order={order} onClose={() => setGuideOpen(false)} />}
    </View>
  );
}

const getUppercaseString = (key: StringKey) => getString(key).toUpperCase();

const { Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({ actions: { paddingTop: LargeXX, paddingHorizontal: Large } });
