import { AttributeHelper } from "../catalog/AttributeHelper";
import type { ProductRecord } from "../catalog/Product";
import { formatRupiah } from "../formatRupiah";

export class CartItemHelper {
  readonly attributesHelper = new AttributeHelper();
  readonly basePriceValue: number;
  readonly specialPriceValue: number;
  readonly basePrice: string;
  readonly specialPrice: string;
  readonly hasDiscount: boolean;
  readonly discountPercent: string;
  readonly options: string;
  readonly gtmVariant: string;
  readonly gtmDimension: string;
  readonly gtmOptions: string;
  readonly product: ProductRecord;

  constructor(product: ProductRecord) {
    this.product = product;
    this.basePriceValue = product.original_price ?? 0;
    this.specialPriceValue = product.price ?? 0;
    this.basePrice = formatRupiah(this.basePriceValue);
    this.specialPrice = formatRupiah(this.specialPriceValue);
    this.hasDiscount = this.basePriceValue > this.specialPriceValue && this.specialPriceValue > 0;
    this.discountPercent = product.discount_percent ? `${Math.abs(product.discount_percent)}%` : "";

    const getOption = (label: string) => product.options?.find((option) => option.label === label)?.value;
    const color = this.attributesHelper.getColor(getOption("Color"));
    const size = this.attributesHelper.getSize(getOption("Size"));
    this.options = [color, size].filter(Boolean).join("/");
    this.gtmVariant = size;
    this.gtmDimension = color;
    this.gtmOptions = `${size} - ${color}`;
  }
}
