/*
 * Leads to the shopper's position in two ways: by opening a screen that deals with the permission,
 * or by requesting it here and returning the position to the caller.
 */
import type { Store } from "../domain/store/storeRecords";
import { permissions } from "../platform/permissions";
import { type Position, position } from "../platform/position";
import { NavigationController } from "./NavigationController";
import { Routes } from "./Routes";

/** Functions named `checkAndRequest…` only open a screen. That screen requests the permission. */
export const LocationHelper = {
  checkAndRequestPermission: (): void => NavigationController.navigate(Routes.Location, { usesCurrentPosition: true }),

  checkAndRequestPermissionOrderDetail: (store: Partial<Store> = {}): void =>
    NavigationController.navigate(Routes.DetailMap, store),

  // Any answer except "granted" gives undefined without reading the position, so callers must
  // handle that.
  async requestPosition(): Promise<Position | undefined> {
    return (await permissions.requestLocation("whenInUse")) === "granted" ? position.read() : undefined;
  },
};
