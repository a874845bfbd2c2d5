import { ORDER_FILTER } from "../../config/catalogConstants";
import { DateTimeFormat } from "../../config/orderConstants";
import { attributeValue } from "../catalog/attributeValue";
import { ProductHelper } from "../catalog/ProductHelper";
import { wibAsStored } from "../wib";
import type { ReturnRecord, StatusGroup } from "./orderRecords";

/** What a return's card and page show of its date and of the first product sent back. */
export class ReturnOrderHelper {
  readonly order?: Partial<ReturnRecord>;
  readonly dateTime: string;
  readonly date: string;

  // Option ids; `AttributeHelper` knows their labels.
  readonly brand: string;
  readonly colorId: string;
  readonly sizeId: string;

  readonly imageProduct: string;

  constructor(order?: Partial<ReturnRecord>) {
    this.order = order;
    this.dateTime = wibAsStored(order?.date_requested, `${DateTimeFormat.DateTimeOrder} [WIB]`);
    this.date = wibAsStored(order?.date_requested, DateTimeFormat.DateReturn);

    const product = order?.items?.[0]?.product;
    this.brand = attributeValue(product?.custom_attributes, ORDER_FILTER.BRAND);
    this.colorId = attributeValue(product?.custom_attributes, ORDER_FILTER.COLOR);
    this.sizeId = attributeValue(product?.custom_attributes, ORDER_FILTER.SIZE);
    this.imageProduct = product?.media_gallery_entries?.[0]?.file ?? "";
  }

  getImageUrl(): string {
    return ProductHelper.getImageUrl(this.imageProduct);
  }

  static getStatusName(status: string, groups?: readonly StatusGroup[]): string {
    return groups?.find(({ status_filter }) => status_filter?.includes(status))?.status ?? "";
  }

  /** The back end lists the group of the closed returns last. */
  static isClosedStatus(status: string, groups?: readonly StatusGroup[]): boolean {
    return groups?.at(-1)?.status_filter?.includes(status) ?? false;
  }
}
