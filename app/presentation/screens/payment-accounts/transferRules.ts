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
  /** An id from `RECEIVING_BANK_LIST`. */
  account: number | undefined;
};

type BankOption = { key: string; label: string };

export const EMPTY_TRANSFER_FORM: TransferFormValues = {
  amount: "",
  sendingBank: null,
  otherBank: "",
  holder: "",
  date: "",
  time: "",
  account: undefined,
};

export const SENDING_BANK_OPTIONS: readonly BankOption[] = SENDING_BANK_LIST.map(({ id, bank, commonName }) => ({
  key: id,
  label: commonName ? `${commonName} - ${bank}` : bank,
}));

/** The option for banks that the list doesn't contain. */
export const isOtherBank = (bank: BankOption | null): boolean => bank?.key === "200";

/** If the phone's clock is behind, the order can be dated tomorrow. Its day must still be allowed. */
export const getLatestTransferDate = (today: string, ordered = today): string => (ordered > today ? ordered : today);

/** A transfer that was made today can't be later than now. Times are "HH:mm", the day is "DD/MM/YYYY". */
export function limitToCurrentTime(time: string, day: string, now: Dayjs): string {
  const present = now.format(DateTimeFormat.TimeOrder);
  const isToday = day === now.format(DateTimeFormat.FullDayOrder);
  return isToday && time > present ? present : time;
}

/** Converts amounts such as "1.987.000" or "Rp 250.000,50" into the digits of whole rupiah. */
export const toRupiahDigits = (amount: string): string => amount.replace(/[.,]\d{1,2}\s*$/, "").replace(/\D/g, "");

export const getAmountError = (amount: string): string | undefined =>
  Number(toRupiahDigits(amount)) > 0 ? undefined : getString("amountInDigits");

export function toPaymentConfirmation(entry: TransferFormValues, order: Order): PaymentConfirmationForm {
  return {
    bankTransferInformation: {
      order_id: order.entity_id,
      payment_id: order.customer_id,
      amount_transferred: toRupiahDigits(entry.amount),
      sending_bank: entry.sendingBank?.key ?? "",
      ...(isOtherBank(entry.sendingBank) && { other_bank_name: entry.otherBank }),
      account_holder_name: entry.holder,
      date_of_transfer: entry.date,
      time_of_transfer: entry.time,
      receiving_bank: entry.account ?? 0,
    },
  };
}
