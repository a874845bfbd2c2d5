import type { RouteName } from "./Routes";

/** The tab whose button was pressed last, or none yet. Marketing events name it as the place a product was found in. */
export const lastTappedTab: { name: RouteName | "" } = { name: "" };
