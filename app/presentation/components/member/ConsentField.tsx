import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import { appColor } from "../../../theme/appColor";
import { getString } from "../../../theme/getString";
import { TextPrimary } from "../base/TextPrimary";
import { CheckboxField } from "../form/CheckboxField";
import type { FieldProps } from "../form/useField";
import type { FormValues } from "../form/useShopForm";

export function ConsentField<Values extends FormValues>(field: FieldProps<Values, boolean>) {
  return (
    <CheckboxField {...field} label={getString("termsAndPrivacy")} marginTop={24}>
      {getString("byRegistering")}
      <TermsLinks color={appColor.Hex.HexDA0300} />
    </CheckboxField>
  );
}

/** Completes a sentence such as "By registering, you agree to". */
export const TermsLinks = ({ color }: { color?: string }) => (
  <>
    <ConsentLink title={getString("terms")} route={Routes.TermAndCondition} color={color} />
    {AND}
    <ConsentLink title={getString("privacyPolicy")} route={Routes.PrivacyPolicy} color={color} />
    {OF_THE_SHOP}
  </>
);

const AND = ` ${getString("and")} `;
const OF_THE_SHOP = ` ${getString("ofTheShop")}`;

type LinkProps = { title: string; route: typeof Routes.TermAndCondition | typeof Routes.PrivacyPolicy; color?: string };

const ConsentLink = ({ title, route, color }: LinkProps) => (
  <TextPrimary
    accessibilityRole="link"
    fontWeight="700"
    color={color}
    onPress={() => NavigationController.navigate(route)}
  >
    {title}
  </TextPrimary>
);
