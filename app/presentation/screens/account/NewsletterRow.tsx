import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSend } from "../../../data/useSend";
import type { Customer } from "../../../domain/member/memberRecords";
import { updateProfile } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackSwitch } from "../../components/base/BlackSwitch";
import { TextPrimary } from "../../components/base/TextPrimary";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";

const TITLE = getString("newsletter");

export function NewsletterRow({ customer: { extension_attributes } }: { customer: Customer }) {
  const isSubscribed = extension_attributes?.is_subscribed === true;
  const [wantsNewsletter, setWantsNewsletter] = useState(isSubscribed);
  const { send, isBusy } = useSend(updateProfile, {
    success: () => {
      if (wantsNewsletter) AlertMessage.showSuccessMessage(getString("newsletterSaved"));
    },
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  return (
    <View style={styles.row}>
      <View style={styles.text}>
        <TextPrimary fontSize={appDimension.Font.Medium} fontWeight="600">
          {TITLE}
        </TextPrimary>
        <TextPrimary color={appColor.Hex.Hex717272}>{getString("newLetterSignUp")}</TextPrimary>
      </View>
      <BlackSwitch
        accessibilityLabel={TITLE}
        // Show the new value while it is being saved.
        value={isBusy ? wantsNewsletter : isSubscribed}
        disabled={isBusy}
        onValueChange={(newValue) => {
          setWantsNewsletter(newValue);
          send({ wantsNewsletter: newValue });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Large, marginTop: 32 },
  text: { flex: 1 },
});
