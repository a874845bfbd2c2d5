import type { Dayjs } from "dayjs";
import { DAY_IN_WEEK } from "../../config/orderConstants";
import { parseJson } from "../../gateway/parseJson";
import type { Position } from "../../platform/position";
import { getString } from "../../theme/getString";
import { dayjs } from "../dayjs";
import { getCurrentJakartaTime } from "../jakartaTime";
import { getStoreTimeZone } from "./getStoreTimeZone";
import { haversineFormulaHelper } from "./haversineFormulaHelper";
import type { OpeningHours, Store, StoreAttributes, TimeRange } from "./storeRecords";

const WEEK = [
  { weekday: "Monday", dayNumber: DAY_IN_WEEK.MONDAY, label: "dayMonDay" },
  { weekday: "Tuesday", dayNumber: DAY_IN_WEEK.TUESDAY, label: "dayTuesday" },
  { weekday: "Wednesday", dayNumber: DAY_IN_WEEK.WEDNESDAY, label: "dayWednesday" },
  { weekday: "Thursday", dayNumber: DAY_IN_WEEK.THURSDAY, label: "dayThursday" },
  { weekday: "Friday", dayNumber: DAY_IN_WEEK.FRIDAY, label: "dayFriday" },
  { weekday: "Saturday", dayNumber: DAY_IN_WEEK.SATURDAY, label: "daySaturday" },
  { weekday: "Sunday", dayNumber: DAY_IN_WEEK.SUNDAY, label: "daySunday" },
] as const;

const getOpenDays = (openingHours: OpeningHours) =>
  WEEK.flatMap(({ weekday, dayNumber, label }) => {
    const hours = openingHours[weekday];
    return hours?.from && hours.to ? { dayNumber, label, hours } : [];
  });

const parseOpeningHours = (attributes?: StoreAttributes) => parseJson<OpeningHours>(attributes?.business_hours) ?? {};

const formatOpeningHours = (days: string, { from, to }: TimeRange) => `${days} ${from} -  ${to}`;

function toMinutesSinceMidnight(time = ""): number {
  const [hours = Number.NaN, minutes = Number.NaN] = time.split(":").map(Number);
  return 60 * hours + minutes;
}

export function formatStoreRegion({ city, region = "", postcode = "" }: Partial<Store>): string {
  const cityPrefix = city ? `${city}, ` : "";
  return `${cityPrefix}${region} ${postcode}`;
}

/** Returns one line, or one for each day if the hours differ. The text is empty if the hours aren't known. */
export function formatWeeklyHours({ region, extension_attributes }: Partial<Store> = {}): string {
  const lines = StoreLocationHelper.getStoreOpenText(parseOpeningHours(extension_attributes));
  return lines.map((line) => `${line} ${getStoreTimeZone(region).name}`).join("\n");
}

export const StoreLocationHelper = {
  /** Changes the given records, so don't pass records from the Redux state. */
  processStoreData(stores?: Store[] | null, position?: Position): void {
    for (const store of stores ?? []) {
      const { extension_attributes } = store;
      const distance = StoreLocationHelper.getStoreDistance(position, store);
      store.displayName = (store.name ?? "") + (distance && ` (${distance} km)`);
      store.displayAddress = formatStoreRegion(store);
      store.isOpening = StoreLocationHelper.getOpeningStore(store);
      store.isShowOpening = StoreLocationHelper.isValidBusinessData(extension_attributes);
      store.description ??= "";
    }
  },

  getStoreDistance(position: Position | undefined, { latitude, longitude }: Partial<Position>): string {
    if (!position?.latitude || !position.longitude || !latitude || !longitude) return "";
    return String(Math.round(haversineFormulaHelper(position.latitude, position.longitude, latitude, longitude)));
  },

  sortSoreLocation(stores: Store[], position?: Position): Store[] {
    if (!position) return stores;
    const getDistance = ({ latitude = 0, longitude = 0 }: Store) =>
      haversineFormulaHelper(position.latitude, position.longitude, latitude, longitude);
    return stores.sort((one, other) => getDistance(one) - getDistance(other));
  },

  isValidBusinessData: (attributes?: StoreAttributes): boolean =>
    Boolean(attributes?.days_off?.length || attributes?.business_hours),

  /** Returns whether the store is open now. */
  getOpeningStore({ region, extension_attributes: attributes }: Partial<Store>): boolean {
    const now = getCurrentJakartaTime().add(getStoreTimeZone(region).hoursAheadOfJakarta, "hour");
    const special = StoreLocationHelper.processSpecialOpeningHour(attributes?.days_off, now);
    if (special !== undefined) return special;

    const today = StoreLocationHelper.getOpeningDate(parseOpeningHours(attributes), now);
    return StoreLocationHelper.processOpeningHour(today?.from, today?.to, now);
  },

  /** Returns whether the store is open now, or `undefined` if today has no special opening hours. */
  processSpecialOpeningHour(daysOff: string[] | null | undefined, now: Dayjs): boolean | undefined {
    const today = daysOff?.filter((entry) => StoreLocationHelper.isMatchWithToDay(entry, now)).at(-1);
    return today === undefined ? undefined : StoreLocationHelper.getSpecialOpeningHour(today, now);
  },

  isMatchWithToDay: (entry: string, now: Dayjs): boolean => dayjs.utc(entry.split(" ")[0]).isSame(now, "day"),

  /** Returns whether the store is open now. An entry without hours means that the store is closed all day. */
  getSpecialOpeningHour(entry: string, now: Dayjs): boolean {
    const [, ...hours] = entry.split(" ");
    const [from, to] = hours.join("").split("-");
    return StoreLocationHelper.processOpeningHour(from, to, now);
  },

  processOpeningHour(from: string | undefined, to: string | undefined, now: Dayjs): boolean {
    const minutes = toMinutesSinceMidnight(now.format("HH:mm"));
    return toMinutesSinceMidnight(from) <= minutes && minutes < toMinutesSinceMidnight(to);
  },

  getOpeningDate(hours: OpeningHours, now: Dayjs): TimeRange | undefined {
    return StoreLocationHelper.convertToMap(hours).get(now.day());
  },

  convertToMap(openingHours: OpeningHours): Map<number, TimeRange> {
    return new Map(getOpenDays(openingHours).map(({ dayNumber, hours }) => [dayNumber, hours]));
  },

  isSameOpenInWeek(openingHours: OpeningHours): boolean {
    const { from, to } = openingHours.Monday ?? {};
    return getOpenDays(openingHours).every(({ hours }) => hours.from === from && hours.to === to);
  },

  getStoreOpenText(hours: OpeningHours): string[] {
    const isOpenDaily = getOpenDays(hours).length === WEEK.length;
    if (!hours.Monday || !isOpenDaily || !StoreLocationHelper.isSameOpenInWeek(hours))
      return StoreLocationHelper.getOpeningTimes(hours);
    return [formatOpeningHours(`${getString("dayMonDay")}-${getString("daySunday")}`, hours.Monday)];
  },

  getOpeningTimes(openingHours: OpeningHours): string[] {
    return getOpenDays(openingHours).map(({ label, hours }) => formatOpeningHours(getString(label), hours));
  },
};
