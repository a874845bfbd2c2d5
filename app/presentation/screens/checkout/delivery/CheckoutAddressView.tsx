import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../../data/store";
import { getAttributeValue } from "../../../../domain/catalog/getAttributeValue";
import { ALIAS_KEY, formatAddressLines } from "../../../../domain/member/address";
import type { Address } from "../../../../domain/member/memberRecords";
import { NavigationController } from "../../../../routing/NavigationController";
import { openAddressSelection } from "../../../../routing/openAddressSelection";
import { Routes } from "../../../../routing/Routes";
import { selectCountryCode, selectCustomer } from "../../../../state/customer";
import { getString } from "../../../../theme/getString";
import { AddButton } from "../../../components/base/AddButton";
import { TextPrimary } from "../../../components/base/TextPrimary";
import { useSignedIn } from "../../../components/base/useSignedIn";
import { FieldError } from "../../../components/form/FieldError";
import { ProfilePlaceholder } from "../../../components/member/ProfilePlaceholder";
import { ChildContainerView } from "../ChildContainerView";
import { SectionLink } from "../SectionLink";

type Props = { address?: Address; errorMessage?: string; onChange: (address: Address) => void };

/** Members choose an address from their address book. Guests enter one for this order only, and can edit it. */
export function CheckoutAddressView({ address, errorMessage, onChange }: Props) {
  const countries = useAppSelector((state) => selectCountryCode(state).data);
  const hasProfile = useAppSelector((state) => Boolean(selectCustomer(state).data));
  const isLoadingProfile = useSignedIn() && !hasProfile;
  const openAddressForm = () =>
    NavigationController.navigate(Routes.AddNewAddress, { onCreateAddressSuccess: onChange });
  // Opens the address book for members, and the form with the entered address for guests.
  const changeAddress = () => openAddressSelection({ address, onChange });
  const changeLink = <SectionLink title={getString("chooseAnotherAddress")} onPress={changeAddress} />;
  if (!address && isLoadingProfile) {
    return (
      <ChildContainerView title={getString("shippingAddress")}>
        <View style={styles.loading}>
          <ProfilePlaceholder />
        </View>
      </ChildContainerView>
    );
  }
  if (!address) {
    // In this case, an error means that the chosen address was deleted. The member may have others.
    return (
      <ChildContainerView title={getString("shippingAddress")} action={errorMessage && changeLink}>
        {errorMessage ? <FieldError text={errorMessage} /> : <TextPrimary>{getString("addAddress")}</TextPrimary>}
        <AddButton title={getString("addFirstAddress")} style={styles.add} onPress={openAddressForm} />
      </ChildContainerView>
    );
  }
  const label = getAttributeValue(address.custom_attributes, ALIAS_KEY);
  return (
    <ChildContainerView title={getString("shippingAddress")} action={changeLink}>
      <View>
        {label !== "" && <TextPrimary fontWeight="600">{label}</TextPrimary>}
        <TextPrimary style={styles.lines}>{formatAddressLines(address, countries).join("\n")}</TextPrimary>
      </View>
      <FieldError text={errorMessage} />
    </ChildContainerView>
  );
}

const styles = StyleSheet.create({
  loading: { minHeight: 120 },
  lines: { lineHeight: 20 },
  add: { borderRadius: 22 },
});
