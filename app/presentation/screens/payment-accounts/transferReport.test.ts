/*
 * Checks that pastTime replaces a time later today with the current one, 14:05, and leaves other
 * times as they are.
 */
import { dayjs } from "../../../domain/dayjs";
import { pastTime } from "./transferReport";

test.each([
  ["later today", "14:30", "05/01/2026", "14:05"],
  ["earlier today", "09:10", "05/01/2026", "09:10"],
  ["late on another day", "23:55", "04/01/2026", "23:55"],
  ["before a day is picked", "14:30", "", "14:30"],
])("the time of a transfer: %s", (_name, time, day, told) => {
  expect(pastTime(time, day, dayjs("2026-01-05T14:05"))).toBe(told);
});
