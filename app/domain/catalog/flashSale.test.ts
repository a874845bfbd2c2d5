import { type FlashSaleRecord, getRunningSale } from "./flashSale";

const arrivedAt = Date.parse("2030-06-01T12:00:00Z");
const sale = (time_left?: number) =>
  ({ arrivedAt, countdown: { countdown: { title: "Flash Sale", time_left } } }) as FlashSaleRecord;

test.each<[string, FlashSaleRecord | undefined, number, number | undefined]>([
  ["one that has just been told of", sale(3600), 0, 3600],
  ["one that the device has kept for half an hour", sale(3600), 1800, 1800],
  ["one that has ended meanwhile", sale(3600), 3600, undefined],
  ["one that had ended before", sale(-20), 0, undefined],
  ["one without a time", sale(), 0, undefined],
  ["none", undefined, 0, undefined],
])("time left of a sale: %s", (_name, record, secondsLater, timeLeft) => {
  expect(getRunningSale(record, arrivedAt + secondsLater * 1000)?.timeLeft).toBe(timeLeft);
});
