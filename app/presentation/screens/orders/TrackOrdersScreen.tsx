import { StyleSheet } from "react-native";
import { deleteSavedOrder } from "../../../data/checkout/savedOrders";
import { useSend } from "../../../data/useSend";
import { NavigationController } from "../../../routing/NavigationController";
import { Routes } from "../../../routing/Routes";
import type { ScreenProps } from "../../../routing/routeParams";
import { trackOrder } from "../../../state/customer";
import { appColor } from "../../../theme/appColor";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { Heading } from "../../components/base/Heading";
import { useOnScreenRemoved } from "../../components/base/useOnScreenRemoved";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { Notice } from "../../components/feedback/Notice";
import { useIgnoreEarlyTaps } from "../../components/feedback/useIgnoreEarlyTaps";
import { FormColumn } from "../../components/form/FormColumn";
import { FormScrollView } from "../../components/form/FormScrollView";
import { SubmitButton } from "../../components/form/SubmitButton";
import { TextField } from "../../components/form/TextField";
import { useShopForm } from "../../components/form/useShopForm";

/** Lets guests find an order by its number and e-mail address. */
export function TrackOrdersScreen({ route }: ScreenProps<"TrackOrders">) {
  const { notice, email = "", orderNumber = "", cartId: savedOrderCartId } = route.params ?? {};
  useIgnoreEarlyTaps(notice !== undefined);
  // While an order without a known number is saved, each app launch opens this screen. Delete the saved order when the
  // guest leaves the screen, because the guest has then seen the notice.
  useOnScreenRemoved(() => savedOrderCartId && deleteSavedOrder({ cartId: savedOrderCartId }));
  const { send, isBusy } = useSend(trackOrder, {
    success: (order) => NavigationController.navigate(Routes.OrderDetail, { order }),
    error: ({ message }) => DropDownHolder.showErrorAlert(message),
    isReadOnly: true,
  });
  const form = useShopForm({
    values: { email, orderNumber },
    // Remove the "#" and the blanks that an order number can contain if it was copied from a message.
    send: ({ email, orderNumber }) => send({ email, orderNumber: orderNumber.replace(/[#\s]/g, "") }),
    isBusy,
  });
  return (
    <FormScrollView style={styles.page} contentContainerStyle={styles.content}>
      <FormColumn>
        <Heading color={appColor.Hex.Hex686868}>{getString("pesananSebagaiTamu")}</Heading>
        {notice && <Notice text={getString(notice)} style={styles.notice} />}
        <TextField form={form} name="email" label={getString("email")} kind="email" marginTop={24} />
        <TextField
          form={form}
          name="orderNumber"
          label={`${getString("nomorPesanan")}*`}
          kind="number"
          maxLength={15}
          marginTop={12}
        />
        <SubmitButton form={form} title={getString("temukanPesanan").toUpperCase()} marginTop={28} />
      </FormColumn>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  notice: { marginTop: appDimension.Spacing.Large },
  page: { backgroundColor: appColor.White },
  content: { paddingVertical: appDimension.Spacing.LargeXX },
});
