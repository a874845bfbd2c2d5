import { useAppSelector } from "../../../data/store";

/**
 * `read` looks up a text in the catalogue attributes, such as a brand. The component renders again when the attributes
 * have been loaded.
 */
export const useCatalogueText = (read: () => string) =>
  // The texts aren't in the Redux state. But each change of the texts is followed by a change of the state, so the
  // selector runs again.
  useAppSelector(read);
