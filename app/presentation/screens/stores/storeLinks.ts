import { settings } from "../../../config/settings";
import type { Store } from "../../../domain/store/storeRecords";
import { links } from "../../../platform/links";
import { shareUrl } from "../../components/feedback/shareUrl";

const ignoreError = () => {};

const getMapUrl = ({ latitude = 0, longitude = 0 }: Partial<Store>) =>
  `${settings.webMapUrl}/maps/place/${latitude},${longitude}`;

/** Opens the store on a web map, where the shopper can also get directions. */
export const openWebMap = (store: Partial<Store>) => void links.openExternally(getMapUrl(store)).catch(ignoreError);

export function openMapApp(store: Partial<Store>) {
  const place = { latitude: Number(store.latitude) || 0, longitude: Number(store.longitude) || 0 };
  void links.openMap(place, getMapUrl(store)).catch(ignoreError);
}

export const callStore = ({ phone = "" }: Partial<Store>) =>
  void links.openExternally(`tel:${phone}`).catch(ignoreError);

export const shareStore = (store: Partial<Store>) =>
  void shareUrl(store.name ?? "", getMapUrl(store), store.name).catch(ignoreError);
