import type { ProductRecord } from "./Product";

/** The back end still returns products that the shop has stopped selling. */
export const isProductDisabled = ({ status }: ProductRecord) => status === 2;
