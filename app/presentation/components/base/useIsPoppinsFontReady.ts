import { useFonts } from "expo-font";
import { poppinsFontFiles } from "./poppinsFontFiles";

/** Also returns true if loading has failed. Texts then appear in the phone's own font. */
export function useIsPoppinsFontReady(): boolean {
  const [areLoaded, error] = useFonts(poppinsFontFiles);
  return areLoaded || error !== null;
}
