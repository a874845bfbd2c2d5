import { useAppSelector } from "../../../data/store";

/**
 * Returns a text that `read` finds in the catalogue attributes, for example a brand. If the attributes are loaded after
 * the product, the component is rendered again.
 */
export const useCatalogueText = (read: () => string) => useAppSelector(read);
