import { DateTimeFormat } from "../../config/orderConstants";
import { capitalizeWords } from "../capitalizeWords";
import { formatUtcInJakartaTime, reformatJakartaTime } from "../jakartaTime";
import type { Order, ReturnRecord, Shipment, TrackingStep } from "./orderRecords";

export type TimelineEntry = { title: string; time: string; text?: string };

const DAY_FORMAT = "dddd, D MMM YYYY";
const TIME_FORMAT = `${DateTimeFormat.TimeOrder} [WIB]`;

/** Returns the step's time in Western Indonesian Time, in a format that can be sorted as text. */
const getStepTime = ({ extension_attributes, created_at }: TrackingStep) =>
  extension_attributes?.time || formatUtcInJakartaTime(created_at, "YYYY-MM-DD HH:mm:ss");

/**
 * The back end lists steps with the same time oldest first. Sorting in ascending order and then reversing the list puts
 * the newest of them first, too.
 */
const sortStepsNewestFirst = (steps: readonly TrackingStep[]) =>
  [...steps].sort((one, other) => getStepTime(one).localeCompare(getStepTime(other))).reverse();

export const getShipmentTimeline = ({ comments }: Shipment): TimelineEntry[] =>
  sortStepsNewestFirst(comments ?? []).map((step) => ({
    title: `${step.extension_attributes?.status_label ?? ""} - ${reformatJakartaTime(getStepTime(step), DAY_FORMAT)}`,
    time: reformatJakartaTime(getStepTime(step), TIME_FORMAT),
    text: step.comment,
  }));

/**
 * For orders that are collected in a store. The steps need no sorting, because the back end lists the newest one first.
 */
export const getOrderTimeline = ({ status_histories }: Order): TimelineEntry[] =>
  (status_histories ?? []).map(({ created_at, extension_attributes }) => ({
    title: `${extension_attributes?.order_status_label ?? ""} - ${formatUtcInJakartaTime(created_at, DAY_FORMAT)}`,
    time: formatUtcInJakartaTime(created_at, TIME_FORMAT),
    text: extension_attributes?.order_status_comment,
  }));

export const getReturnTimeline = ({ comments }: ReturnRecord): TimelineEntry[] =>
  sortStepsNewestFirst(comments ?? []).map(({ status, created_at, extension_attributes }) => ({
    title: `${capitalizeWords(status?.replaceAll("_", " "))}-${formatUtcInJakartaTime(created_at, DAY_FORMAT)}`,
    time: formatUtcInJakartaTime(created_at, TIME_FORMAT),
    text: extension_attributes?.order_status_comment,
  }));
