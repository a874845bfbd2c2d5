import { useAppSelector } from "../../../data/store";

/**
 * Returns a text that `read` finds in the catalogue attributes, for example a brand. The attributes can be loaded later
 * than the products. The component is then rendered again.
 */
export const useCatalogueText = (read: () => string) => useAppSelector(read);
