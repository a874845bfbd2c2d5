import { useNavigation } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { PaymentHelper } from "../../../domain/payment/PaymentHelper";
import type { SavedCard } from "../../../domain/payment/paymentRecords";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { Loading } from "../../components/feedback/Loading";
import { AccountActionButton, AccountDetailLayout, LabeledValue } from "./AccountDetailParts";
import { CardDeletionDialog } from "./CardDeletionDialog";
import { useCardDeletion } from "./useCardDeletion";

export function CardDetail({ card }: { card: Omit<SavedCard, "gateway_token"> }) {
  const { type, maskedCC, expirationDate } = PaymentHelper.parseCardDetails(card);
  const navigation = useNavigation();
  const deletion = useCardDeletion(() => navigation.goBack());
  return (
    <View style={styles.screen}>
      <AccountDetailLayout logo={type ? PaymentHelper.getCardIcon(type) : appImage.Icons.CardIcon}>
        {maskedCC && <LabeledValue label={getString("cardNumber")} value={PaymentHelper.formatNumberCard(maskedCC)} />}
        {expirationDate && (
          <LabeledValue label={getString("expired")} value={PaymentHelper.formatExpiryDate(expirationDate)} />
        )}
        <AccountActionButton
          isDanger
          title={getString("removeCredit")}
          onPress={() => deletion.openConfirmation(card.public_hash)}
        />
      </AccountDetailLayout>
      <CardDeletionDialog deletion={deletion} confirmText={getString("stop")} cancelText={getString("cancel")} />
      <Loading loading={deletion.isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
