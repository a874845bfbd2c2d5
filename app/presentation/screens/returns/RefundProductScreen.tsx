/*
 * Lets a shopper fill in a return request for one order and submit it. `useReturnRequestForm` owns
 * the address, the choices and the `isReady` and `isBusy` flags; this screen shows them and sends
 * changes back through the functions of the form. After a successful save, the callback first
 * tells the opening screen through `onSaved`, and then puts the confirmation in place of this
 * screen, with the order and the saved data as its params.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSelector } from "../../../data/store";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { DeviceHelper } from "../../../gateway/DeviceHelper";
import { GTMGateway } from "../../../integrations/GTMGateway";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { selectCustomer } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { AddButton } from "../../components/base/AddButton";
import { BlackButton } from "../../components/base/BlackButton";
import { bottomPanelStyle } from "../../components/feedback/bottomPanelStyle";
import { Loading } from "../../components/feedback/Loading";
import { FormScrollView } from "../../components/form/FormScrollView";
import { SectionDivider } from "../../components/order/OrderParts";
import { InformationProductReturn } from "./InformationProductReturn";
import { PickupAddress } from "./PickupAddress";
import { ReadOnlyField } from "./ReadOnlyField";
import { getQuantityError } from "./returnRules";
import { useReturnRequestForm } from "./useReturnRequestForm";

export function RefundProductScreen({ navigation, route }: ScreenProps<"RefundProduct">) {
  const { itemCard: order, onSaved } = route.params;
  useEffect(() => GTMGateway.sendScreenViewEvent("RefundProductScreen"), []);
  const customer = useAppSelector((state) => selectCustomer(state).data);
  // `||` also skips an empty number, so the phone of the billing address is used then. The number
  // is only displayed: the form hook gets the order, not this value.
  const phone = new CustomerHelper(customer).getInternalPhoneNumber() || order.billing_address?.telephone;
  // The number of these items also limits the number of choices. With an empty list, the button
  // for another choice never appears.
  const orderItems = new OrderHelper(order).productSimples ?? [];
  const form = useReturnRequestForm(order, (saved) => {
    onSaved?.();
    // Replace the form, so that Back can't open it again. Use this screen's own navigation, because the shopper may be
    // in another tab by now.
    navigation.replace(Routes.ConfirmRefundProduct, { itemCard: order, ...saved });
  });
  const { choices, isReady, isBusy } = form;

  // Choices are identified by their index, both as key and in `updateChoice`. This works while
  // choices are added at the end or changed in place; removing one from the middle would give its
  // key to the next one. `getQuantityError` also gets the whole list, because several choices can
  // draw on the same available quantity. With 3 order items, the add button shows for 1 or 2
  // choices and disappears at 3. The submit button is disabled while `isBusy`, so that a second
  // tap doesn't send the request again.
  return (
    <View style={styles.screen}>
      <FormScrollView contentContainerStyle={styles.content}>
        <View style={styles.facts}>
          <ReadOnlyField label={`${getString("nomorPesanan")}*`} value={order.increment_id} />
          <ReadOnlyField label={getString("email")} value={form.email} />
          <ReadOnlyField label={getString("phoneNumber")} value={phone} />
        </View>
        <SectionDivider />
        <PickupAddress address={form.address} onChange={form.pickAddress} />
        {choices.map((choice, index) => (
          <InformationProductReturn
            key={String(index)}
            orderItems={orderItems}
            choice={choice}
            quantityError={getQuantityError(choice, choices)}
            onChange={(changedChoice) => form.updateChoice(index, changedChoice)}
          />
        ))}
        {choices.length < orderItems.length && (
          <AddButton
            title={getString("tambahProdukLainnya").toUpperCase()}
            disabled={!isReady}
            style={styles.add}
            onPress={form.addChoice}
          />
        )}
      </FormScrollView>
      <View style={styles.bar}>
        <BlackButton
          title={getString("kirim").toUpperCase()}
          height={44}
          disabled={!isReady || isBusy}
          ignoresStrayTaps
          onPress={form.submit}
        />
      </View>
      <Loading loading={isBusy} />
    </View>
  );
}

const { Large, LargeXX } = appDimension.Spacing;

/**
 * The device's bottom space is added to the padding of the bar, which keeps the button above that
 * area. It is read once, when the module loads.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingBottom: LargeXX },
  facts: { gap: Large, padding: Large },
  add: { marginHorizontal: Large },
  bar: { ...bottomPanelStyle, padding: Large, paddingBottom: Large + DeviceHelper.bottomSpace() },
});
