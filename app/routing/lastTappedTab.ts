import type { RouteName } from "./Routes";

/** Marketing events report this tab as the place where the shopper has found a product. */
export const lastTappedTab: { name: RouteName | "" } = { name: "" };
