import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { appColor } from "../../../../theme/appColor";
import { getString } from "../../../../theme/getString";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { AlertMessage } from "../../../components/feedback/AlertMessage";
import { Notice } from "../../../components/feedback/Notice";
import { LinkingOvoView } from "../../../components/payment/LinkingOvoView";
import { ChildContainerView } from "../ChildContainerView";
import { SectionLink } from "../SectionLink";
import { ChosenMethod } from "./ChosenMethod";
import { ExpandSectionList } from "./ExpandSectionList";
import type { PaymentChoiceState } from "./usePaymentChoice";

type Props = { choice: PaymentChoiceState; areMethodsKnown: boolean };

export function CheckoutPayment({ choice, areMethodsKnown }: Props) {
  const { method, zeroTotalMethod, canChooseMethod } = choice;
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [openSection, setOpenSection] = useState<string>();
  if (zeroTotalMethod) return null;

  const chooseLink = <SectionLink title={getString("chooseAnotherMethod")} onPress={() => setSheetOpen(true)} />;
  const showLinkedMessage = () =>
    AlertMessage.showSuccessMessage(getString("ovoConnectSuccess"), { seconds: LINKED_MESSAGE_SECONDS });
  return (
    <ChildContainerView title={getString("paymentMethod")} action={canChooseMethod && chooseLink}>
      {choice.error && <Notice isError text={getString("pageNotLoaded")} onRetry={choice.reload} />}
      {choice.unavailableMethodTitle && (
        <Notice text={getString("methodNoLongerAvailable", { method: choice.unavailableMethodTitle })} />
      )}
      {method && <ChosenMethod choice={choice} method={method} />}
      {!method && !areMethodsKnown && <View aria-busy style={styles.placeholder} />}
      {!method && areMethodsKnown && (
        <TextPrimary color={appColor.Hex.Hex686868}>
          {getString(canChooseMethod ? "noMethodChosen" : "methodAfterAddress")}
        </TextPrimary>
      )}
      {choice.hasSaveFailed && !choice.isBusy && (
        <Notice isError text={getString("methodNotSaved")} onRetry={choice.saveMethodAgain} />
      )}
      {isSheetOpen && (
        <ExpandSectionList
          choice={choice}
          openSection={openSection}
          onOpenSection={setOpenSection}
          onClose={() => setSheetOpen(false)}
        />
      )}
      {choice.ovoLinkingUrl && (
        <LinkingOvoView
          url={choice.ovoLinkingUrl}
          onLinkingOvoSuccess={showLinkedMessage}
          onClose={() => {
            choice.closeOvoLinking();
            // Reload the payment methods, because the account may be linked even if OVO's page didn't report it.
            choice.reload();
          }}
        />
      )}
    </ChildContainerView>
  );
}

/** Keeps the message visible while the payment methods are reloading. */
const LINKED_MESSAGE_SECONDS = 20;

const styles = StyleSheet.create({
  placeholder: { height: 62, borderRadius: 8, backgroundColor: appColor.Hex.HexF8F8F8 },
});
