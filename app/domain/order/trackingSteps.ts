// What the timelines of parcels, orders and returns tell of their steps.

import { DateTimeFormat } from "../../config/orderConstants";
import { capitalized } from "../capitalized";
import { wib, wibAsStored } from "../wib";
import type { Order, ReturnRecord, Shipment, TrackingStep } from "./orderRecords";

export type TimelineEntry = { title: string; time: string; text?: string };

const DAY = "dddd, D MMM YYYY";
const HOUR = `${DateTimeFormat.TimeOrder} [WIB]`;

/** When a step was taken, as a text in Western Indonesian Time; such texts sort by time. */
const takenAt = ({ extension_attributes, created_at }: TrackingStep) =>
  extension_attributes?.time || wib(created_at, "YYYY-MM-DD HH:mm:ss");

/** Of two steps at the same time the back end lists the later one last. */
const newestFirst = (steps: readonly TrackingStep[]) =>
  [...steps].sort((one, other) => takenAt(one).localeCompare(takenAt(other))).reverse();

/** The way of a parcel, as its courier tells it. */
export const courierSteps = ({ comments }: Shipment): TimelineEntry[] =>
  newestFirst(comments ?? []).map((step) => ({
    title: `${step.extension_attributes?.status_label ?? ""} - ${wibAsStored(takenAt(step), DAY)}`,
    time: wibAsStored(takenAt(step), HOUR),
    text: step.comment,
  }));

/** What became of an order that waits in a store; the back end lists the newest step first. */
export const orderSteps = ({ status_histories }: Order): TimelineEntry[] =>
  (status_histories ?? []).map(({ created_at, extension_attributes }) => ({
    title: `${extension_attributes?.order_status_label ?? ""} - ${wib(created_at, DAY)}`,
    time: wib(created_at, HOUR),
    text: extension_attributes?.order_status_comment,
  }));

export const returnSteps = ({ comments }: ReturnRecord): TimelineEntry[] =>
  newestFirst(comments ?? []).map(({ status, created_at, extension_attributes }) => ({
    title: `${capitalized(status?.replaceAll("_", " "))}-${wib(created_at, DAY)}`,
    time: wib(created_at, HOUR),
    text: extension_attributes?.order_status_comment,
  }));
