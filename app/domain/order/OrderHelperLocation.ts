import type { Store } from "../store/storeRecords";
import type { Order } from "./orderRecords";

/** Finds the store in which an order waits to be collected. */
export class OrderHelperLocation {
  readonly order?: Order;
  readonly location?: readonly Store[];
  /** The pieces of the order's delivery method. */
  readonly sourceCode: string[];
  readonly locationOrder?: Store;

  constructor(order?: Order, location?: readonly Store[]) {
    this.order = order;
    this.location = location;
    const assignment = order?.extension_attributes?.shipping_assignments?.[0];
    this.sourceCode = assignment?.shipping?.method?.split("_") ?? [];
    // Carrier and method come first; a store's own code may hold "_" too.
    const storeCode = this.sourceCode.slice(2).join("_");
    this.locationOrder = location?.find((store) => store.source_code === storeCode);
  }
}
