import { dayjs } from "../../../domain/dayjs";
import { getLatestTransferDate, limitToCurrentTime, toRupiahDigits } from "./transferRules";

test.each([
  ["later today", "14:30", "05/01/2026", "14:05"],
  ["earlier today", "09:10", "05/01/2026", "09:10"],
  ["late on another day", "23:55", "04/01/2026", "23:55"],
  ["before a day is picked", "14:30", "", "14:30"],
])("the time of a transfer: %s", (_name, time, day, told) => {
  expect(limitToCurrentTime(time, day, dayjs("2026-01-05T14:05"))).toBe(told);
});

test("the day of the order can be picked on a phone whose clock is behind", () => {
  const [today, tomorrow] = ["2026-01-05", "2026-01-06"] as const;
  expect([
    getLatestTransferDate(today, tomorrow),
    getLatestTransferDate(tomorrow, today),
    getLatestTransferDate(today),
  ]).toEqual([tomorrow, tomorrow, today]);
});

test.each([
  ["250000", "250000"],
  ["1.987.000", "1987000"],
  ["Rp 250.000,50", "250000"],
  ["1,987,000.00 ", "1987000"],
  ["Rp75.000,-", "75000"],
])("the shop is told %s in digits", (typed, digits) => expect(toRupiahDigits(typed)).toBe(digits));
