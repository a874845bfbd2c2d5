/*
 * Shows a switch for the newsletter subscription and saves a change through `updateProfile`. The
 * saved state comes from `customer`, and `newValue` only bridges the time while a request runs. A
 * failed request therefore needs no rollback: as soon as `isBusy` is false, the switch shows the
 * saved state again.
 */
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
  // A missing `extension_attributes` or a missing flag counts as not subscribed, so the switch
  // gets a real boolean.
  const isSubscribed = extension_attributes?.is_subscribed === true;
  const [newValue, setNewValue] = useState(isSubscribed);
  const { send, isBusy } = useSend(updateProfile, {
    // The second argument is the change that was passed to `send`, so the message depends on what
    // was requested.
    success(_response, { wantsNewsletter }) {
      // Unsubscribing needs no message.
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
        // `updateProfile` changes `customer` before `isBusy` becomes false. Until then, show the new value.
        value={isBusy ? newValue : isSubscribed}
        disabled={isBusy}
        ignoresStrayTaps
        onValueChange={(wantsNewsletter) => {
          // Without this, the switch would jump back to the old value during the request, because
          // it shows `newValue` while `isBusy` is true.
          setNewValue(wantsNewsletter);
          send({ wantsNewsletter });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: appDimension.Spacing.Large, marginTop: 32 },
  text: { flex: 1 },
});
