import { parseJakartaTime } from "../parseJakartaTime";
import { haversineFormulaHelper } from "./haversineFormulaHelper";
import { formatWeeklyHours, StoreLocationHelper } from "./StoreLocationHelper";
import type { OpeningHours, StoreAttributes } from "./storeRecords";

const open = { from: "10:00", to: "22:00" };

const setJakartaTime = (time: string) => jest.setSystemTime(parseJakartaTime(`${time}:00`));

/** 25 December 2030 is a Wednesday. */
const weekly: StoreAttributes = { business_hours: JSON.stringify({ Wednesday: open, Thursday: open }) };
const off = (...days_off: string[]): StoreAttributes => ({ ...weekly, days_off });

test.each<[string, string, StoreAttributes | undefined, boolean]>([
  ["closed a minute before the opening time", "2030-12-25 09:59", weekly, false],
  ["open from the opening time", "2030-12-25 10:00", weekly, true],
  ["closed from the closing time", "2030-12-25 22:00", weekly, false],
  ["closed on a weekday without hours", "2030-12-24 12:00", weekly, false],
  ["closed if the hours can't be read", "2030-12-25 12:00", { business_hours: "10-22" }, false],
  ["closed without any information", "2030-12-25 12:00", undefined, false],
  ["closed on a day off", "2030-12-25 12:00", off("2030-12-24", "2030-12-25"), false],
  ["open on the day after a day off", "2030-12-26 12:00", off("2030-12-25"), true],
  ["open within special hours", "2030-12-25 09:00", off("2030-12-25 08:00-12:00"), true],
  ["closed after special hours", "2030-12-25 13:00", off("2030-12-25 08:00-12:00"), false],
])("a store is %s", (_name, now, attributes, isOpen) => {
  setJakartaTime(now);
  expect(StoreLocationHelper.getOpeningStore({ extension_attributes: attributes })).toBe(isOpen);
});

const openAllDay = off("2030-12-25 00:00-24:00");

test.each([
  ["Bali", weekly, "2030-12-25 09:00", "2030-12-25 21:00"],
  ["Bali", openAllDay, "2030-12-24 23:00", "2030-12-25 23:00"],
  ["Banten", openAllDay, "2030-12-25 00:00", "2030-12-26 00:00"],
])("a store in %s with the hours %j opens at %s and closes at %s in Jakarta", (region, hours, opening, closing) => {
  const isOpen = (jakartaTime: string, minutesBefore = 0) => {
    setJakartaTime(jakartaTime);
    jest.setSystemTime(Date.now() - 60_000 * minutesBefore);
    return StoreLocationHelper.getOpeningStore({ region, extension_attributes: hours });
  };
  expect([isOpen(opening, 1), isOpen(opening)]).toEqual([false, true]);
  expect([isOpen(closing, 1), isOpen(closing)]).toEqual([true, false]);
});

test("prepares stores for the store list", () => {
  const near = { source_code: "A", name: "Senayan", region: "DKI Jakarta", postcode: "12190", latitude: -6.2216 };
  const stores = [
    { ...near, longitude: 106.8 },
    { source_code: "B", name: "Dago", city: "Bandung", region: "Jawa Barat" },
  ];
  StoreLocationHelper.processStoreData(stores, { latitude: -6.2, longitude: 106.8 });
  expect(stores).toMatchObject([
    { displayName: "Senayan (2 km)", displayAddress: "DKI Jakarta 12190", isShowOpening: false, description: "" },
    { displayName: "Dago", displayAddress: "Bandung, Jawa Barat " },
  ]);

  StoreLocationHelper.processStoreData(stores);
  expect(stores[0]).toMatchObject({ displayName: "Senayan" });
});

test("describes the opening hours in one line if they are the same every day, and otherwise sorted by day", () => {
  const unsortedDays = ["Saturday", "Friday", "Thursday", "Wednesday", "Tuesday", "Monday"] as const;
  const closedOnSunday: OpeningHours = Object.fromEntries(unsortedDays.map((day) => [day, open]));
  const openDaily = { ...closedOnSunday, Sunday: open };
  expect(StoreLocationHelper.getStoreOpenText(openDaily)).toEqual(["Senin-Minggu 10:00 -  22:00"]);
  expect(StoreLocationHelper.getStoreOpenText(closedOnSunday)).toHaveLength(6);

  const texts = StoreLocationHelper.getStoreOpenText({ ...closedOnSunday, Saturday: { from: "10:00", to: "23:00" } });
  expect(texts).toHaveLength(6);
  expect([texts[0], texts[5]]).toEqual(["Senin 10:00 -  22:00", "Sabtu 10:00 -  23:00"]);
  expect(StoreLocationHelper.getStoreOpenText({})).toEqual([]);
});

test.each([
  ["the hours are missing", undefined, ""],
  ["the hours are empty", "", ""],
  ["the hours can't be read", "10-22", ""],
  [
    "a day has no hours",
    '{"Monday":{"from":"10:00","to":"21:00"},"Tuesday":{"from":"","to":""},"Sunday":null}',
    "Senin",
  ],
])("shows only known opening hours if %s", (_name, business_hours, days) => {
  expect(formatWeeklyHours({ extension_attributes: { business_hours } })).toBe(days && `${days} 10:00 -  21:00 WIB`);
});

test("calculates distances", () => {
  expect(haversineFormulaHelper(-6.2, 106.8, -6.2, 106.8)).toBe(0);
  expect(haversineFormulaHelper(-6.2, 106.8, -7.2, 106.8)).toBeCloseTo(111.19, 2);
  expect(haversineFormulaHelper(-6.2, 106.8, -8.67, 115.21)).toBeCloseTo(967.02, 2);
});
