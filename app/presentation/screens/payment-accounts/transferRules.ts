// What a shopper tells of a bank transfer, and what the shop is told of it.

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
  /** Id of a row of `RECEIVING_BANK_LIST`. */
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

/** Stands for every bank that the list lacks. */
export const isOtherBank = (bank: BankOption | null): boolean => bank?.key === "200";

/** The last day that a transfer can have. On a phone whose clock is behind, an order may be of tomorrow, and can be paid. */
export const getLatestTransferDate = (today: string, ordered = today): string => (ordered > today ? ordered : today);

/** A transfer of today was made by now at the latest. Times are "HH:mm", the day is "DD/MM/YYYY". */
export function limitToCurrentTime(time: string, day: string, now: Dayjs): string {
  const present = now.format(DateTimeFormat.TimeOrder);
  const isToday = day === now.format(DateTimeFormat.FullDayOrder);
  return isToday && time > present ? present : time;
}

/** Whole rupiah as digits, of "1.987.000", "Rp 250.000,50" or whatever else a bank or the shop writes. */
export const toRupiahDigits = (amount: string): string => amount.replace(/[.,]\d{1,2}\s*$/, "").replace(/\D/g, "");

/** What is wrong with the amount. */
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
