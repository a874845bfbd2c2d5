/*
 * Collects the details of a bank transfer for an order and reports them to the back end. The
 * fields share one form object, which checks the values and passes them through
 * toPaymentConfirmation to reportTransfer. The result reaches the caller through onSettled and the
 * shopper through a message. Once a report is accepted, the fields stay read-only and a disabled
 * button replaces the submit button.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { DateTimeFormat } from "../../../config/orderConstants";
import { sendRequest } from "../../../data/sendRequest";
import { useSend } from "../../../data/useSend";
import { dayjs } from "../../../domain/dayjs";
import type { PaymentConfirmationForm } from "../../../domain/member/accountRecords";
import type { Order } from "../../../domain/order/orderRecords";
import { addConfirmationPayment } from "../../../state/customer";
import { appDimension } from "../../../theme/appDimension";
import { getString } from "../../../theme/getString";
import { BlackButton } from "../../components/base/BlackButton";
import { AlertMessage } from "../../components/feedback/AlertMessage";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { FormPage } from "../../components/form/FormPage";
import { PickerField } from "../../components/form/PickerField";
import { SubmitButton } from "../../components/form/SubmitButton";
import { TextField } from "../../components/form/TextField";
import { useField } from "../../components/form/useField";
import { type ShopForm, useShopForm } from "../../components/form/useShopForm";
import { ModalDateTimeOrderPicker } from "./ModalDateTimeOrderPicker";
import { ReceivingBanks } from "./ReceivingBanks";
import {
  EMPTY_TRANSFER_FORM,
  getAmountError,
  isOtherBankOption,
  SENDING_BANK_OPTIONS,
  type TransferFormValues,
  toPaymentConfirmation,
} from "./transferRules";

type Props = {
  /**
   * Supplies the order and member ids for the confirmation, and the creation time that limits the
   * date picker.
   */
  order: Order;
  /** Also called after the shopper has left the screen. */
  onSettled?: (isAccepted: boolean) => void;
  header: ReactNode;
};

export function TransferForm({ order, onSettled, header }: Props) {
  // Nothing sets this back to false, so another report needs a newly mounted form.
  const [isAccepted, setAccepted] = useState(false);
  // Calls onSettled from within the request, not from the handlers below, which only deal with
  // what this screen shows.
  const reportTransfer = async (confirmation: PaymentConfirmationForm) => {
    try {
      await sendRequest(addConfirmationPayment, confirmation);
    } catch (error) {
      onSettled?.(false);
      // Rethrown so that useSend also sees the failure and can show the error. Swallowing it here
      // would make a rejected report look accepted.
      throw error;
    }
    // Stands outside the try block. Otherwise an exception thrown by this callback would be caught
    // above and reported a second time, as a failure.
    onSettled?.(true);
  };
  const { send, isBusy } = useSend(reportTransfer, {
    success() {
      setAccepted(true);
      AlertMessage.showSuccessMessage(getString("confirmationSuccess"));
    },
    // When the back end rejects a guest with status 401, replace its message, which is too technical for shoppers.
    error: ({ status, message }) =>
      DropDownHolder.showErrorAlert(status === 401 ? getString("transferNotConfirmed") : message),
  });
  const form = useShopForm<TransferFormValues>({
    values: EMPTY_TRANSFER_FORM,
    checks: { amount: getAmountError },
    optional: ["otherBank", "date", "time"],
    // The form keeps the amount as typed and converts it only here: "Rp 250.000" is sent as
    // "250000".
    send: (values) => send(toPaymentConfirmation(values, order)),
    isBusy,
  });
  // Locks the fields during sending too, so that the values on screen stay the ones that were
  // sent.
  const isReadOnly = isBusy || isAccepted;
  // The creation time is read as UTC and then moved to the phone's time zone, which can change the
  // day: 20:00 UTC on 4 January is 03:00 on 5 January at UTC+7, so 5 January becomes the earliest
  // date.
  const earliestDate = order.created_at && dayjs.utc(order.created_at).local().format(DateTimeFormat.FullYearMonthDate);
  const title = getString("konfirmasi").toUpperCase();
  return (
    <FormPage
      footer={
        isAccepted ? (
          <BlackButton title={title} height={44} disabled />
        ) : (
          <SubmitButton form={form} title={title} height={44} />
        )
      }
    >
      {header}
      <TextField
        form={form}
        name="amount"
        kind="number"
        label={getString("jumlahYangDitransfer")}
        editable={!isReadOnly}
      />
      <SendingBankField form={form} isReadOnly={isReadOnly} />
      <TextField
        form={form}
        name="holder"
        kind="name"
        label={getString("namaDalamRekening")}
        editable={!isReadOnly}
        marginTop={8}
      />
      <View style={styles.dateAndTime}>
        <View style={styles.half}>
          <ModalDateTimeOrderPicker form={form} currentMode="date" earliestDate={earliestDate} disabled={isReadOnly} />
        </View>
        <View style={styles.half}>
          <ModalDateTimeOrderPicker form={form} currentMode="time" disabled={isReadOnly} />
        </View>
      </View>
      <ReceivingBankField form={form} isReadOnly={isReadOnly} />
    </FormPage>
  );
}

type FieldProps = { form: ShopForm<TransferFormValues>; isReadOnly: boolean };

/**
 * Shows the text field for the bank's name only while the "other bank" option is chosen. Picking a
 * listed bank clears that name, so that no hidden text stays in the form.
 */
function SendingBankField({ form, isReadOnly }: FieldProps) {
  const { value } = useField<TransferFormValues, TransferFormValues["sendingBank"]>({ form, name: "sendingBank" });
  return (
    <>
      <PickerField
        form={form}
        name="sendingBank"
        label={getString("nameBank")}
        placeholder={getString("pickSendingBank")}
        options={SENDING_BANK_OPTIONS}
        onPick={(bank) => !isOtherBankOption(bank) && form.setValue("otherBank", "")}
        disabled={isReadOnly}
        marginTop={16}
      />
      {isOtherBankOption(value) && (
        <TextField
          form={form}
          name="otherBank"
          label={getString("otherBankName")}
          editable={!isReadOnly}
          marginTop={8}
        />
      )}
    </>
  );
}

/**
 * Connects the list of receiving banks to the form. While the form is read-only, the list gets no
 * onChoose handler, so a press can't change the value.
 */
function ReceivingBankField({ form, isReadOnly }: FieldProps) {
  const { ref, value, error, change } = useField<TransferFormValues, number | undefined>({
    form,
    name: "receivingBankId",
  });
  return <ReceivingBanks ref={ref} chosenId={value} error={error} onChoose={isReadOnly ? undefined : change} />;
}

const { Medium } = appDimension.Spacing;

/**
 * Two halves need 296 points plus the gap to share a row; with less room, the time moves below the
 * date.
 */
const styles = StyleSheet.create({
  dateAndTime: { flexDirection: "row", flexWrap: "wrap", gap: Medium, marginTop: 16 },
  // On narrow screens, date and time wrap, so that both stay readable.
  half: { flex: 1, minWidth: 148 },
});
