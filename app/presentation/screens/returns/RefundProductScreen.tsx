import { useEffect, useState } from "react";
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from "react-native";
import { Routes } from "../../../config/Routes";
import { useAppSelector } from "../../../data/store";
import { useLoad } from "../../../data/useLoad";
import { useSend } from "../../../data/useSend";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import type { Address } from "../../../domain/member/memberRecords";
import { OrderHelper } from "../../../domain/order/OrderHelper";
import { type ReturnItemChoice, returnForm } from "../../../domain/order/returnForm";
import { GTMGateway } from "../../../integrations/GTMGateway";
import type { ScreenProps } from "../../../integrations/routeParams";
import { selectCustomer } from "../../../state/customer";
import { getDistricts } from "../../../state/general";
import { createFormReturnRefund } from "../../../state/order";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { appImage } from "../../../theme/appImage";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { TextPrimary } from "../../components/base/TextPrimary";
import { Touchable } from "../../components/base/Touchable";
import { bottomPanel } from "../../components/feedback/bottomPanel";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Loading } from "../../components/feedback/Loading";
import { GreyBand } from "../../components/order/OrderParts";
import { FixedField } from "./FixedField";
import { InformationProductReturn } from "./InformationProductReturn";
import { PickupAddress } from "./PickupAddress";
import { isFindable, NOTHING_CHOSEN, quantityProblem, readyChoices } from "./returnRules";

/** Asks the shop to take products of an order back. */
export function RefundProductScreen({ navigation, route }: ScreenProps<"RefundProduct">) {
  const { itemCard: order } = route.params;
  useEffect(() => GTMGateway.sendScreenViewEvent("RefundProductScreen"), []);

  const customer = useAppSelector((state) => selectCustomer(state).data);
  const [pickedAddress, setPickedAddress] = useState<Address>();
  const address = pickedAddress ?? new CustomerHelper(customer).getDefaultAddress();
  const cityId = address?.extension_attributes?.city_id || undefined;
  const districts = useLoad(getDistricts, cityId).data;

  const lines = new OrderHelper(order).productSimples ?? [];
  const [choices, setChoices] = useState<readonly ReturnItemChoice[]>([NOTHING_CHOSEN]);
  const ready = address && isFindable(address) ? readyChoices(choices) : undefined;

  const email = order.billing_address?.email ?? order.customer_email;
  const { send, isBusy } = useSend(createFormReturnRefund, {
    // Another tab may show by now: this page goes on in its own.
    success: ({ returnForm }) => navigation.push(Routes.ConfirmRefundProduct, { itemCard: order, returnForm }),
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
  });
  const submit = () => {
    if (!address || !ready) return;
    if (cityId === undefined) DropDownHolder.showErrorAlert(NO_DISTRICT);
    else send(returnForm({ order, choices: ready, address, districts }), { email, available: ready[0]?.available });
  };

  return (
    <KeyboardAvoidingView
      style={styles.screen}
      behavior={Platform.OS === "ios" ? "padding" : undefined}
      keyboardVerticalOffset={100}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.facts}>
          <FixedField label={`${getString("nomorPesanan")}*`} value={order.increment_id ?? ""} />
          <FixedField label={getString("email")} value={email ?? ""} />
          <FixedField
            label={getString("phoneNumber")}
            value={new CustomerHelper(customer).getInternalPhoneNumber() || (order.billing_address?.telephone ?? "")}
          />
        </View>
        <GreyBand />
        <PickupAddress address={address} onChange={setPickedAddress} />
        {choices.map((choice, place) => (
          <InformationProductReturn
            key={String(place)}
            lines={lines}
            choice={choice}
            problem={quantityProblem(choice, choices)}
            onChange={(next) => setChoices((all) => all.with(place, next))}
          />
        ))}
        {choices.length < lines.length && (
          <Touchable
            disabled={!ready}
            style={[styles.add, !ready && styles.quiet]}
            onPress={() => setChoices((all) => [...all, NOTHING_CHOSEN])}
          >
            <appImage.Icons.AddSVG />
            <TextPrimary fontWeight="600">{getString("tambahProdukLainnya").toUpperCase()}</TextPrimary>
          </Touchable>
        )}
      </ScrollView>
      <View style={styles.bar}>
        <BlackButton
          title={getString("kirim").toUpperCase()}
          height={44}
          disabled={!ready || isBusy}
          onPress={submit}
        />
      </View>
      <Loading loading={isBusy} />
    </KeyboardAvoidingView>
  );
}

const NO_DISTRICT = "Missing District";

const { Small, Large, LargeXX } = appDimension.Spacing;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: appColor.White },
  content: { paddingBottom: LargeXX },
  facts: { gap: Large, padding: Large },
  add: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: Small,
    marginHorizontal: Large,
    borderWidth: 1,
    borderColor: appColor.Black,
  },
  quiet: { opacity: 0.4 },
  bar: { ...bottomPanel, padding: Large },
});
