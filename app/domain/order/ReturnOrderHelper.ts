import { ORDER_FILTER } from "../../config/catalogConstants";
import { DateTimeFormat } from "../../config/orderConstants";
import { getAttributeValue } from "../catalog/getAttributeValue";
import { getPictureFiles } from "../catalog/getPictureFiles";
import { ProductHelper } from "../catalog/ProductHelper";
import { reformatJakartaTime } from "../jakartaTime";
import type { ReturnRecord, StatusGroup } from "./orderRecords";

export class ReturnOrderHelper {
  readonly order?: Partial<ReturnRecord>;
  readonly dateTime: string;
  readonly date: string;

  // The option ids of the first returned item. `AttributeHelper` looks up the labels.
  readonly brand: string;
  readonly colorId: string;
  readonly sizeId: string;

  readonly imageProduct: string;

  constructor(returnRequest?: Partial<ReturnRecord>) {
    this.order = returnRequest;
    this.dateTime = reformatJakartaTime(returnRequest?.date_requested, `${DateTimeFormat.DateTimeOrder} [WIB]`);
    this.date = reformatJakartaTime(returnRequest?.date_requested, DateTimeFormat.DateReturn);

    const product = returnRequest?.items?.[0]?.product;
    this.brand = getAttributeValue(product?.custom_attributes, ORDER_FILTER.BRAND);
    this.colorId = getAttributeValue(product?.custom_attributes, ORDER_FILTER.COLOR);
    this.sizeId = getAttributeValue(product?.custom_attributes, ORDER_FILTER.SIZE);
    this.imageProduct = getPictureFiles(product)[0] ?? "";
  }

  getImageUrl(): string {
    return ProductHelper.getImageUrl(this.imageProduct);
  }

  static getStatusName(status: string, groups?: readonly StatusGroup[]): string {
    return groups?.find(({ status_filter }) => status_filter?.includes(status))?.status ?? "";
  }

  /** The back end lists the group of closed return requests last. */
  static isClosedStatus(status: string, groups?: readonly StatusGroup[]): boolean {
    return groups?.at(-1)?.status_filter?.includes(status) ?? false;
  }
}
