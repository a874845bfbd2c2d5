import type { Store } from "../store/storeRecords";
import type { Order } from "./orderRecords";

/** Finds the store where the shopper collects the order. */
export class OrderHelperLocation {
  readonly order?: Order;
  readonly location?: readonly Store[];
  readonly sourceCode: string[];
  readonly locationOrder?: Store;

  constructor(order?: Order, stores?: readonly Store[]) {
    this.order = order;
    this.location = stores;
    const assignment = order?.extension_attributes?.shipping_assignments?.[0];
    this.sourceCode = assignment?.shipping?.method?.split("_") ?? [];
    // The store's code follows the carrier and the method, and can contain "_" itself.
    const storeCode = this.sourceCode.slice(2).join("_");
    this.locationOrder = stores?.find((store) => store.source_code === storeCode);
  }
}
