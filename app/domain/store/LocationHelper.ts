import { Routes } from "../../config/Routes";
import { NavigationController } from "../../gateway/NavigationController";
import { permissions } from "../../platform/permissions";
import { type Position, position } from "../../platform/position";
import { distanceToStore } from "./distanceToStore";
import type { Store } from "./storeRecords";

async function askForPosition(): Promise<Position | undefined> {
  return (await permissions.location("whenInUse")) === "granted" ? position.read() : undefined;
}

/** Opens the pages that want to know where the shopper is; they open all the same when the shopper doesn't tell. */
export const LocationHelper = {
  /** Opens the store locator. */
  async checkAndRequestPermission(): Promise<void> {
    const location = await askForPosition();
    NavigationController.navigate(Routes.Location, location && { location });
  },

  /** Opens the map of a store. */
  async checkAndRequestPermissionOrderDetail(store?: Store): Promise<void> {
    const distance = distanceToStore(await askForPosition(), store);
    const { name, city, region, postcode, street, phone, latitude, longitude, description } = store ?? {};
    const place = { name, city, region, postcode, street, phone, latitude, longitude, description };
    NavigationController.navigate(Routes.DetailMap, { distance, ...place });
  },

  getLocation(callback: (position?: Position) => void): void {
    position.read().then(callback);
  },
};
