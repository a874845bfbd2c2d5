import { ScrollView, StyleSheet, View } from "react-native";
import { PAYMENT_SECTION } from "../../../../domain/payment/paymentMethods";
import { appColor } from "../../../../theme/appColor";
import { getString } from "../../../../theme/getString";
import { SlideIn } from "../../../components/base/SlideIn";
import { getWindowHeight } from "../../../components/base/windowSize";
import { BottomSheet } from "../../../components/feedback/BottomSheet";
import { Notice } from "../../../components/feedback/Notice";
import { CollapsibleHeader } from "../CollapsibleHeader";
import { getVisiblePaymentSections } from "./choiceRules";
import { MethodOption } from "./MethodOption";
import { findMethodUnavailableReason, getPaymentMethodKey, isSamePaymentMethod } from "./methodRules";
import type { PaymentChoiceState } from "./usePaymentChoice";

type Props = {
  choice: PaymentChoiceState;
  /** The title of the expanded section. It stays expanded when the sheet is closed and opened again. */
  openSection?: string;
  onOpenSection: (title: string) => void;
  onClose: () => void;
};

/** A sheet with all payment methods. Unavailable methods show the reason. */
export const ExpandSectionList = ({ choice, openSection, onOpenSection, onClose }: Props) => (
  <BottomSheet title={getString("paymentMethod2")} onClose={onClose} hasCloseButton>
    {/* A card field below the sheet can still have the focus. Then Android 10 and older would ignore the first tap. */}
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.list} contentContainerStyle={styles.content}>
      {choice.error && <Notice isError text={getString("pageNotLoaded")} onRetry={choice.reload} />}
      {getVisiblePaymentSections(choice.sections, choice.isMember).map(({ sectionTitle, sectionData }) => {
        const isOpen = sectionTitle === openSection;
        const isInstantSection = sectionTitle === PAYMENT_SECTION.INSTANT_SECTION;
        const isCardSection = sectionTitle === PAYMENT_SECTION.VISA_SECTION;
        return (
          <View key={sectionTitle} style={styles.section}>
            <CollapsibleHeader title={sectionTitle} isOpen={isOpen} onPress={() => onOpenSection(sectionTitle)} />
            {isOpen && (
              <SlideIn from="bottom">
                <View accessibilityRole="radiogroup" accessibilityLabel={sectionTitle}>
                  {sectionData.map((method) => (
                    <MethodOption
                      key={getPaymentMethodKey(method)}
                      method={method}
                      unavailableReason={findMethodUnavailableReason(method, choice.orderConditions)}
                      isChosen={isSamePaymentMethod(method, choice.method)}
                      onChoose={() => {
                        onClose();
                        choice.chooseMethod(method);
                      }}
                      onLink={() => {
                        onClose();
                        choice.linkWallet(method);
                      }}
                    />
                  ))}
                </View>
                {isInstantSection && choice.orderConditions.walletProblem === "walletsNotLoaded" && (
                  <Notice isError text={getString("walletsNotLoaded")} onRetry={choice.reload} />
                )}
                {isCardSection && choice.savedCards.error !== undefined && (
                  <Notice isError text={getString("savedCardsNotLoaded")} onRetry={choice.savedCards.reload} />
                )}
              </SlideIn>
            )}
          </View>
        );
      })}
    </ScrollView>
  </BottomSheet>
);

const styles = StyleSheet.create({
  list: { maxHeight: getWindowHeight() * 0.7 },
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  section: { borderTopWidth: 1, borderColor: appColor.Hex.HexE5E5E5 },
});
