import { StyleSheet, View } from "react-native";
import { settings } from "../../../../config/settings";
import { isCardMethod } from "../../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { getString } from "../../../../theme/getString";
import { ButtonText } from "../../../components/base/ButtonText";
import { Notice } from "../../../components/feedback/Notice";
import { NewCardForm } from "./cards/NewCardForm";
import { SavedCardForm } from "./cards/SavedCardForm";
import { InstallmentPicker } from "./InstallmentPicker";
import { MethodDetail } from "./MethodDetail";
import { MethodText } from "./MethodText";
import { balanceText, isBalanceTooLow, isWallet, keyOf, lowBalanceText, noticeOf, obstacleText } from "./methodRules";
import type { ChosenPayment } from "./usePaymentChoice";

const { KREDIVO, ATOME, OVO, CONVENIENCE_STORE } = PAYMENT_METHOD_CODE;

type Props = { choice: ChosenPayment; method: PaymentMethod };

/** The chosen way to pay, with what it asks for and what to know about it. */
export function ChosenMethod({ choice, method }: Props) {
  const { obstacle } = choice;
  const notice = noticeOf(method);
  return (
    <View style={styles.view}>
      <View style={obstacle && styles.dimmed}>
        <View style={styles.view}>
          <Details choice={choice} method={method} />
          {notice && <Notice text={getString(notice)} />}
        </View>
      </View>
      {obstacle && <Notice isError text={obstacleText(method, obstacle)} />}
    </View>
  );
}

function Details({ choice, method }: Props) {
  if (isCardMethod(method)) {
    const { card, checks, isMember, changeCard } = choice;
    const form = { method, card, checks, onChange: changeCard };
    if (method.additionalData?.savedCard) return <SavedCardForm key={keyOf(method)} {...form} />;
    return <NewCardForm {...form} canSave={isMember} />;
  }
  if (isWallet(method)) return <Wallet method={method} amount={choice.order.amount} />;
  if (method.code === KREDIVO) {
    return (
      <MethodDetail method={method}>
        <MethodText label={method.title} block="kredivo_discount" />
        <InstallmentPicker plans={choice.plans} chosenId={choice.installmentOption} onChoose={choice.choosePlan} />
        <MethodText label={method.title} block="kredivo_payment_desc_mobile" />
      </MethodDetail>
    );
  }
  if (method.code === ATOME) {
    return (
      <MethodDetail method={method}>
        <MethodText label={method.title} block="atome_payment_desc_mobile" />
      </MethodDetail>
    );
  }
  return (
    <MethodDetail method={method} note={method.code === CONVENIENCE_STORE ? getString("payAtIndomaret") : undefined} />
  );
}

function Wallet({ method, amount }: { method: PaymentMethod; amount: number }) {
  const isOvo = method.code === OVO;
  const explain = () =>
    NavigationController.navigate(Routes.Web, {
      url: isOvo ? settings.ovoTopUpHelpUrl : settings.goPayTopUpHelpUrl,
      hasBottom: false,
      title: "",
    });
  return (
    <>
      <MethodDetail method={method} note={method.active ? balanceText(method) : undefined} />
      {method.active && isBalanceTooLow(method, amount) && <Notice isError text={getString(lowBalanceText(method))} />}
      <ButtonText
        title={getString(isOvo ? "howToTopUpOVO" : "howToTopUpPayment")}
        containerStyle={styles.help}
        onPress={explain}
      />
    </>
  );
}

const styles = StyleSheet.create({
  view: { gap: 12 },
  dimmed: { opacity: 0.5 },
  help: { borderRadius: 22, padding: 11 },
});
