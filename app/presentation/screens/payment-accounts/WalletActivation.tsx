/*
 * Shows a wallet's logo and guide above a phone field, and asks for a linking URL when the form is
 * submitted. The phone number and the member's record go to requestLinkingUrl, and the resulting
 * URL goes to onLinkingUrl. Opening that page is left to the caller, which also supplies all that
 * differs between wallets.
 */
import { StyleSheet } from "react-native";
import { useAppSelector } from "../../../data/store";
import { useSend } from "../../../data/useSend";
import type { Customer } from "../../../domain/member/memberRecords";
import { EMPTY_PHONE, type PhoneNumber } from "../../../domain/member/phoneNumber";
import { selectCustomer } from "../../../state/customer";
import type { Picture } from "../../../theme/Drawing";
import { getString } from "../../../theme/getString";
import { ImageRenderer } from "../../components/base/ImageRenderer";
import { TextPrimary } from "../../components/base/TextPrimary";
import { useWindowWidth } from "../../components/base/windowSize";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FormPage } from "../../components/form/FormPage";
import { PhoneField } from "../../components/form/PhoneField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { useShopForm } from "../../components/form/useShopForm";

type Props = {
  logo: Picture;
  guide: string;
  phoneLabel: string;
  /** Fetches the URL of the page on which the member agrees to link the wallet. */
  requestLinkingUrl: (phone: PhoneNumber, member: Partial<Customer>) => Promise<string>;
  onLinkingUrl: (url: string) => void;
};

/** Lets the member link a wallet by the phone number that is registered with it. */
export function WalletActivation({ logo, guide, phoneLabel, requestLinkingUrl, onLinkingUrl }: Props) {
  const member = useAppSelector((state) => selectCustomer(state).data);
  const { send, isBusy } = useSend(requestLinkingUrl, {
    success: onLinkingUrl,
    // The form stays mounted after a failure, so the member can correct the number and submit
    // again.
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  const form = useShopForm({
    values: { phone: EMPTY_PHONE },
    // The customer data can still be undefined at this point. The empty object stands in for it,
    // which is why requestLinkingUrl must accept a partial customer.
    send: ({ phone }) => send(phone, member ?? {}),
    isBusy,
  });
  // Half the window's width, used for both sides: a window 390 wide gives a logo of 195 by 195.
  const logoSize = useWindowWidth() / 2;
  return (
    <FormPage footer={<SubmitButton form={form} title={getString("verifyNow")} height={44} />}>
      <ImageRenderer source={logo} style={[styles.logo, { width: logoSize, height: logoSize }]} resizeMode="contain" />
      <TextPrimary textAlign="center">{guide}</TextPrimary>
      <PhoneField
        form={form}
        name="phone"
        label={phoneLabel}
        hasBoldLabel
        placeholder={getString("labelPhone")}
        note={getString("contohPhoneOrder")}
        marginTop={24}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: "center", marginVertical: 16 },
});
