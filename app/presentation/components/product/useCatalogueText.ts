import { useAppSelector } from "../../../data/store";

/**
 * A brand, a colour or another text that `read` finds in the catalogue's attributes. On a first start products are
 * shown before those have been loaded: the component is drawn again when its text changes.
 */
export const useCatalogueText = (read: () => string) => useAppSelector(read);
