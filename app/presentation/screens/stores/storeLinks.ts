/*
 * Opens a store in a web map or map app, calls it or shares its link. The functions return at once
 * and drop rejected promises, so callers don't learn of a failure.
 */
import { settings } from "../../../config/settings";
import type { Store } from "../../../domain/store/storeRecords";
import { links } from "../../../platform/links";
import { shareUrl } from "../../components/feedback/shareUrl";

const ignoreError = () => {};

const getStoreMapUrl = ({ latitude = 0, longitude = 0 }: Partial<Store>) =>
  `${settings.webMapUrl}/maps/place/${latitude},${longitude}`;

/** Opens the store on a web map, where the shopper can also get directions. */
export const openStoreOnWebMap = (store: Partial<Store>) =>
  void links.openExternally(getStoreMapUrl(store)).catch(ignoreError);

export function openStoreInMapApp(store: Partial<Store>) {
  // The map app gets numbers, so missing or non-numeric coordinates become 0. The URL keeps the
  // values as they are.
  const place = { latitude: Number(store.latitude) || 0, longitude: Number(store.longitude) || 0 };
  void links.openMap(place, getStoreMapUrl(store)).catch(ignoreError);
}

export const callStore = ({ phone = "" }: Partial<Store>) =>
  void links.openExternally(`tel:${phone}`).catch(ignoreError);

export const shareStore = (store: Partial<Store>) =>
  void shareUrl(store.name ?? "", getStoreMapUrl(store), store.name).catch(ignoreError);
