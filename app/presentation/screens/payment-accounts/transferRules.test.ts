/*
 * Checks the limits on a transfer's time and date, and the conversion of typed amounts into
 * digits, with a fixed clock instead of the real one.
 */
import { dayjs } from "../../../domain/dayjs";
import { getLatestAllowedTransferDate, limitToCurrentTime, toRupiahDigits } from "./transferRules";

test.each([
  ["limits a later time today to the current time", "14:30", "05/01/2026", "14:05"],
  ["keeps an earlier time today", "09:10", "05/01/2026", "09:10"],
  ["keeps a late time on another day", "23:55", "04/01/2026", "23:55"],
  ["keeps the time while no day is chosen", "14:30", "", "14:30"],
])("%s", (_name, time, day, expected) => {
  expect(limitToCurrentTime(time, day, dayjs("2026-01-05T14:05"))).toBe(expected);
});

// Dates are written year first here, because the function compares them as text.
test.each([
  ["today, for an order from yesterday", "2026-01-04", "2026-01-05"],
  ["today, for an order without a date", undefined, "2026-01-05"],
  ["the day of the order, if the phone's clock is behind", "2026-01-06", "2026-01-06"],
])("allows transfers until %s", (_name, orderDate, expected) => {
  expect(getLatestAllowedTransferDate("2026-01-05", orderDate)).toBe(expected);
});

// Covers a decimal part followed by a space, and ",-", which has no decimals and only loses its
// signs.
test.each([
  ["250000", "250000"],
  ["1.987.000", "1987000"],
  ["Rp 250.000,50", "250000"],
  ["1,987,000.00 ", "1987000"],
  ["Rp75.000,-", "75000"],
])("converts %s into digits", (typed, digits) => expect(toRupiahDigits(typed)).toBe(digits));
