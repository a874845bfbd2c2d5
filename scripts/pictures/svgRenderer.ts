import { join } from "node:path";
import { Resvg, type ResvgRenderOptions } from "@resvg/resvg-js";

const folder = join(import.meta.dirname, "../../node_modules/@expo-google-fonts/poppins");
const weights = ["400Regular", "500Medium", "600SemiBold", "700Bold", "800ExtraBold"];

/** Uses only the shop's font, so that the pictures are the same on every computer. */
export function createSvgRenderer(markup: string, options: ResvgRenderOptions = {}) {
  return new Resvg(markup, {
    ...options,
    font: {
      fontFiles: weights.map((weight) => join(folder, weight, `Poppins_${weight}.ttf`)),
      loadSystemFonts: false,
      defaultFontFamily: "Poppins",
    },
  });
}
