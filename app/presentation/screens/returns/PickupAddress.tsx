/*
 * Shows the pickup address that the parent holds, and lets the shopper replace it. Nothing is
 * stored here: the link hands `onChange` to the address selection, and a new address appears when
 * the parent passes it back as `address`. Without an address, a notice takes its place.
 */
import { StyleSheet, View } from "react-native";
import { formatAddressLines, getAddressLabel } from "../../../domain/member/address";
import type { Address } from "../../../domain/member/memberRecords";
import { openAddressSelection } from "../../../routing/openAddressSelection";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { FieldError } from "../../components/form/FieldError";
import { isCompletePickupAddress } from "./returnRules";

/**
 * `address` stays undefined as long as there is no pickup address.
 */
type Props = { address?: Address; onChange: (address: Address) => void };

/** The address where the courier collects the returned items. Members choose a saved address, guests type one. */
export function PickupAddress({ address, onChange }: Props) {
  const openAddressPicker = () => {
    // `orderNavigate` gives each address a button to use it.
    const addressBookParams = { orderNavigate: true, strTitle: getString("shippingAddress").toUpperCase() };
    openAddressSelection({ address, onChange, addressBookParams });
  };
  // An empty label counts as missing because of `||`, and the `office` text replaces it. An
  // incomplete address stays visible with the error below it, so the shopper can see what is
  // lacking.
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Heading fontSize={appDimension.Font.Medium} style={styles.title}>
          {getString("titleAddressOrder")}
        </Heading>
        <Touchable hitSlop={14} onPress={openAddressPicker}>
          <TextPrimary fontWeight="600" textDecorationLine="underline">
            {getString("pilihAlamatLain")}
          </TextPrimary>
        </Touchable>
      </View>
      {address ? (
        <>
          <TextPrimary fontWeight="700">{getAddressLabel(address) || getString("office")}</TextPrimary>
          <TextPrimary style={styles.lines}>{formatAddressLines(address).join("\n")}</TextPrimary>
          {!isCompletePickupAddress(address) && <FieldError text={getString("incompletePickupAddress")} />}
        </>
      ) : (
        <TextPrimary>{getString("noPickupAddress")}</TextPrimary>
      )}
    </View>
  );
}

/**
 * The title asks for at least 130 and then grows into the free width, which moves the link to the
 * right edge. If 130, the gap and the link don't fit in one row, `flexWrap` puts the link on the
 * next line.
 */
const styles = StyleSheet.create({
  section: { gap: 4, padding: appDimension.Spacing.Large },
  heading: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: appDimension.Spacing.Medium,
    marginBottom: 4,
  },
  title: { flexGrow: 1, flexBasis: 130 },
  lines: { lineHeight: 20 },
});
