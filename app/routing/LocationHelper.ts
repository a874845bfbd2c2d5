import type { Store } from "../domain/store/storeRecords";
import { permissions } from "../platform/permissions";
import { type Position, position } from "../platform/position";
import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";

/** Opens the pages that want to know where the shopper is. They ask for that themselves, and never wait for it. */
export const LocationHelper = {
  /** Opens the store locator. */
  checkAndRequestPermission: (): void => NavigationController.navigate(Routes.Location, { usesCurrentPosition: true }),

  /** Opens the map of a store. */
  checkAndRequestPermissionOrderDetail: (store: Partial<Store> = {}): void =>
    NavigationController.navigate(Routes.DetailMap, store),

  /** Nothing when the shopper doesn't tell, or the device can't. */
  async requestPosition(): Promise<Position | undefined> {
    return (await permissions.requestLocation("whenInUse")) === "granted" ? position.read() : undefined;
  },
};
