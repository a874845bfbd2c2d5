import { useFonts } from "expo-font";
import { poppinsFonts } from "./poppinsFonts";

/** Whether texts can be shown: in their typeface, or in the phone's own when its files are missing. */
export function usePoppins(): boolean {
  const [areLoaded, error] = useFonts(poppinsFonts);
  return areLoaded || error !== null;
}
