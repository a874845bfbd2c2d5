import { type FlashSaleRecord, getRunningFlashSale } from "./flashSale";

const arrivedAt = Date.parse("2030-06-01T12:00:00Z");
const sale = (time_left?: number) =>
  ({ arrivedAt, countdown: { countdown: { title: "Flash Sale", time_left } } }) as FlashSaleRecord;

test.each<[string, FlashSaleRecord | undefined, number, number | undefined]>([
  ["a sale that has just been loaded", sale(3600), 0, 3600],
  ["a sale that was loaded half an hour ago", sale(3600), 1800, 1800],
  ["a sale that has ended since it was loaded", sale(3600), 3600, undefined],
  ["a sale that ended before it was loaded", sale(-20), 0, undefined],
  ["a sale without a time", sale(), 0, undefined],
  ["no sale", undefined, 0, undefined],
])("calculates the time left: %s", (_name, record, secondsLater, timeLeft) => {
  expect(getRunningFlashSale(record, arrivedAt + secondsLater * 1000)?.timeLeft).toBe(timeLeft);
});
