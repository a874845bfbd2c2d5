/*
 * Shows the delivery address of the checkout, or an invitation to add one, with a button to change
 * it. The block keeps no address itself: the screens it opens get `onChange` as their callback,
 * and the new address comes back as the `address` prop. `linesOf` turns the record into the lines
 * to print.
 */
import { StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { attributeValue } from "../../../domain/catalog/attributeValue";
import { ALIAS_KEY, regionNameOf, SUB_DISTRIC_KEY } from "../../../domain/member/address";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { NavigationController } from "../../../gateway/NavigationController";
import { getString } from "../../../theme/getString";
import { ButtonText } from "../../components/base/ButtonText";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Card } from "./Card";

type Props = { address?: Address; onChange: (address: Address) => void };

/** Where the order goes to. Members pick from their book, guests fill in the one address of the order. */
export function AddressBlock({ address, onChange }: Props) {
  const open = () => {
    // A member without an address skips the book and goes straight to the form.
    if (address && CustomerHelper.isSignedIn()) {
      NavigationController.navigate(Routes.AddressBook, {
        selectMode: true,
        onSelect: onChange,
        onCreateAddressSuccess: onChange,
      });
    } else {
      // The form reports through the same callback as the book, so the caller needn't know which
      // screen was used.
      NavigationController.navigate(Routes.AddNewAddress, { onCreateAddressSuccess: onChange });
    }
  };
  return (
    <Card title={getString("shippingAddress")}>
      {address ? (
        <View>
          {linesOf(address).map((line) => (
            <TextPrimary key={line}>{line}</TextPrimary>
          ))}
        </View>
      ) : (
        <TextPrimary>{getString("addAddress")}</TextPrimary>
      )}
      <ButtonText
        title={getString(address ? "chooseAnotherAddress" : "addFirstAddress")}
        containerStyle={styles.button}
        onPress={open}
      />
    </Card>
  );
}

/**
 * Leaves out whatever is missing. With a sub-district "Gambir" and the city "Jakarta" the place
 * reads "Gambir, Jakarta"; with the city alone it is "Jakarta", without a stray comma.
 */
function linesOf(address: Address): string[] {
  const { firstname, street, city, postcode, telephone, custom_attributes } = address;
  const place = [attributeValue(custom_attributes, SUB_DISTRIC_KEY), city].filter(Boolean).join(", ");
  const region = `${regionNameOf(address)} ${postcode ?? ""}`;
  const lines = [attributeValue(custom_attributes, ALIAS_KEY), firstname, street?.[0], place, region, telephone];
  // The `trim` matters for the region line, which holds at least the space before the postcode.
  return lines.filter((line): line is string => Boolean(line?.trim()));
}

const styles = StyleSheet.create({ button: { alignSelf: "flex-start", marginTop: 8 } });
