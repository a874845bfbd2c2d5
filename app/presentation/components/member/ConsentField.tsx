import { Routes } from "../../../config/Routes";
import { NavigationController } from "../../../gateway/NavigationController";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { CheckField } from "../form/CheckField";
import type { FieldProps } from "../form/useField";
import type { FormValues } from "../form/useShopForm";

/** The member's word on the shop's terms, with the ways to read them. */
export function ConsentField<Values extends FormValues>(field: FieldProps<Values, boolean>) {
  return (
    <CheckField {...field} label="Syarat & Ketentuan dan Kebijakan Privasi" marginTop={24}>
      {getString("byRegistering")}
      <ConsentLink title="Syarat & Ketentuan" route={Routes.TermAndCondition} />
      {AND}
      <ConsentLink title="Kebijakan Privasi " route={Routes.PrivacyPolicy} />
      {OF_THE_SHOP}
    </CheckField>
  );
}

const AND = " dan ";
const OF_THE_SHOP = "dari Kelvanti";

type LinkProps = { title: string; route: typeof Routes.TermAndCondition | typeof Routes.PrivacyPolicy };

const ConsentLink = ({ title, route }: LinkProps) => (
  <TextPrimary
    accessibilityRole="link"
    fontWeight="700"
    color={appColor.Hex.HexDA0300}
    onPress={() => NavigationController.navigate(route)}
  >
    {title}
  </TextPrimary>
);
