import { StyleSheet, View } from "react-native";
import { settings } from "../../../../config/settings";
import { isCardMethod, isLinkableWallet } from "../../../../domain/payment/paymentMethodDetails";
import { PAYMENT_METHOD_CODE, type PaymentMethod } from "../../../../domain/payment/paymentMethods";
import { NavigationController } from "../../../../routing/NavigationController";
import { Routes } from "../../../../routing/Routes";
import { getString } from "../../../../theme/getString";
import { ButtonText } from "../../../components/base/ButtonText";
import { Notice } from "../../../components/feedback/Notice";
import { NewCardForm } from "./cards/NewCardForm";
import { SavedCardForm } from "./cards/SavedCardForm";
import { InstallmentPicker } from "./InstallmentPicker";
import { MethodDescription } from "./MethodDescription";
import { MethodDetail } from "./MethodDetail";
import {
  findPaymentNoticeKey,
  formatWalletBalance,
  getLowBalanceMessageKey,
  getMethodUnavailableMessage,
  getPaymentMethodKey,
  isWalletBalanceTooLow,
} from "./methodRules";
import type { PaymentChoiceState } from "./usePaymentChoice";

const { KREDIVO, ATOME, OVO, CONVENIENCE_STORE } = PAYMENT_METHOD_CODE;

type Props = { choice: PaymentChoiceState; method: PaymentMethod };

export function ChosenMethod({ choice, method }: Props) {
  const { unavailableReason } = choice;
  const notice = findPaymentNoticeKey(method);
  return (
    <View style={styles.view}>
      <View style={unavailableReason && styles.dimmed}>
        <View style={styles.view}>
          <MethodContent choice={choice} method={method} />
          {notice && <Notice text={getString(notice)} />}
        </View>
      </View>
      {unavailableReason && unavailableReason !== "balanceLoading" && (
        <Notice
          isError
          text={getMethodUnavailableMessage(method, unavailableReason)}
          onRetry={unavailableReason === "walletsNotLoaded" ? choice.reload : undefined}
        />
      )}
    </View>
  );
}

function MethodContent({ choice, method }: Props) {
  if (method.additionalData?.savedCard) {
    return <SavedCardForm key={getPaymentMethodKey(method)} choice={choice} method={method} />;
  }
  if (isCardMethod(method)) return <NewCardForm choice={choice} method={method} />;
  if (isLinkableWallet(method)) return <WalletDetails choice={choice} method={method} />;
  if (method.code === KREDIVO) {
    return (
      <MethodDetail method={method}>
        <MethodDescription label={method.title} block="kredivo_discount" />
        <InstallmentPicker
          plans={choice.installmentPlans}
          chosenId={choice.installmentPlanId}
          onChoose={choice.chooseInstallmentPlan}
        />
        <MethodDescription label={method.title} block="kredivo_payment_desc_mobile" />
      </MethodDetail>
    );
  }
  if (method.code === ATOME) {
    return (
      <MethodDetail method={method}>
        <MethodDescription label={method.title} block="atome_payment_desc_mobile" />
      </MethodDetail>
    );
  }
  if (method.code === CONVENIENCE_STORE) return <MethodDetail method={method} note={getString("payAtIndomaret")} />;
  return <MethodDetail method={method} />;
}

function WalletDetails({ choice, method }: Props) {
  const isOvo = method.code === OVO;
  const isLinked = method.active;
  const loadingNote = choice.unavailableReason === "balanceLoading" ? getString("balanceLoading") : undefined;
  const url = isOvo ? settings.ovoTopUpHelpUrl : settings.goPayTopUpHelpUrl;
  const openTopUpHelp = () => NavigationController.navigate(Routes.Web, { url });
  return (
    <>
      <MethodDetail method={method} note={isLinked ? formatWalletBalance(method) : loadingNote} />
      {isLinked && isWalletBalanceTooLow(method, choice.orderConditions.amount) && (
        <Notice isError text={getString(getLowBalanceMessageKey(method))} />
      )}
      <ButtonText
        title={getString(isOvo ? "howToTopUpOVO" : "howToTopUpPayment")}
        containerStyle={styles.help}
        onPress={openTopUpHelp}
      />
    </>
  );
}

const styles = StyleSheet.create({
  view: { gap: 12 },
  dimmed: { opacity: 0.5 },
  help: { borderRadius: 22, padding: 11 },
});
