import { useFonts } from "expo-font";
import { poppinsFontFiles } from "./poppinsFontFiles";

/** Whether texts can be shown: in their typeface, or in the phone's own when its files are missing. */
export function usePoppinsLoaded(): boolean {
  const [areLoaded, error] = useFonts(poppinsFontFiles);
  return areLoaded || error !== null;
}
