// Ways out of the application that a store offers.

import { settings } from "../../../config/settings";
import type { Store } from "../../../domain/store/storeRecords";
import { links } from "../../../platform/links";
import { shareUrl } from "../../components/feedback/shareUrl";

const ignore = () => {};

const pageOf = ({ latitude = 0, longitude = 0 }: Partial<Store>) =>
  `${settings.webMapUrl}/maps/place/${latitude},${longitude}`;

/** The page of the web map, from which the way there can be asked for. */
export const openPlace = (store: Partial<Store>) => void links.openExternally(pageOf(store)).catch(ignore);

/** The phone's own map. */
export function openMap(store: Partial<Store>) {
  const place = { latitude: Number(store.latitude) || 0, longitude: Number(store.longitude) || 0 };
  void links.openMap(place, pageOf(store)).catch(ignore);
}

export const callStore = ({ phone = "" }: Partial<Store>) => void links.openExternally(`tel:${phone}`).catch(ignore);

export const shareStore = (store: Partial<Store>) =>
  void shareUrl(store.name ?? "", pageOf(store), store.name).catch(ignore);
