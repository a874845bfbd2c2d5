import type { Dayjs } from "dayjs";
import { DateTimeFormat } from "../../../config/orderConstants";
import type { PaymentConfirmationForm } from "../../../domain/member/accountRecords";
import type { Order } from "../../../domain/order/orderRecords";
import { SENDING_BANK_LIST } from "../../../domain/payment/sendingBanks";
import { getString } from "../../../theme/getString";

export type TransferFormValues = {
  amount: string;
  sendingBank: BankOption | null;
  otherBank: string;
  holder: string;
  /** "DD/MM/YYYY", or empty. */
  date: string;
  /** "HH:mm", or empty. */
  time: string;
  receivingBankId: number | undefined;
};

type BankOption = { key: string; label: string };

export const EMPTY_TRANSFER_FORM: TransferFormValues = {
  amount: "",
  sendingBank: null,
  otherBank: "",
  holder: "",
  date: "",
  time: "",
  receivingBankId: undefined,
};

export const SENDING_BANK_OPTIONS: readonly BankOption[] = SENDING_BANK_LIST.map(({ id, bank, commonName }) => ({
  key: id,
  label: commonName ? `${commonName} - ${bank}` : bank,
}));

const OTHER_BANK_KEY = "200";

export const isOtherBankOption = (bank: BankOption | null): boolean => bank?.key === OTHER_BANK_KEY;

/** If the phone's clock is slow, the order's date can be later than `today`, but must still be allowed. */
export const getLatestAllowedTransferDate = (today: string, orderDate = today): string =>
  orderDate > today ? orderDate : today;

/** Expects the time as "HH:mm", and the day as "DD/MM/YYYY". */
export function limitToCurrentTime(time: string, day: string, now: Dayjs): string {
  const currentTime = now.format(DateTimeFormat.TimeOrder);
  const isToday = day === now.format(DateTimeFormat.FullDayOrder);
  return isToday && time > currentTime ? currentTime : time;
}

/** Converts amounts such as "1.987.000" or "Rp 250.000,50" into the digits of whole rupiah. */
export function toRupiahDigits(amount: string): string {
  const wholeRupiah = amount.replace(/[.,]\d{1,2}\s*$/, "");
  return wholeRupiah.replace(/\D/g, "");
}

export const getAmountError = (amount: string): string | undefined =>
  Number(toRupiahDigits(amount)) > 0 ? undefined : getString("amountInDigits");

export function toPaymentConfirmation(values: TransferFormValues, order: Order): PaymentConfirmationForm {
  return {
    bankTransferInformation: {
      order_id: order.entity_id,
      // Despite its name, this field contains the id of the member.
      payment_id: order.customer_id,
      amount_transferred: toRupiahDigits(values.amount),
      sending_bank: values.sendingBank?.key ?? "",
      ...(isOtherBankOption(values.sendingBank) && { other_bank_name: values.otherBank }),
      account_holder_name: values.holder,
      date_of_transfer: values.date,
      time_of_transfer: values.time,
      receiving_bank: values.receivingBankId ?? 0,
    },
  };
}
