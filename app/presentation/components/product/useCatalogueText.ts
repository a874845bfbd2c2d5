import { useAppSelector } from "../../../data/store";

/**
 * `read` looks up a text in the catalogue attributes, such as a brand. The component renders again when the attributes
 * have been loaded.
 */
export const useCatalogueText = (read: () => string) => useAppSelector(read);
